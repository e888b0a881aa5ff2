import { expect, test } from 'vitest'
import { answer, fail, open, sent } from '#demo/kit/testing'
import { getBMessageType, getMessageDetailList, messageRecipientModifyRead } from '@/common/net/generalApi'
import { goBack } from '@/shell'

const types = 'pages/singStore-home/notify/notify'
const detail = 'pages/singStore-home/notify/detail'

test('what has been opened is read', async () => {
  const page = await open(types)
  expect(sent(getBMessageType)[0]?.[0]).toBe('3001')
  expect(page.text).toContain('3订单通知09:05林晓燕')
  expect(page.text).toContain('。预约提醒昨天 18:20')
  await page.tap('订单通知')
  expect([page.route, page.query]).toEqual([detail, { typeName: '订单通知', messageTypeCode: 'order' }])
  expect(sent(messageRecipientModifyRead)).toEqual([['', 'order', undefined]])
  goBack()
  await page.settle()
  expect(page.text).toContain('消息订单通知09:05')
})

test('a refusal says why and leaves the kinds as they were', async () => {
  const page = await open(types)
  await page.tap('预约提醒')
  fail(getBMessageType, { msg: '系统繁忙' })
  goBack()
  await page.settle()
  expect([page.toast, page.has('系统公告')]).toEqual(['系统繁忙', true])
})

test('messages come page by page; the first page alone marks them read', async () => {
  const page = await open(detail, { messageTypeCode: 'order' })
  for (let times = 0; times < 4; times++) await page.scrollDown()
  const query = { code: 'order', order: 'desc', field: 'create_time' }
  expect(sent(getMessageDetailList)).toEqual(['1', '2', '3'].map(pageNum => [{ ...query, pageNum }]))
  expect(document.querySelectorAll('.notice-card')).toHaveLength(12)
  expect(sent(messageRecipientModifyRead)).toHaveLength(1)
})

test('what hasn’t been seen isn’t read', async () => {
  fail(getMessageDetailList, { msg: '' })
  const page = await open(detail)
  expect(sent(getMessageDetailList)).toMatchObject([[{ code: '0' }]])
  expect(sent(messageRecipientModifyRead)).toEqual([])
  fail(getMessageDetailList, null)
  await page.tap('重新加载')
  expect(page.has('暂无数据')).toBe(true)
  expect(sent(messageRecipientModifyRead)).toHaveLength(1)
})

const shifts = '/pages/singStore-scheduling/singStore-scheduling?from=notice'

test.each([
  ['booking', undefined, 'pages/tech_order/techOrderListDetail/techOrderListDetail', { id: '77' }],
  ['card', undefined, 'pages/techProjectOrder/techProjectOrderDetail/techProjectOrderDetail', { id: '77' }],
  ['service', undefined, 'pages/service_order/detail/detail', { id: '77' }],
  ['goods', shifts, 'pages/techSalesOrder/techSalesOrderDetail/techSalesOrderDetail', { id: '77' }],
  ['recharge', shifts, 'pages/singStore-scheduling/singStore-scheduling', { from: 'notice' }],
  ['recharge', null, detail, {}],
  [undefined, '', detail, {}],
])('a message about %s with the address %s', async (itemType, redirectUrl, opens, query) => {
  const notice = { msgId: 1, title: '通知', content: '请查看', createTime: '2026-12-22 09:05:33', itemId: 77 }
  answer(getMessageDetailList, () => ({ records: [{ ...notice, itemType, redirectUrl }], total: 1 }))
  const page = await open(detail)
  await page.tap('请查看')
  expect([page.route, page.query]).toEqual([opens, query])
})
