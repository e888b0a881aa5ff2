import {
  getStoreTechStatisticsCommission,
  getStoreTechStatisticsCommissionDetail,
  getTechMyIncomeDetail,
} from '@/common/net/generalApi'
import type { TechnicianWalletItem } from '@/common/net/records/technicianFigures'
import type { DayChart } from './days'
import type { Summary } from './summary'

/** Commissions by their kinds, a technician's own or those of the store. */

export const commissionColumns = {
  unit: '单位/元',
  entries: getStoreTechStatisticsCommission,
  without: '医美',
  rows: ({ pageNum, date, entry }) => getTechMyIncomeDetail({ pageNum, date, transactionType: entry?.itemType }),
  head: entry => `${entry?.itemName ?? ''}提成`,
  counted: ['共有', '条订单'],
  again: true,
} satisfies Partial<Summary<TechnicianWalletItem>>

const kinds = [
  ['0', '充值'],
  ['2', '化妆品'],
  ['1', '服务'],
  ['5', '项目卡'],
  ['4', '手工费'],
] as const

export const commissionDays = (look: (name: string) => Pick<DayChart, 'name' | 'figures' | 'full'>) =>
  kinds.map(
    ([itemType, name]): DayChart => ({
      ...look(name),
      unit: '单位/元',
      entries: date => getStoreTechStatisticsCommissionDetail({ dateType: 2, itemType, date }),
    }),
  )
