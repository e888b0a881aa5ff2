import type { Flag, Id } from './common'

/** What a store wants to do and somebody has to approve. */
export interface BusinessExamine {
  id: Id
  title?: string
  /** "order", "diary" and "suit"; anything else is a service item. */
  dataType?: string
  /** Of the order or item itself. */
  businessId?: Id
  /** "0" while nobody has decided, "1" approved; anything else is refused. */
  status?: Flag
  createTime?: string
  /** Who decided, and when. */
  realName?: string
  updateTime?: string
}

export interface ExamineQuery {
  pageNum: number
  /** Empty for all. */
  status: string
  /** What one store has asked for, in these days; empty for all. */
  storeId?: Id
  beginDate?: string
  endDate?: string
}
