import type { SummaryEntries } from '@/common/net/records/summary'
import type { ApiReply } from '@/common/net/Service'
import type { Waiting } from '@/components/loading/useIndicator'
import type { Figure } from './summary'

/** Of a month that has them all. */
export const days = Array.from({ length: 31 }, (_, day) => `${day + 1}日`)

/** One kind, day by day through a month. */
export interface DayChart {
  name?: string
  unit?: string
  figures: Figure[]
  /** Asked for with the month, "YYYY-MM". */
  entries: (month: string) => Promise<ApiReply<SummaryEntries | null>>
  /** The days are always 31, whatever the server calls them. */
  full?: boolean
  /** What the loading indicator says while another month is on its way, and whether it takes the taps. */
  waits?: Waiting
}
