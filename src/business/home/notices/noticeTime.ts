import { $day, today } from '@/common/utils/day'

const dayBefore = () => $day().subtract(1, 'day').format('YYYY-MM-DD')

/** When a message came: the less is said, the newer it is. */
export function noticeTime(createTime?: string | null) {
  if (!createTime) return ''
  const [date = '', time = ''] = createTime.split(' ')
  const clock = time.slice(0, 5)
  if (date === today()) return clock
  if (date === dayBefore()) return `昨天 ${clock}`
  return `${date.startsWith(`${$day().year()}-`) ? date.slice(5) : date} ${clock}`
}
