import type { Face } from '@/business/order/examination/faces'
import { markOf, paidText, type Step } from '@/business/order/serving/steps'
import { examineTexts } from '@/business/order/states'
import { numbered, phoneLine, soldCard, sums } from '@/business/statistics/summaries/faces'

const ways: Record<string, string> = { 0: '线上', 1: '线下' }

/** How a technician's own orders read, by their kinds. */
export const faces: Partial<Record<string, Face>> = {
  booking: {
    head: () => undefined,
    facts: (order, { goodsName, goodsPrice }) => [
      ['预约项目', goodsName, markOf(Number(order.status ?? 0) as Step, order)],
      ['订单金额', `¥${goodsPrice ?? ''}`],
      ['支付状态', paidText(order)],
    ],
    time: ({ createTime }) => `下单时间：${createTime ?? ''}`,
    sums,
  },
  goods: {
    head: numbered,
    facts: (_, { goodsName, specString, goodsNum, goodsPrice }) => [
      ['产品名称', goodsName],
      ['规格', specString],
      ['数量', goodsNum],
      ['出售价格', `¥${goodsPrice ?? ''}`],
    ],
    sums,
  },
  recharge: {
    head: ({ orderCode, examineStatus }) => ({
      name: `订单编号：${orderCode ?? ''}`,
      mark: examineTexts[`${examineStatus}`],
    }),
    facts: ({ customerNickname, payPrice, customerMobilePhone }) => [
      ['客户名称', customerNickname],
      ['充值金额', `￥${payPrice ?? ''}`],
      ['联系方式', customerMobilePhone],
    ],
    sums,
    ofCustomer: 'faceless',
  },
  card: {
    ...soldCard,
    facts: (order, { goodsPrice }) => [
      ['项目卡号', order.orderCode],
      ['卡金额', `¥${goodsPrice ?? ''}`],
      ['会员名称', order.customerNickname],
      ...phoneLine(order),
      ['处理方式', ways[`${order.handleMethod}`]],
    ],
  },
}
