import type { Id } from '@/common/net/records/common'
import type { OnDutyDate, OnDutyType } from '@/common/net/records/roster'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'

export interface DutyType extends OnDutyType {
  color: string
}

const colors = '#C0A2FF #F9873B #74C5BF #00ff00 #aaaa00 #aa5500 #005500 #aa0000 #ff00ff #55aaff'.split(' ')
const LEAVE = '#888888'
const random = () => `#${Array.from({ length: 6 }, () => Math.floor(Math.random() * 16).toString(16)).join('')}`

/** The store's shifts in colours of the roster's own; leave comes last. */
export const coloured = (types: OnDutyType[]): DutyType[] => [
  ...types.map((type, at) => ({ ...type, color: colors[at] ?? random() })),
  { id: -1, name: '休假', color: LEAVE },
]

/** The days of a month, behind a blank for each day of its first week, from Sunday, that lies before it. */
export function monthCells(month: string): (string | undefined)[] {
  const first = $day(`${month}-01`)
  const blanks: undefined[] = Array.from({ length: first.day() })
  const days = Array.from({ length: first.daysInMonth() }, (_, at) => first.add(at, 'day').format('YYYY-MM-DD'))
  return [...blanks, ...days]
}

/** A day's dots; one of a shift that is gone has no colour. */
export const dotsOf = (day: OnDutyDate | undefined, types: DutyType[]) =>
  Object.entries(day?.scheduleTypeList ?? {}).map(([id, value]) =>
    same(value, 1) ? LEAVE : types.find(type => same(type.id, id))?.color,
  )

/** Whose duties are asked for: one's own, those of everybody, or those of one technician. */
export const MINE = '0'
export const ALL = '-1'
export const technicianOf = (role: Id, userId: Id): { technicianId?: Id } =>
  same(role, ALL) ? {} : { technicianId: same(role, MINE) ? userId : role }
