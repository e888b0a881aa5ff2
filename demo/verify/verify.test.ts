import { beforeEach, expect, test } from 'vitest'
import { open } from '#demo/kit/testing'
import { bodyOf, entryOf, newEntry } from '@/business/verify/form'
import {
  getCustomerCardList,
  getCustomerServiceList,
  getMemberDetailCardStatData,
  getVerifyDetail,
  getVerifyPage,
  orderTuangou,
  verifyConsumeDelete,
  verifyConsumeOperation,
  verifyConsumeRollback,
  verifyConsumeUpdate,
  verifyValidTuangouReceiptPrepare,
} from '@/common/net/generalApi'
import { getMemberCard, getNotUseProjectList } from '@/common/net/memberRecordApi'
import {
  verifyConsumeOperation as consume,
  examineAgree,
  getOrderDetail,
  getOrderVerifyConsume,
} from '@/common/net/orderApi'
import type { VerifyConsumeCmd, VerifyLineCmd } from '@/common/net/records/verify'
import { orders } from '../order/orders'

/** What a customer has left is the same wherever it is asked for, and each consumption moves it once. */

beforeEach(() => open('pages/singStore-home/change-account'))

const at = { storeId: 34, customerId: 501 }
const CARD = 'XK20260105904'

async function left() {
  const services = await getCustomerServiceList(at)
  const cards = await getCustomerCardList(at)
  const held = await getMemberCard({ memberId: 501, status: '1', keyword: '补水' })
  const unused = await getNotUseProjectList({ userId: 501, storeId: 34 })
  const card = cards
    .data!.find(({ serviceId }) => serviceId === 7001)!
    .supportCardList!.find(one => one.cardNo === CARD)
  const { residueCount, cardResidueCount, cardSendResidueCount } = unused.data!.find(
    one => one.serviceName === '深层补水护理',
  )!
  const { itemCount, sendCount } = held.data![0]!.serviceGoods![0]!
  expect([itemCount, sendCount]).toEqual([card?.residueCount ?? 0, card?.sendCount ?? 0])
  expect(services.data!.find(one => one.serviceId === 7001)?.residueCount ?? 0).toBe(residueCount)
  // another card pays for the same service
  return [residueCount, itemCount, sendCount, Number(cardResidueCount) - 2, cardSendResidueCount]
}

const line = (more: Partial<VerifyLineCmd>): VerifyLineCmd => ({
  serviceId: 7001,
  servicePrice: 100,
  verifyCode: null,
  techList: [{ techId: 3002, serviceFee: '12.50' }],
  ...more,
})
const body = (verifyType: VerifyConsumeCmd['verifyType'], ...serviceList: VerifyLineCmd[]): VerifyConsumeCmd => ({
  ...bodyOf(newEntry()),
  ...at,
  verifyType,
  serviceList,
})
const latest = async () =>
  (await getVerifyPage({ current: 1, size: 1, padStatus: 0, padKeyWord: '' })).data!.records[0]!

test('uses fall when they are charged off, and rise when that is undone', async () => {
  expect(await left()).toEqual([3, 5, 1, 5, 1])
  await verifyConsumeOperation(body('service', line({ num: 1 }), line({ num: 1 })))
  await verifyConsumeOperation(body('card', line({ verifyCode: CARD, num: 6 })))
  expect(await left()).toEqual([1, 0, 0, 0, 0])
  const { id, itemList } = await latest()
  expect(itemList![0]!.servicePrice).toBe(600)

  expect(await verifyConsumeDelete({ verifyId: id })).toMatchObject({ code: 500 })
  await verifyConsumeRollback('apply', { verifyId: id })
  expect(await left()).toEqual([1, 0, 0, 0, 0])
  await verifyConsumeRollback('agree', { verifyId: id })
  expect(await left()).toEqual([1, 5, 1, 5, 1])
  expect(await verifyConsumeRollback('agree', { verifyId: id })).toMatchObject({ code: 500 })
  await verifyConsumeDelete({ verifyId: id })
  expect((await latest()).id).not.toBe(id)
})

test('each use of a card counts as one, until it is taken back', async () => {
  const count = async () => (await getMemberDetailCardStatData({ userId: 501, storeId: 34 })).data!.consumeTotalCount!
  const before = await count()
  await verifyConsumeOperation(body('card', line({ verifyCode: CARD, num: 2 })))
  expect(await count()).toBe(before + 2)
  const { id: verifyId } = await latest()
  await verifyConsumeRollback('apply', { verifyId })
  await verifyConsumeRollback('agree', { verifyId })
  expect(await count()).toBe(before)
})

test('a refused consumption uses up nothing, a changed one the difference', async () => {
  const tooMuch = body('service', line({ num: 2 }), line({ num: 2 }))
  await expect(verifyConsumeOperation(tooMuch)).rejects.toMatchObject({ msg: '剩余次数不足' })
  expect(await left()).toEqual([3, 5, 1, 5, 1])

  await verifyConsumeOperation(body('card', line({ verifyCode: CARD, num: 2 })))
  const { data } = await getVerifyDetail({ verifyId: (await latest()).id })
  const entry = entryOf(data!)
  const [chosen] = Object.values(entry.form.serviceList)
  expect(chosen!.supportCardList).toMatchObject([{ cardNo: CARD, itemCount: 6, residueCount: 5, sendCount: 1 }])
  chosen!.num = 3
  await verifyConsumeUpdate(bodyOf(entry))
  expect(await left()).toEqual([3, 2, 1, 2, 1])
})

test('what an approved order has sold can be consumed, and the order tells of it', async () => {
  const order = orders.rows.find(one => one.orderType === 'service' && one.customerId === 501)!
  await examineAgree(order.id)
  expect(await left()).toEqual([4, 5, 1, 5, 1])
  await verifyConsumeOperation(body('service', line({ serviceId: 7002, num: 2 })))
  const consumed = await getOrderVerifyConsume({ orderId: order.id, cardNo: '', itemType: 'service' })
  expect(consumed.data).toMatchObject([{ itemList: [{ serviceId: 7002, num: 2 }] }])
  expect((await getOrderDetail(order.id)).data!.order.verifyStatus).toBe('1')
})

test('a voucher is good once', async () => {
  const check = () => verifyValidTuangouReceiptPrepare({ checkGodsBinding: true, receiptCode: '10001', storeId: 34 })
  expect((await check()).data).toMatchObject({ receiptCode: '10001', dealTitle: '眼周护理' })
  await verifyConsumeOperation(body('meituan', line({ serviceId: null, verifyCode: '10001' })))
  expect(await check()).toMatchObject({ code: -1, msg: '券码不存在或已被使用' })
})

test('the company writes without amounts, and a settlement may ask first', async () => {
  const entered = { ...at, bookingId: '', meituanCode: '', source: '', isAverageMode: '1' } as const
  const serviceList = [{ serviceId: 7001, verifyCode: CARD }]
  await consume({ ...entered, verifyType: 'card', serviceList, techIdList: [3002, 3102] })
  const { itemList, techList } = await latest()
  expect(itemList).toMatchObject([{ serviceId: 7001, servicePrice: 396, cardName: '补水护理套卡' }])
  expect(techList).toMatchObject([
    { techName: '周敏', serviceFee: 10 },
    { techName: '陈思雨', serviceFee: 10 },
  ])

  const voucher = { orderId: '', receiptCode: '10002', customerId: 501, techId: '', bookingId: '' }
  expect(await orderTuangou({ ...voucher, checkCustomer: true })).toMatchObject({ code: -2 })
  expect(await orderTuangou({ ...voucher, checkCustomer: false })).toMatchObject({ code: 0 })
  expect(await latest()).toMatchObject({ verifyType: 'meituan', itemList: [{ verifyCode: '10002' }] })
})
