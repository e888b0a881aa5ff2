import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { orders } from '#demo/order/orders'
import { changeOrderService, getOrderList, getTechOrderList, receivingOrder, refuseOrder } from '@/common/net/orderApi'

const own = 'pages/serverOrder/serverOrder'
const store = 'pages/order_store/serviceOrder/serviceOrder'

/** Two that were given to the technician, who hasn't taken them yet. */
const given = () => {
  const found = orders.rows.filter(({ techId, receivingStatus }) => techId === 3002 && `${receivingStatus}` === '1')
  if (found.length < 2) orders.add({ ...found[0]!, orderCode: 'YY2' })
  return orders.rows.filter(({ techId, receivingStatus }) => techId === 3002 && `${receivingStatus}` === '1')
}

test('a technician takes an order and serves it; a second tap does nothing, and the row stays under its tab', async () => {
  const [order] = given()
  const page = await open(own, { fromHome: '1' }, { as: 'technician' })
  expect(bodiesOf(getTechOrderList).at(-1)).toMatchObject({
    orderType: 'booking',
    handleMethod: '1',
    receivingStatus: '1',
    status: '0',
  })
  fail(receivingOrder, { msg: '该订单已改派' })
  await page.tapAll('接单', '确定')
  expect([page.toast, page.has('未服务')]).toEqual(['该订单已改派', true])
  fail(receivingOrder, null)
  await page.tapAll('接单', '确定')
  expect(page.toast).toBe('已接单')
  await page.tapAll('服务', '确定')
  expect(page.toast).toBe('该订单已变更为服务中')
  expect(bodiesOf(changeOrderService)).toEqual([`${order!.id}`])
  await page.tap('完成')
  expect([page.route, page.query]).toEqual(['pages/tech_order/memberSign/memberSign', { orderCode: order!.orderCode }])
})

test('an order is refused with a reason, which comes back where the server says no', async () => {
  given()
  const page = await open(own, { fromHome: '1' }, { as: 'technician' })
  await page.tapAll('拒单', '确定')
  expect([page.toast, sent(refuseOrder)]).toEqual(['请填写拒单理由', []])
  await page.type('请输入拒单原因', '当天休假')
  fail(refuseOrder, { msg: '该订单已改派' })
  await page.tap('确定')
  expect([page.toast, page.field('请输入拒单原因').value]).toEqual(['该订单已改派', '当天休假'])
  fail(refuseOrder, null)
  await page.tap('确定')
  expect([page.toast, page.has('已拒单')]).toEqual(['已拒单', true])
})

test('the store follows its orders without taking them', async () => {
  const page = await open(store)
  await page.tap('已完成')
  expect(bodiesOf(getOrderList).at(-1)).toMatchObject({ orderType: 'booking', handleMethod: '1', status: '3' })
  await page.tap('未接单')
  expect(['接单', '拒单'].map(page.has)).toEqual([true, false])
  await page.tap('新增订单')
  expect(page.route).toBe('pages/order_store/serviceOrder/createServerOrder/createServerOrder')
})
