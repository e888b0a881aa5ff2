import { drawn } from '@/common/net/drawn'
import type { SummaryEntries, SummaryEntry, SummaryPeriod } from '@/common/net/records/summary'
import type { ApiReply } from '@/common/net/Service'
import type { RowKey } from '@/components/lists/rowKeys'
import type { Ends, ListReply } from '@/components/lists/rowsOf'
import type { Waiting } from '@/components/loading/useIndicator'

/** A name for each period. */
export const periodsCalled = (...names: string[]) => names.map((name, code) => ({ name, code: code as SummaryPeriod }))
export const periods = periodsCalled('日', '周', '月', '年')

/** A column's figure: its name, where it stands, and its colour where that isn't the next one. */
export type Figure = [name: string, key: Exclude<keyof SummaryEntry, 'itemName' | 'itemType'>, color?: string]

/** Money that went back has this colour everywhere. */
export const refunds = 'var(--series-3)'

/** What the rows below the columns are asked by. */
export interface Asked {
  pageNum: number
  pageSize: number
  date: SummaryPeriod
  /** The chosen column's place, and its entry where that has come. */
  column: number
  entry?: SummaryEntry
  /** The figures that were tapped away, by their places. */
  hidden: number[]
}

/** What sets one summary apart from the others. */
export interface Summary<Row> {
  title: string
  /** What leads to the same day by day. */
  link?: string
  /** None: there are no tabs. */
  periods?: typeof periods
  heading?: string
  unit?: string
  figures: Figure[]
  entries: (period: SummaryPeriod) => Promise<ApiReply<SummaryEntries | null>>
  /** What the columns are called, whatever the server says; it may send more of them. */
  names?: string[]
  /** An entry that is no column. */
  without?: string
  /** What the loading indicator says while other columns are on their way, and whether it takes the taps. */
  columns?: Waiting
  /** Without them there are only the columns. */
  rows?: (asked: Asked) => Promise<ListReply<Row>>
  /** What names the rows, if not the column, and what stands before and behind their number. */
  head?: (entry: SummaryEntry | undefined, column: number) => string
  counted?: [before: string, behind: string]
  /** What the rows' figures are measured in. */
  measured?: string
  /** The rows are asked for beside the columns, not by what these bring. */
  atOnce?: boolean
  /** A tap on the column that is chosen asks for its rows again. */
  again?: boolean
  /** Another period begins at the first column. */
  fromFirst?: boolean
  /** Nothing says that there are no rows. */
  bare?: boolean
  /** For the `PagedList` of the rows, which are those of one group if not said otherwise. */
  list?: {
    rowKey?: RowKey<Row>
    grouped?: boolean
    ends?: Ends
    pull?: boolean
    pullAfter?: number
    stays?: boolean
  } & Waiting
}

/** What a technician's summaries have in common: cards that are pulled down, and that the server ends with an empty page. */
export const own = {
  link: '统计明细',
  again: true,
  list: { ends: 'empty', pull: true, pullAfter: 1000, waiting: '加载中...', grouped: false },
} as const

/** For a reply that has a field for each column. */
export async function named<Key extends string>(
  answer: Promise<ApiReply<{ [key in Key]?: SummaryEntry['count'] } | null>>,
  names: Record<Key, string>,
): Promise<ApiReply<SummaryEntries | null>> {
  return drawn(await answer, data => ({
    list: Object.entries<string>(names).map(([key, itemName]) => ({ itemName, count: data[key as Key] ?? 0 })),
  }))
}
