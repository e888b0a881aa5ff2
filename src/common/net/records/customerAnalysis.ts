import type { Money } from '../../utils/money'
import type { Id } from './common'

export interface CustomerAnalysisQuery {
  storeId: Id
  /** A day of the month, "YYYY-MM-DD". */
  date: string
}

/** Figures by their keys, with their changes in percent. */
export type AnalysedFigures = Partial<Record<string, Money | null>>

export interface CustomerWays {
  sourceList?: { sourceName?: string | null; sourceNum?: number | null }[] | null
}

export interface CustomerGradeCount {
  gradeName?: string | null
  gradeNum?: number | null
}

export interface CustomerBirthday {
  id: Id
  name?: string
  avatar?: string
  /** "YYYY-MM-DD", in the year that was asked for. */
  birthDay?: string
}

/** Finds customers who can be given a birthday. */
export interface BirthdaySearch {
  storeId: Id
  isFilterBirthDay: 1
  current: number
  size: number
  keyword?: string
  /** They are left out. */
  customerNotBeIdList: Id[]
}

export interface BirthdaysCmd {
  saveDtoList: { detailDto: { birthday: string; id: Id } }[]
}
