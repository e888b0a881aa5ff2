import { expect, test } from 'vitest'
import { h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { useChosen } from '@/components/pickers/useChosen'
import TechnicianPicker from './TechnicianPicker.vue'

test('whoever a search hides stays ticked, and what is ticked counts once it is confirmed', async () => {
  const people = ['周敏', '陈思雨', '白薇', '白薇'].map((name, id) => ({ id, name }))
  const chosen = useChosen<(typeof people)[number]>()
  chosen.start([people[0]!])
  const open = ref(true)
  let confirmed: number[] = []
  const page = await openHolder(() =>
    h(TechnicianPicker<(typeof people)[number]>, {
      modelValue: open.value,
      'onUpdate:modelValue': (next: boolean) => (open.value = next),
      people,
      of: chosen,
      who: ({ name }) => ({ name }),
      searchPlaceholder: '搜索美容师名称',
      onConfirm: () => (confirmed = chosen.rows.value.map(({ id }) => id)),
    }),
  )
  await page.type('搜索美容师名称', '思')
  await page.tap('搜索')
  await page.tap('陈思雨')
  expect([page.has('已选：2个'), page.has('白薇'), confirmed]).toEqual([true, false, []])
  await page.tap('确认')
  expect(confirmed).toEqual([0, 1])
})
