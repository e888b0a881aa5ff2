import type { Id } from './common'

/** Who is on duty in a store. */

export interface RosterQuery {
  /** "YYYY-MM-DD" */
  date: string
  storeId: Id
  /** None for all. */
  technicianId?: Id
}

/** A shift, or leave, on one day. */
export interface OnDutyEntry {
  /** The shift's name. */
  name?: string
  date?: string
  /** None is leave. */
  typeId?: Id | null
  startTimePoint?: string
  endTimePoint?: string
  techVoList?: { techName?: string }[] | null
}

/** One day of a month: the ids of its shifts; those with the value 1 are leave. */
export interface OnDutyDate {
  scheduleTypeList?: Record<string, Id> | null
}

export interface OnDutyType {
  id: Id
  name: string
}
