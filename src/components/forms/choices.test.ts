import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { useChosen } from '@/components/pickers/useChosen'
import ChoiceChips from './ChoiceChips.vue'
import ChoiceRow from './ChoiceRow.vue'
import { byDictCode, byPlace } from './options'
import RegionField from './RegionField.vue'

const options = byPlace(['微信', '支付宝', '现金'])

test.each([
  ['one', '', [0, 2], 2],
  ['one, taken back', '2', [2], ''],
  ['one that stays', 2, [2], 2, true],
  ['several, in the options’ order', [], [2, 0, 1], [0, 1, 2]],
  ['several, one taken back', ['0', 2], [0], [2]],
])('%s', async (_, start, taps, end, fixed = false) => {
  const chips = mount(ChoiceChips<number | string | (number | string)[]>, {
    props: {
      options,
      fixed,
      modelValue: start,
      'onUpdate:modelValue': modelValue => chips.setProps({ modelValue }),
    },
  })
  for (const tap of taps) await chips.findAll('button')[tap]!.trigger('click')
  expect(chips.props('modelValue')).toEqual(end)
  const on = chips.findAll('[aria-pressed=true]').map(chip => chip.text())
  expect(on).toEqual([end].flat().flatMap(code => options.filter(one => one.code === code).map(({ name }) => name)))
})

test.each([
  ['one settles it', '', 3, false],
  ['several wait for 确定', [], [1, 3], true],
])('more than nine options lie in a sheet: %s', async (_, start, end, several) => {
  const chosen = ref<number | string | (number | string)[]>(start)
  const page = await openHolder(() =>
    h(ChoiceRow<typeof chosen.value>, {
      label: '饮食习惯',
      options: Array.from({ length: 10 }, (_, code) => ({ code, name: `习惯${code}` })),
      modelValue: chosen.value,
      'onUpdate:modelValue': next => {
        chosen.value = next
      },
    }),
  )
  expect(page.text).toBe('饮食习惯请选择')
  await page.tap('请选择')
  await page.tap('习惯3')
  if (several) {
    await page.tap('习惯1')
    await page.tap('确定')
  }
  expect(chosen.value).toEqual(end)
  expect(page.text).toBe(`饮食习惯${several ? '习惯1、习惯3' : '习惯3'}`)
})

test('a region is found by codes that came as numbers, and by the province where the rest isn’t known', async () => {
  const hangzhou = [330000, 330100, 330106].map(code => ({ name: '', code: code as unknown as string }))
  const region = ref(hangzhou)
  const page = await openHolder(() =>
    h(RegionField, { label: '地区', modelValue: region.value, 'onUpdate:modelValue': next => (region.value = next) }),
  )
  const names = () => region.value.map(({ name }) => name).join()
  await page.tapAll('地区', '确定')
  expect(names()).toBe('浙江省,杭州市,西湖区')
  region.value = hangzhou.slice(0, 1)
  await page.settle()
  await page.tapAll('地区', '确定')
  expect(names()).toBe('浙江省,杭州市,上城区')
})

interface Item {
  id: number | string
  buyNum: number
}
const rows = (...ids: (number | string)[]): Item[] => ids.map(id => ({ id, buyNum: 1 }))

test('what is chosen keeps its count when its page is loaded again', () => {
  const held = rows('1')
  const chosen = useChosen<Item>()
  chosen.start(held)
  const [one, two] = rows(1, 2) as [Item, Item]
  chosen.of(one).buyNum = 3
  chosen.toggle(two)
  chosen.of(rows(2)[0]!).buyNum = 5
  expect(chosen.rows.value.map(({ buyNum }) => buyNum)).toEqual([3, 5])
  expect(held[0]!.buyNum).toBe(1)
  chosen.toggle(rows(1)[0]!)
  expect(chosen.rows.value.map(({ id }) => id)).toEqual([2])
})

test('全选 takes in or out what is listed; a picker may hand back only that', () => {
  const chosen = useChosen<Item>()
  const ids = (list: Item[]) => list.map(({ id }) => id)
  chosen.start(rows(9, 3))
  expect(chosen.hasAll([])).toBe(false)
  chosen.toggleAll(rows(1, 2, 3))
  expect(ids(chosen.rows.value)).toEqual([9, 3, 1, 2])
  expect(ids(chosen.among(rows(1, 2, 3, 4)))).toEqual([1, 2, 3])
  chosen.toggleAll(rows(1, 2, 3))
  expect(ids(chosen.rows.value)).toEqual([9])
})

test('an option without a name or code takes no other with it', () => {
  const sent = [{ dictCode: 0, dictName: '微信' }, null, {}, { dictCode: null }, { dictCode: 'cash', dictName: null }]
  expect(byDictCode(sent as Parameters<typeof byDictCode>[0])).toEqual([
    { code: 0, name: '微信' },
    { code: 'cash', name: 'cash' },
  ])
})
