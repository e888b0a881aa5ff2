import { getMemberServiceOrder, getOrderPageSign, orderSignBatch } from '@/common/net/generalApi'
import { finishOrder, verifyConsumeAutograph } from '@/common/net/orderApi'
import { now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, refuse } from '../kit/server'
import { members } from '../member/members'
import { orders, type SampleOrder } from '../order/orders'
import { recorded } from './consumptions'

/** What customers sign for: consumptions, and booking orders that are being served. */

answer(verifyConsumeAutograph, ({ id, autograph }) => {
  Object.assign(recorded(id), { autograph, modifyTime: now() })
})

const booked = () => orders.rows.filter(({ orderType }) => orderType === 'booking')

const beingServed = (memberId: number) =>
  booked().find(({ customerId, serviceStatus }) => customerId === memberId && serviceStatus === 'in_service')!

answer(getMemberServiceOrder, query =>
  paged(
    members.rows.filter(
      ({ id, nickname, mobilePhone }) =>
        `${nickname} ${mobilePhone}`.includes(query.keyword) && booked().some(order => same(order.customerId, id)),
    ),
    query,
  ),
)
answer(getOrderPageSign, query =>
  paged(
    booked().filter(order => same(order.customerId, query.memberId)),
    query,
  ),
)

function finish(order: SampleOrder | undefined, autograph: string) {
  if (order?.serviceStatus !== 'in_service') refuse('该订单未服务，请服务后进行签名')
  Object.assign(order!, { autograph, serviceStatus: 'served', orderStatus: 'finished' })
}

answer(orderSignBatch, ({ autograph, autographTargetList }) => {
  for (const { id } of autographTargetList) finish(orders.find(id), autograph)
})
answer(finishOrder, ({ orderCode, autograph }) =>
  finish(
    orders.rows.find(order => order.orderCode === orderCode),
    autograph,
  ),
)

export const visits: Visits = {
  'pages/chargeOffOrder/sign/sign': { query: { recordId: 6701 } },
  'pages/tech_order/memberSign/memberSign': { as: 'technician', query: { orderCode: beingServed(504).orderCode } },
  'pages/memberSignature/memberSignature': { as: 'companyAdmin' },
  'pages/memberSignature/signatureOrderList/signatureOrderList': { as: 'companyAdmin', query: { memberId: 503 } },
  'pages/memberSignature/memberSign/memberSign': {
    as: 'companyAdmin',
    query: { autographTargetList: [{ id: beingServed(503).id, type: 'booking' }] },
  },
}
