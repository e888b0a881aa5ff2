import { ranked } from '@/business/statistics/rankings/ranking'
import { getTechRanking } from '@/common/net/generalApi'
import type { TechRankingQuery } from '@/common/net/records/ranking'

/** What the ranking of now and that of earlier months have in common. */
export const customers = { faces: true, waiting: '加载中', masks: true }

export const byCustomers = (query: Omit<TechRankingQuery, 'itemType'>) =>
  ranked(getTechRanking({ ...query, itemType: 'service' }), ({ techName, count }) => ({
    name: techName,
    figure: `${count ?? ''}人`,
  }))
