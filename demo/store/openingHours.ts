import { $day } from '@/common/utils/day'

type Time = ReturnType<typeof $day>

const at = (time: Time, hour: number) => time.startOf('day').add(hour, 'hour')

/**
 * Sample records are counted back from now: whatever falls into the night moves to where the stores are open, on its own
 * day, never ahead, and in the order in which it came. In the early morning the last guest was there the evening before.
 */
export function whileOpen(time: Time) {
  const now = $day()
  const isToday = time.isSame(now, 'day')
  const hasOpened = now.isAfter(at(now, 10))
  const evening = at(now, -3)
  const [first, last] = !isToday
    ? [at(time, 10), at(time, 21)]
    : hasOpened
      ? [at(now, 10), now]
      : [evening, evening.add(30, 'minute')]
  const day = isToday ? now.diff(now.startOf('day')) : 24 * 3_600_000
  const share = time.diff(time.startOf('day')) / (day || 1)
  return first.add(last.diff(first) * share, 'millisecond')
}

/** So many hours ago, or while the stores were open on that day. */
export const ago = (hours: number) => whileOpen($day().subtract(hours, 'hour')).format('YYYY-MM-DD HH:mm:ss')
