import { expect, test } from 'vitest'
import { h, nextTick, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import Dial from './Dial.vue'

test('the bar grows on from the furthest that it has come; a shorter one is there at once', async () => {
  const value = ref<number | string | undefined>(75)
  await openHolder(() => h(Dial, { value: value.value, color: 'red' }))
  const seen = []
  for (const now of [75, 40, '60', 90, 120, undefined]) {
    value.value = now
    await nextTick()
    const bar = document.querySelector<SVGElement>('.bar')
    seen.push(bar && [bar.style.getPropertyValue('--from'), bar.getAttribute('stroke-dasharray')])
  }
  expect(seen).toEqual([['0', '75 200'], ['40', '40 200'], ['60', '60 200'], ['75', '90 200'], ['90', '100 200'], null])
})
