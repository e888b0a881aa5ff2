import type {
  ConsumeStatistics,
  TechCommissionStatistics,
  TechSaleStatistics,
} from '@/common/net/records/technicianFigures'
import { exact, type Money } from '@/common/utils/money'
import { consumed } from './consumptions'

/** What the performance cards of a technician say: the period, and today with a plus where there is something. */

interface Card {
  title: string
  amount: Money
  today: string
}

const card = (title: string, amount?: Money | null, today?: Money | null): Card => ({
  title,
  amount: amount || 0,
  today: `${exact(today).gt(0) ? '+' : ''}${today || 0}`,
})

export const commissionCards = (earned: TechCommissionStatistics) => [
  card('销售提成(元)', earned.monthSaleFree, earned.daySaleFree),
  card('手工费(元)', earned.monthServiceFree, earned.dayServiceFree),
]

export const saleCards = (sold: TechSaleStatistics) => [
  card('服务项目销售额(元)', sold.monthServiceAmount, sold.dayServiceAmount),
  card('项目卡销售额(元)', sold.monthCardAmount, sold.dayCardAmount),
  card('商品销售额(元)', sold.monthGoodsAmount, sold.dayGoodsAmount),
  card('充值额(元)', sold.monthRechargeAmount, sold.dayRechargeAmount),
]

export const consumeCards = (period: ConsumeStatistics, today: ConsumeStatistics) =>
  consumed.map(({ title, amount }) => card(`${title}(元)`, period[amount], today[amount]))
