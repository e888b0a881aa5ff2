import type { RowsOf } from '@/business/statistics/operator/figures'
import { shortFields } from '@/business/statistics/operator/period'
import {
  averageCustomerPage,
  averageStorePage,
  billVerifyPage,
  homeOrderSourceStatisticsStore,
  payModeStatisticsStore,
  verifyAllStorePage,
} from '@/common/net/generalApi'
import type { RankedOwner } from '@/common/net/records/operatorRankings'
import type { BusinessFigure } from './business'

/** Whose average spend is ranked: the stores' or the members'. */
export type StoreMemberIndex = 0 | 1

export const ranksMembers = (label: string, index?: StoreMemberIndex) => label === '客单价' && index === 1

/** Whoever is behind a figure, the highest first. Only a list with a search has a word to send. */
export const ranking: RowsOf<RankedOwner, BusinessFigure, StoreMemberIndex> = (about, { page, size, keyword }) => {
  const { code, label, narrowed } = about.figure
  const days = shortFields(about.period)
  const current = { ...days, current: page, size }
  if (about.tab === 1) return verifyAllStorePage({ ...current, keyword, ...narrowed })
  if (about.tab === 2) return homeOrderSourceStatisticsStore({ ...current, orderSource: `${code}` })
  if (about.tab === 3) return payModeStatisticsStore({ ...current, payModeCode: `${code}` })
  const query = { ...days, pageNum: page, size, keyword, ...narrowed }
  if (label !== '客单价') return billVerifyPage(query)
  return ranksMembers(label, about.filter) ? averageCustomerPage(query) : averageStorePage(query)
}
