import type { LabelItem } from '@/common/net/records/labelAnalysis'
import type { Money } from '@/common/utils/money'
import type { Analysis } from '../analyses'
import { kindName, type Told } from './told'

const payStates: Record<string, string> = {
  un_pay: '未支付',
  payed: '已支付',
  paying: '支付中',
  finished: '已完成',
  apprised: '已评价',
  timeout: '已超时',
}

const yuan = (amount?: Money) => `¥${amount || 0}`

interface LabelList {
  search: string
  /** What the filter is called, and what the server knows it by. */
  filter?: { title: string; key: 'verifyConsumeType' | 'serviceId' }
  tell: (item: LabelItem, of: Analysis) => Omit<Told, 'name' | 'avatar'>
}

/** What a label's figures are made of. */
export const labelLists = {
  sold: {
    search: '输入订单编号/手机号搜索',
    tell: item => ({
      title: `订单编号：${item.orderCode ?? ''}`,
      state: payStates[item.orderStatus ?? ''] ?? '-',
      phone: item.customerMobilePhone || '-',
      figures: [
        ['订单金额', `¥${item.totalPrice ?? ''}`],
        ['支付金额', `¥${item.payPrice ?? ''}`],
        ['优惠金额', `¥${item.presentPrice ?? ''}`],
      ],
    }),
  },
  used: {
    search: '输入消耗编号/手机号搜索',
    filter: { title: '消耗方式', key: 'verifyConsumeType' },
    tell: item => ({
      title: `消耗编号：${item.verifyCode || '-'}`,
      phone: item.customerMobilePhone || '-',
      figures: [
        ['消耗方式', kindName(item.verifyConsumeType) ?? '-'],
        ['消耗金额', yuan(item.servicePrice)],
      ],
      notes: [`消耗时间：${item.createTime || '-'}`],
    }),
  },
  unused: {
    search: '输入客户名称搜索',
    filter: { title: '项目名称', key: 'serviceId' },
    tell(item, of) {
      const [times, price, amount] = of.left(item)
      return {
        title: item.serviceName || '-',
        figures: [
          ['剩余次数', `${times || 0}次`],
          ['消耗单价', yuan(price)],
          ['未消耗金额', yuan(amount)],
        ],
      }
    },
  },
} satisfies Record<string, LabelList>

export type LabelListName = keyof typeof labelLists
export const labelListOf = (name: LabelListName): LabelList => labelLists[name]
