import { ranked } from '@/business/statistics/rankings/ranking'
import { getTechRanking } from '@/common/net/generalApi'
import type { TechRankingQuery } from '@/common/net/records/ranking'

/** What the ranking of now and that of earlier months have in common. */
export const technicians = {
  title: '技师排行榜',
  kinds: [
    { code: 'booking', name: '预约类型' },
    { code: 'recharge', name: '充值' },
    { code: 'card', name: '项目卡' },
    { code: 'sale', name: '销售' },
  ],
  picked: true,
  faces: true,
  waiting: '加载中...',
}

export const byAmount = (query: TechRankingQuery) =>
  ranked(getTechRanking(query), ({ techName, amount }) => ({ name: techName, figure: `¥${amount ?? ''}` }))
