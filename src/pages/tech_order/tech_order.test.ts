import { expect, test, vi } from 'vitest'
import { bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { orders } from '#demo/order/orders'
import { orderScanToControl } from '@/common/net/generalApi'
import * as mqtt from '@/common/net/mqtt'
import { changeOrderService, getTechOrderList, orderChargeOff } from '@/common/net/orderApi'
import { isOn, same } from '@/common/utils/same'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/tech_order/tech_order'
const startDevice = vi.spyOn(mqtt, 'startDevice').mockReturnValue()
const show = (query = {}) => open(route, query, { as: 'technician' })
const device = () => orders.rows.find(order => isOn(order.controlFlag) && order.serviceStatus === 'not_served')!

test('it starts with what waits for the technician, who serves it in its place', async () => {
  const page = await show({ fromHome: 'true' })
  expect(bodiesOf(getTechOrderList)).toEqual([
    {
      orderType: 'booking',
      pageNum: '1',
      keyword: '',
      status: '1',
      examineStatus: '1',
      handleMethod: '',
      payMode: '',
      bookDate: '',
      serviceTime: '',
    },
  ])
  fail(changeOrderService, { msg: '该订单已改派' })
  await page.tapAll('服务', '确定')
  expect([page.toast, page.has('完成')]).toEqual(['该订单已改派', false])
  fail(changeOrderService, null)
  await page.tapAll('服务', '确定')
  expect([page.toast, page.has('服务中'), sent(getTechOrderList).length]).toEqual(['该订单已变更为服务中', true, 1])
  await page.tap('完成')
  expect(page.route).toBe('pages/tech_order/memberSign/memberSign')
})

test('a scanned device starts once and its order is being served; a code that names no device starts nothing', async () => {
  const { orderCode, productKey } = device()
  const scan = async (page: Screen, text: string | undefined) => {
    phone.scanCode.mockResolvedValueOnce(text)
    await page.tap('扫码')
    return page.toast
  }
  const page = await show({ fromHome: 'true' })
  expect(await scan(page, undefined)).toBe('')
  expect(await scan(page, '{"deviceCode":')).toBe('')
  expect(await scan(page, 'a/#')).toBe('操作失败')
  expect([startDevice.mock.calls, sent(orderScanToControl)]).toEqual([[], []])
  expect(await scan(page, 'D7')).toBe('操作成功')
  expect(startDevice.mock.calls).toEqual([[productKey, 'D7']])
  expect(bodiesOf(orderScanToControl)).toEqual([{ orderCode, productKey, deviceCode: 'D7' }])
})

test('the filter says 全部 as nothing, and 重置 loads at once', async () => {
  const page = await show()
  await page.tapAll('筛选', ['全部', 0], '微信', '确定')
  expect(bodiesOf(getTechOrderList).at(-1)).toMatchObject({ handleMethod: '', payMode: 'wx' })
  await page.tapAll('筛选', '重置')
  expect(bodiesOf(getTechOrderList).at(-1)).toMatchObject({ handleMethod: '', payMode: '' })
  expect(sent(getTechOrderList)).toHaveLength(3)
})

test('an order with two items has one head and one line of sums', async () => {
  const [first] = orders.rows.filter(({ techId, orderType }) => techId === 3002 && orderType === 'booking')
  first!.items = [{ goodsName: '眼周护理' }, { goodsName: '足部舒压' }]
  const page = await show()
  await page.type('请输入订单编号', first!.orderCode)
  await page.tap('搜索')
  const texts = ['订单编号：', '预约项目：', '会员名称：', '实付：']
  expect(texts.map(text => page.text.split(text).length - 1)).toEqual([1, 2, 2, 1])
})

test('what was ordered at the store is charged off there', async () => {
  const page = await show()
  const unpaid = orders.rows.find(
    order => order.orderStatus === 'un_pay' && same(order.storeId, 34) && order.tradeType,
  )!
  await page.tapAll('消耗', '微信支付', '确定')
  expect([page.toast, bodiesOf(orderChargeOff)]).toEqual([
    '消耗成功！',
    [expect.objectContaining({ orderId: unpaid.id, payMode: 'wx', treatmentCardNo: '' })],
  ])
  expect(sent(getTechOrderList)).toHaveLength(2)
})
