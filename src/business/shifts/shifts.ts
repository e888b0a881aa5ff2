import type { NewScheduleType, ScheduleType, SchedulingStatus } from '@/common/net/records/shift'
import { same } from '@/common/utils/same'

/** A store's shifts: their look, their settings, and who is on them. */

const USUAL_COLOR = '#FFB6D4'

/** The second and the fourth are two. */
export const palette = ['#FFB6D4', '#B6D5FF', '#FFB6B6', '#B7D4FF', '#90E993', '#FFC69B', '#EEB1FC', '#3B9BF9']

export const colorOf = (color?: string | null) => color || USUAL_COLOR
export const coloured = (types: ScheduleType[]) => types.map(type => ({ ...type, color: colorOf(type.color) }))

type Times = Partial<Pick<ScheduleType, 'startTimePoint' | 'endTimePoint'>>
export const shiftText = (name: string, { startTimePoint, endTimePoint }: Times) =>
  `${name ?? ''} ${startTimePoint ?? ''}-${endTimePoint ?? ''}`

/** From "00:00" to "24:00"; as texts they compare as the times do. */
const halfHours = Array.from(
  { length: 49 },
  (_, at) => `${Math.trunc(at / 2)}`.padStart(2, '0') + (at % 2 ? ':30' : ':00'),
)
export const startsBefore = (end: string) => halfHours.filter(time => time < (end || '24:00'))
export const endsAfter = (start: string) => halfHours.filter(time => time > (start || '00:00'))

/** What is still missing of a new shift. */
export function missingOf({ name, startTimePoint, endTimePoint, color }: NewScheduleType) {
  if (!name) return '请填写班次名称'
  if (!startTimePoint) return '请填写上班时间'
  if (!endTimePoint) return '请填写下班时间'
  if (!color) return '请选择班次色块'
}

export const works = (status: SchedulingStatus | undefined) => same(status, 0)
export const rests = (status: SchedulingStatus | undefined) => same(status, 1)
/** Who rests is put to work first. */
export const toggled = (status: SchedulingStatus | undefined): SchedulingStatus => (works(status) ? null : 0)
