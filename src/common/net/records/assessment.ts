import type { Flag, Id } from './common'

/** How a technician did when they were examined. */
export interface AssessRecord {
  id?: Id
  techId: Id
  techName?: string
  avatar?: string
  assessName: string
  checkItemName: string
  /** 0 practice, 1 examination, 2 another way. */
  checkStyle: Flag
  checkDate: string
  /** Some records have it in words. */
  result: 'pass' | 'un_pass' | '通过' | '不通过' | ''
  assessContent: string
}
