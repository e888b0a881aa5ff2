import { getScheduleType, getScheduleWeek } from '@/common/net/generalApi'
import type { ScheduleType, SchedulingGroup, WeekQuery } from '@/common/net/records/shift'
import { succeeded } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'

export const weekDays = ['周一', '周二', '周三', '周四', '周五', '周六', '周日']

const entriesOf = (groups: SchedulingGroup[] | null | undefined) =>
  listOf(groups).flatMap(group => listOf(group.data).flatMap(part => listOf(part.schedulingVos)))

/** A week's shifts with who works them. One that can't be had is none: else nobody would seem to work. */
export async function loadWeek(query: WeekQuery & { status?: 0 }) {
  const types = await getScheduleType()
  if (!succeeded(types)) return { ...types, data: null }
  const week = await getScheduleWeek(query)
  if (!succeeded(week)) return { ...week, data: null }
  return { ...types, data: { types: listOf<ScheduleType>(types.data), entries: entriesOf(week.data) } }
}
