import { expect, test } from 'vitest'
import { answer, fail, open, sent } from '#demo/kit/testing'
import { getBMessageType, getMessageDetailList, messageRecipientModifyRead } from '@/common/net/generalApi'
import { goBack } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const types = 'pages/techNotice/techNotice'
const detail = 'pages/techNotice/techNoticeDetail/techNoticeDetail'
const badges = () => [...document.querySelectorAll('.frame:not(.covered) .badge')].map(badge => badge.textContent)

test('a kind with “#” in its name opens whole, and is read from then on', async () => {
  const page = await open(types, {}, { as: 'companyAdmin' })
  expect(phone.clearBadge).toHaveBeenCalledTimes(1)
  expect(badges()).toEqual(['99+', '9', '1'])
  await page.tap('会员日#优惠活动')
  expect(page.text).toContain('会员日#优惠活动会员日开始报名')
  expect(sent(messageRecipientModifyRead)).toEqual([['', 'activity', undefined]])
  goBack()
  await page.settle()
  expect([badges(), phone.clearBadge.mock.calls.length]).toEqual([['99+', '9'], 1])
})

test('whoever goes back before the messages come hasn’t read them', async () => {
  const page = await open(types)
  fail(getMessageDetailList, { delay: 800 })
  await page.tap('订单通知')
  goBack()
  await page.wait(800)
  expect([page.route, sent(getMessageDetailList).length, sent(messageRecipientModifyRead)]).toEqual([types, 1, []])
})

test('99 unread ones are still counted; none, or an unknown number, are no badge', async () => {
  answer(getBMessageType, () =>
    [99, 100, 0, undefined].map((messageCount, at) => ({ code: `${at}`, title: `第${at}类`, messageCount })),
  )
  await open(types)
  expect(badges()).toEqual(['99', '99+'])
})

test('each page that comes is read, one that is refused is not', async () => {
  const page = await open(detail, { messageTypeCode: 'order' }, { as: 'companyAdmin' })
  await page.scrollDown()
  expect(sent(messageRecipientModifyRead)).toHaveLength(2)
  fail(getMessageDetailList, { msg: '系统繁忙' })
  await page.scrollDown()
  expect(sent(getMessageDetailList)).toHaveLength(3)
  expect(sent(messageRecipientModifyRead)).toHaveLength(2)
})

const bookingOfCompany = 'pages/tech_order/techOrderListDetail/techOrderListDetail'
const booking = 'pages/subscribe/details/details'
const order = 'pages/singStore-home/billing/detail'
const shifts = '/pages/singStore-scheduling/singStore-scheduling?from=notice'

test.each([
  ['companyAdmin', 'booking', undefined, bookingOfCompany, { id: '77' }],
  ['storeAdmin', 'booking', undefined, booking, { id: '77' }],
  ['technician', 'booking', undefined, booking, { id: '77' }],
  ['companyAdmin', 'card', undefined, order, { id: '77' }],
  ['storeAdmin', 'service', undefined, order, { id: '77' }],
  ['technician', 'goods', shifts, order, { id: '77' }],
  ['companyAdmin', 'recharge', shifts, order, { id: '77' }],
  ['storeAdmin', 'activity', shifts, 'pages/singStore-scheduling/singStore-scheduling', { from: 'notice' }],
  ['storeAdmin', 'activity', '', detail, {}],
] as const)('%s taps a message about %s with the address %s', async (as, itemType, redirectUrl, opens, query) => {
  const notice = { title: '通知', content: '请查看', createTime: '2026-12-22 09:05:33', readStatus: '0', itemId: 77 }
  const records = [1, 2].map(msgId => ({ ...notice, msgId, itemType, redirectUrl }))
  answer(getMessageDetailList, () => ({ records, total: 2 }))
  const page = await open(detail, {}, { as })
  expect([page.has('消息详情'), badges().length]).toEqual([true, 2])
  expect(sent(getMessageDetailList)).toMatchObject([[{ code: '0' }]])
  await page.tap('请查看')
  expect([page.route, page.query]).toEqual([opens, query])
  if (opens !== detail) goBack()
  await page.settle()
  expect(badges()).toHaveLength(1)
})
