import type { Id } from './common'

/** How many technicians there are now. */
export interface TechnicianCounts {
  workCount?: number
  vacationCount?: number
  sumCount?: number
}

/** Those at work, on leave, or all. */
export type DutyStatus = 0 | 1 | 2

export interface TechnicianOnDuty {
  id?: Id
  avatar?: string | null
  technicianName?: string
  /** Of the work or the leave. */
  scheduleDate?: string
  mobilePhone?: string
}
