/*
 * Takes orders through approval and refund, refusal and deletion, and editing after a service was
 * used. `orderList` opens the list and adds helpers to what `start` returns; the first two tests
 * bill their own order, the third searches for one that exists.
 */
import { expect, test } from 'vitest'
import { start } from './app'

/** What becomes of an order once it is billed, as staff work on it from the list. */

async function orderList() {
  const phone = await start({ as: 'storeAdmin', route: 'pages/singStore-home/billing/list' })
  const { page, tap } = phone
  // A locator rather than a fixed element: after billing it means the new order, and after a
  // deletion the one that moved up.
  const first = page.locator('.frame:not(.covered) article').first()
  return {
    ...phone,
    first,
    /** On the first order of the list. */
    tapFirst: (text: string) => first.getByText(text, { exact: true }).tap(),
    // Takes the last textarea in the document and confirms, for a refund as well as for a refusal.
    async giveReason(reason: string) {
      await page.locator('textarea').last().fill(reason)
      await tap('确定')
    },
    // Ends only when the new order is at the top. The steps after it act on `first` and would
    // otherwise hit an older order.
    async bill() {
      await tap('新增订单', '选择客户', '赵倩', '选择项目', '眼周护理', '确认', '微信', '提交')
      await first.getByText('眼周护理').waitFor()
    },
  }
}

test('an order is billed, approved and paid back', async () => {
  const { first, tap, tapFirst, giveReason, bill, faults } = await orderList()
  await bill()
  await tapFirst('审核通过')
  await tap('确定')
  await tapFirst('退款')
  await giveReason('时间安排不过来')
  await tapFirst('同意退款')
  await tap('确定')
  await first.getByText('已退款').waitFor()
  expect(faults).toEqual([])
})

test('an order is billed, refused and deleted', async () => {
  const { first, see, tap, giveReason, bill, faults } = await orderList()
  await bill()
  await first.getByText('眼周护理').tap()
  await see('订单详情')
  await tap('审核不通过')
  await giveReason('金额有误')
  await see('已拒绝')
  await tap('更多操作', '删除', '确定')
  await see('删除成功')
  // Another customer's order is now the first, so the deleted one has left the list.
  await first.getByText('林晓燕').waitFor()
  expect(faults).toEqual([])
})

test('an order that was served is edited', async () => {
  const { first, see, tap, tapFirst, type, faults } = await orderList()
  await type('搜索客户', '阿依古丽')
  await tap('搜索')
  await first.getByText('经络疏通').waitFor()
  await tapFirst('更多操作')
  await tap('修改')
  await see('已经有1项服务项目被消耗过了')
  await tap('确认', '增加', '提交')
  await see('订单列表')
  await see('¥834')
  expect(faults).toEqual([])
})
