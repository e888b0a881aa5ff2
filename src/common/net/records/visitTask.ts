import type { Flag, Id } from './common'

/** Customers to call back until a day. Its entries are the calls. */
export interface ReviewTask {
  id: Id
  title?: string
  /** "0" open, "1" done; anything else is overdue. */
  status?: Flag
  remark?: string
  customerNames?: string[] | null
  endDate?: string
  doneTaskCount?: number
  allTaskCount?: number
  /** What to say in its calls; some have nothing. */
  tplId?: Id | null
}

export interface ReviewInfo {
  id: Id
  avatar?: string
  nickName?: string
  endDate?: string
  status?: Flag
  /** What came out of the call; empty until it is written. */
  remark?: string
}

/** What one technician has to do of a task. */
export interface ReviewTechTask extends ReviewTask {
  techId?: Id | null
  nickName?: string
}

/** One of her calls, as the store sees it. */
export interface ReviewVisit {
  techName?: string
  customerName?: string
  endDate?: string
  /** "0" open, "1" done, "2" overdue. */
  status?: Flag
  /** What came out of it. */
  remark?: string
}

export interface ReviewVisitQuery {
  reviewId: Id
  techId: Id
  pageNum: number
  pageSize: number
  isApp: 1
}

/** Somebody to call back, and who will do it. */
export interface ReviewCustomer {
  id: string
  belongingTechnician?: Id
  nickname?: string | null
  checked?: true
}

export interface ReviewCmd {
  title: string
  customers: ReviewCustomer[]
  endDate: string
  tplId?: Id
  remark: string
}

/** How many of a technician's calls stand where. */
export interface ReviewCounts {
  done?: number
  notYet?: number
  timeOut?: number
}

/** One of these calls. */
export interface CountedReview {
  customerName?: string
  mobilePhone?: string
  title?: string
  updateTime?: string
  remark?: string
}

export interface ReviewResult {
  reviewInfoId: Id
  remark: string | null
}

export interface SpeechTemplate {
  id: Id
  tplName?: string
}

/** What to say when a customer asks. */
export interface SpeechArt {
  id: Id
  title?: string
  ask?: string
  /** HTML */
  answer?: string
}
