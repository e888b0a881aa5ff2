import { drawn } from '@/common/net/drawn'
import type { SummaryPeriod } from '@/common/net/records/summary'
import type { ApiReply } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import { periodsCalled } from '../summaries/summary'

/** Who or what has a place, and by which figure. */
export interface Ranked {
  name?: string
  figure: string
}

export interface RankingAsked<Kind = string> {
  kind: Kind
  period: SummaryPeriod
  /** "YYYY-MM" or "YYYY"; empty while none is chosen. */
  date: string
}

export const periods = periodsCalled('日榜', '周榜', '月榜', '年榜')

/** The server's rows as a ranking shows them. */
export const ranked = async <Row>(answer: Promise<ApiReply<Row[] | null>>, draw: (row: Row) => Ranked) =>
  drawn(await answer, rows => listOf(rows).map(draw))
