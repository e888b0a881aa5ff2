import { expect, test } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import type { VerifyTechnician } from '../lines'
import SelectTech from './SelectTech.vue'

const gone = { id: 1, name: '已离职', amount: 5 }
const zhou = { id: 3002, name: '周敏', amount: '6.67' }

async function openPicker(...held: VerifyTechnician[]) {
  const confirmed: [id: unknown, amount: unknown][][] = []
  const onConfirm = (chosen: VerifyTechnician[]) => confirmed.push(chosen.map(({ id, amount }) => [id, amount]))
  const { page, popup } = await openPopup(SelectTech, { onConfirm })
  popup.open(held)
  await page.settle()
  const search = async (word: string) => {
    await page.type('输入员工名称搜索', word)
    await page.tap('搜索')
  }
  return { page, search, confirmed }
}

test('a tick asks for the fee at once, of any height; it outlives the tick, and who has left keeps hers', async () => {
  const { page, confirmed } = await openPicker(zhou, gone)
  await page.tap('陈思雨')
  const fee = document.activeElement as HTMLInputElement
  expect([fee.placeholder, fee.value]).toEqual(['填写手工费', ''])
  fee.value = '12345.67'
  fee.dispatchEvent(new Event('input', { bubbles: true }))
  expect(fee.maxLength).toBe(-1)
  await page.tapAll('陈思雨', '陈思雨', '确认')
  expect(confirmed).toEqual([
    [
      [1, 5],
      [3002, '6.67'],
      [3102, '12345.67'],
    ],
  ])
})

test('全选 is about everybody, also whom the search hides', async () => {
  const { page, search, confirmed } = await openPicker(zhou)
  await search('周敏')
  expect(page.find('全选').closest('button')!.ariaPressed).not.toBe('true')
  await page.tapAll('全选', '确认')
  expect(confirmed[0]!.length).toBeGreaterThan(2)
  expect(confirmed[0]).toContainEqual([3002, '6.67'])
})
