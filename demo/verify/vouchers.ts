/*
 * Keeps the sample group-buy vouchers and answers two endpoints: one looks a code up and tells
 * what is still open in its deal, the other uses the code for a member and adds a consumption.
 * Both go through find, which refuses unknown and used codes alike. settle and release switch
 * isUsed on and off, and verify.ts calls them too when it consumes or takes back.
 */
import { orderTuangou, verifyValidTuangouReceiptPrepare } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { VoucherReply } from '@/common/net/records/verify'
import { now } from '@/common/utils/day'
import type { Money } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { bookings } from '../booking/bookings'
import type { Visits } from '../kit'
import { answer, refuse, table } from '../kit/server'
import { serviceOf } from '../member/holdings'
import { members } from '../member/members'
import { addConsumption, lineOf } from './consumptions'

/** Group-buy vouchers. The id is the code; those of one `deal` were bought together. */

export const vouchers = table<{ id: string; deal: number; goodsId: Id; price: Money; isUsed?: boolean; asks?: string }>(
  () => [
    { id: '10001', deal: 1, goodsId: 7003, price: 138 },
    { id: '10002', deal: 2, goodsId: 7011, price: 168, asks: '该券由手机号 139****0218 购买，是否继续消耗？' },
    { id: '20501', deal: 3, goodsId: 7002, price: 98 },
    { id: '20502', deal: 3, goodsId: 7002, price: 98 },
    { id: '20503', deal: 3, goodsId: 7013, price: 98 },
    { id: '30001', deal: 4, goodsId: 7014, price: 88, isUsed: true },
  ],
)

const find = (code: unknown) => {
  const voucher = vouchers.find(code)
  return voucher && !voucher.isUsed ? voucher : refuse('券码不存在或已被使用', -1)
}

/**
 * Refuses a code that is already used, so settling twice needs a release in between. The caller
 * gets the row itself and reads the service and price from it.
 */
export function settle(code: unknown) {
  const voucher = find(code)
  voucher.isUsed = true
  return voucher
}

/**
 * An unknown code is passed over silently.
 */
export function release(code: unknown) {
  const voucher = vouchers.find(code)
  if (voucher) voucher.isUsed = false
}

answer(verifyValidTuangouReceiptPrepare, ({ receiptCode }): VoucherReply => {
  const { deal, price: dealPrice } = find(receiptCode)
  // find has just made sure that the scanned voucher is unused, so this list has at least one
  // entry and open[0] exists below.
  const open = vouchers.rows.filter(one => one.deal === deal && !one.isUsed)
  const receipts = open.map(({ id, goodsId }) => ({
    productItemId: goodsId,
    dealTitle: serviceOf(goodsId)?.goodsName,
    receiptCode: id,
  }))
  const { mainUrl, serviceFee } = serviceOf(open[0]!.goodsId) ?? {}
  const common = { dealPrice, dealImage: mainUrl, platformGoodsName: '丽人团购', dealServiceFee: serviceFee }
  // One open voucher is told flat. Several are grouped by service: 20501 gives two receipts under
  // 7002 and one under 7013.
  if (open.length === 1) return { bizType: 0, ...common, ...receipts[0], count: 1 }
  return {
    bizType: 205,
    ...common,
    receiptInfoMap: Object.fromEntries(
      receipts.map(one => [one.productItemId, receipts.filter(other => same(other.productItemId, one.productItemId))]),
    ),
  }
})

answer(orderTuangou, ({ receiptCode, customerId, checkCustomer, techId, bookingId }) => {
  const { asks } = find(receiptCode)
  if (!members.find(customerId)) refuse('会员不存在', -1)
  // The question is put only while checkCustomer is set; the same request without it goes through.
  // All refusals come before settle, so they leave the voucher unused.
  if (asks && checkCustomer) refuse(asks, -2)
  const { goodsId, price } = settle(receiptCode)
  const technicians = techId ? [{ techId, serviceFee: serviceOf(goodsId)?.serviceFee ?? 0 }] : []
  const { id } = addConsumption({
    storeId: members.find(customerId)!.storeId,
    customerId,
    verifyType: 'meituan',
    createTime: now(),
    itemList: [{ ...lineOf(goodsId, price, technicians), verifyCode: receiptCode }],
  })
  // Without a booking the fields go to a throwaway object.
  Object.assign(bookings.find(bookingId) ?? {}, { verifyId: id, status: '5' })
})

export const visits: Visits = {
  'pages/chargeOffOrder/chargeOffOrder': {
    as: 'companyAdmin',
    query: { storeId: 34, bookingTimeItem: { id: 6604, customerId: 501, customerName: '林晓燕' } },
    taps: ['美容师', '周敏', '阿依古丽·买买提江', '确定'],
  },
  'pages/chargeOffOrder/chargeOffOrder0': { picked: { selectMember: [members.find(501)!] } },
}
