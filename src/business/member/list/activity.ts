import { $day } from '@/common/utils/day'

/** How long ago a member was last active, or on which day. */
export function activityText(payTime?: string | null) {
  if (!payTime) return ''
  const time = $day(payTime)
  const days = $day().diff(time, 'day', true)
  if (days > 0 && days <= 1) return '1天内'
  return days > 1 && days < 4 ? `${Math.floor(days)}天前` : time.format('YYYY-MM-DD')
}
