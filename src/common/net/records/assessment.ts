import type { Flag, Id } from './common'

/** How a technician did when they were examined. */
export interface AssessRecord {
  id?: Id
  techId: Id
  assessName: string
  checkItemName: string
  /** 0 practice, 1 examination, 2 another way. */
  checkStyle: Flag
  checkDate: string
  result: 'pass' | 'un_pass'
  assessContent: string
}
