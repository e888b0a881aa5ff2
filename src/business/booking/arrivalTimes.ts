import { $day } from '@/common/utils/day'

export interface ArrivalTime {
  id: number
  /** "9:00" */
  time: string
  /** Still ahead, so it can be chosen. */
  isFree: boolean
  select: boolean
}

/** The hours of a day. What was chosen stays chosen from one later day to the next, and goes on today and before. */
export function arrivalTimes(date: string, chosen = ''): ArrivalTime[] {
  const now = $day()
  const later = $day(date).isAfter(now, 'day')
  const today = $day(date).isSame(now, 'day')
  return Array.from({ length: 24 }, (_, id) => {
    const time = `${id}:00`
    return { id, time, isFree: later || (today && id > now.hour()), select: later && time === chosen }
  })
}

/** A month's step is as long as the month it starts from, forwards and backwards. */
export function stepped(date: string, unit: 'day' | 'month', step: 1 | -1) {
  const day = $day(date)
  return day.add(step * (unit === 'month' ? day.daysInMonth() : 1), 'day').format('YYYY-MM-DD')
}
