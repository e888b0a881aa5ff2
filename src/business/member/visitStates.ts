import type { Flag } from '@/common/net/records/common'
import { same } from '@/common/utils/same'

/** A return visit, or a task of several. What is neither open nor done is overdue. */
export function visitState(status: Flag | null | undefined) {
  if (same(status, 0)) return { text: '未完成', waits: true }
  return { text: same(status, 1) ? '已完成' : '已超时', waits: false }
}
