import type { getArrivedList, getOSArrivedStatistics } from '@/common/net/dashboardApi'

/** Customers of whom some have done what the rate is about. */
export interface Rate {
  title: '转换率' | '到店率' | '预约到店率'
  load: typeof getOSArrivedStatistics
  rows: typeof getArrivedList
  /** What all of them are called, those who did, and those who didn't: as figures, then as lists. */
  figures: [string, string, string]
  lists: [Titles, Titles, Titles]
  /** Each row tells whether this one did. */
  told?: true
}

type Titles = [title: string, english: string]

export const arrivals: Rate['lists'] = [
  ['全部客户', 'ALL CUSTOMERS'],
  ['已到店客户', 'CUSTOMERS WHO HAVE ARRIVED'],
  ['未到店客户', 'CUSTOMERS NOT IN THE STORE'],
]

export const dateOf = (time?: string | null) => time?.slice(0, 10)
