import type { Id } from '@/common/net/records/common'
import type { TechnicianWalletStatistics } from '@/common/net/records/technicianFigures'
import { exact, type Money } from '@/common/utils/money'
import { thousands } from './amounts'

/** What staff earn in a month. */

type IncomeFigure = Exclude<keyof TechnicianWalletStatistics, 'allCommission'>

export const incomeNames: Record<IncomeFigure, string> = {
  commissionPrice: '业绩提成(元)',
  manualCommission: '手工费(元)',
  serviceCommission: '项目提成(元)',
  basePay: '基本工资(元)',
  beautyCommission: '医美提成(元)',
  deductAmount: '扣除项(元)',
  itemCardCommission: '项目卡提成(元)',
  saleCommission: '商品提成(元)',
  rechargeCommission: '充值提成(元)',
}

/** Three at a time, as mine tabs turn them over. */
export const incomePages: IncomeFigure[][] = [
  ['commissionPrice', 'manualCommission', 'serviceCommission'],
  ['basePay', 'beautyCommission', 'deductAmount'],
  ['itemCardCommission', 'saleCommission', 'rechargeCommission'],
]

/** All of them, as the income page lists them. */
export const incomeList: IncomeFigure[] = [
  'commissionPrice',
  'manualCommission',
  'basePay',
  'deductAmount',
  'serviceCommission',
  'itemCardCommission',
  'saleCommission',
  'rechargeCommission',
  'beautyCommission',
]

const isKnown = (amount?: Money | null) => amount !== undefined && amount !== null && amount !== ''

/** Without `guesses` there is no total while one of its parts is missing. */
export function incomeTotal({ allCommission, commissionPrice }: TechnicianWalletStatistics, { guesses = true } = {}) {
  const tells = guesses || (isKnown(allCommission) && isKnown(commissionPrice))
  return thousands(tells ? exact(allCommission).plus(exact(commissionPrice)).toNumber() : 0)
}

const kinds = ['充值提成', '项目提成', '商品提成', '线下提成', '手工费', '项目卡提成', '退款扣除']
const TAKEN_OFF = 6

/** An entry of the month, by its `transactionType`. The server may have kinds that have no name here. */
export function incomeKind(transactionType?: Id | null) {
  // what is missing is no 0
  const kind = Number.parseInt(`${transactionType}`, 10)
  const isTakenOff = kind === TAKEN_OFF
  return { name: kinds[kind] ?? '', sign: isTakenOff ? '-' : '+', isTakenOff }
}
