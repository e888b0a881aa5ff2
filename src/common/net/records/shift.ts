import type { Flag, Id } from './common'
import type { CompanyUser } from './staff'

/** A working period of a store's day. */
export interface ScheduleType {
  id: Id
  name: string
  /** "HH:mm", up to "24:00". */
  startTimePoint: string
  endTimePoint: string
  color?: string
  /** How many schedules use it. */
  schedulingNum?: number
}

export type NewScheduleType = Pick<ScheduleType, 'name' | 'startTimePoint' | 'endTimePoint'> & { color: string }

/** 0 works, 1 rests, null: isn't scheduled. */
export type SchedulingStatus = Flag | null

/** Whether a technician works a shift on a day, by technician. */
export interface SchedulingEntry {
  /** Missing until it is stored. */
  schedulingId?: Id | null
  typeId: Id
  schedulingName: string
  schedulingColor?: string | null
  status?: SchedulingStatus
}

/** The same by shift. What else tells the server whom it means travels along. */
export interface ShiftEntry {
  /** Missing until it is stored. */
  id?: Id | null
  techId?: Id
  techName: string
  techAvatar?: string
  status?: SchedulingStatus
  startTimePoint?: string
  endTimePoint?: string
}

export interface BoardDay {
  /** "星期一" */
  weekName?: string | null
  /** "12-21" */
  shortDate: string
  /** "YYYY-MM-DD" */
  date: string
}

export interface BoardCell<Entry> {
  schedulingList?: Entry[] | null
}

export interface TechRow extends Pick<CompanyUser, 'id' | 'name' | 'avatar'> {
  weekList?: BoardCell<SchedulingEntry>[] | null
}

export interface ShiftRow {
  type: ScheduleType
  weekList?: (BoardCell<ShiftEntry> & Partial<Pick<BoardDay, 'weekName'>>)[] | null
}

/** Any date of the week that is meant. */
export interface BoardQuery {
  date: string
  storeId: Id
}

export interface SchedulingBoard {
  typeList?: ScheduleType[] | null
  weekList?: BoardDay[] | null
  techList?: TechRow[] | null
}

export interface SchedulingSheet {
  typeList?: ScheduleType[] | null
  weekList?: BoardDay[] | null
  typeDataList?: ShiftRow[] | null
}

export interface BatchCmd {
  techs: Id[]
  type: Id
  /** "YYYY-MM-DD" */
  beginDate: string
  endDate: string
  /** Replaces what is in the way. */
  cover?: true
}

/** How the server files weeks is told in `common/utils/weeks`. */
export interface WeekQuery {
  year: number | string
  week: number
}

/** One technician on one shift of one day. */
export interface Scheduling {
  id: Id
  /** "周一" */
  weekName: string
  /** "0" is in force. */
  status?: string
  scheduleTypeId: Id
  scheduleTypeName?: string
  scheduleStaff: Id
  name?: string
  avatar?: string
}

export interface SchedulingGroup {
  data?: { schedulingVos?: Scheduling[] | null }[] | null
}

export interface SchedulingCmd {
  /** "YYYY-MM-DD" */
  scheduleDate: string
  scheduleTypeId: Id
  scheduleStaffs: Id[]
}

/** A day's shift of one person. */
export interface WorksheetEntry {
  scheduleTypeId?: Id
  scheduleTypeName?: string
  /** "YYYY-MM-DD" */
  scheduleDate?: string
  /** "MONDAY" */
  weekName?: string
  /** 0 works. */
  status?: SchedulingStatus
  startTimePoint?: string
  endTimePoint?: string
}

/** Who can be put on shifts, with the shifts of the week that was asked for. */
export interface ScheduledTechnician extends CompanyUser {
  shiftVos?: { schedulingDate?: string; schedulingShift?: string }[] | null
}
