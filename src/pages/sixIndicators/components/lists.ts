import type { RecordsFilter } from '@/business/analysis/records/MonthRecords.vue'
import { consumptionKinds, kindName, type Told, told } from '@/business/analysis/records/told'
import { sixIndicatorRevenuePage, sixIndicatorVerifyConsumePage } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { IndicatorOrdersQuery, IndicatorPageQuery } from '@/common/net/records/indicators'
import type { ListReply } from '@/components/lists/rowsOf'

/** What makes up an indicator. */
export interface IndicatorList {
  name: string
  search: string
  filter?: RecordsFilter
  load: (query: IndicatorPageQuery, mark?: Id) => Promise<ListReply<Told>>
}

const orders = (name: string, search: string, own: Pick<IndicatorOrdersQuery, 'type' | 'annual'>): IndicatorList => ({
  name,
  search,
  load: query =>
    told(sixIndicatorRevenuePage({ ...query, refundStatus: 'un_apply', ...own }), order => ({
      id: order.orderId,
      title: `订单编号：${order.orderCode ?? ''}`,
      state: '已支付',
      name: '---',
      phone: order.customerPhone ?? '',
      figures: [
        ['订单金额', `¥${order.totalPrice ?? ''}`],
        ['支付金额', `¥${order.payPrice ?? ''}`],
        ['优惠金额', `${order.discountsPrice || 0}`],
      ],
      notes: [`${name}占比：${order.proportion ?? ''}%`, `支付时间：${order.payTime ?? ''}`],
      opens: ['pages/singStore-home/billing/detail', { id: order.orderId }],
    })),
})
export const paid = (own = {}) => orders('现金业绩', '输入订单编号/手机号搜索', own)
export const goods = orders('产品业绩', '输入消耗编号/手机号搜索', { type: 'goods' })

export const consumed: IndicatorList = {
  name: '实操业绩',
  search: '输入消耗编号/手机号搜索',
  filter: { section: { title: '消耗方式', key: 'code', options: consumptionKinds }, loose: true },
  load: (query, type) =>
    told(sixIndicatorVerifyConsumePage({ ...query, type: type as string }), consumption => ({
      id: consumption.id,
      title: `消耗编号：${consumption.verifyCode ?? ''}`,
      name: '---',
      phone: consumption.customerPhone ?? '',
      figures: [
        ['消耗方式', kindName(consumption.verifyType) ?? ''],
        ['消耗金额', `¥${consumption.verifyConsumeAmount ?? ''}`],
        ['实操业绩占比', `${consumption.proportion ?? ''}%`],
      ],
      notes: [`消耗时间：${consumption.createTime ?? ''}`],
      opens: ['pages/singStore-verify/detail', { id: consumption.id }],
    })),
}
