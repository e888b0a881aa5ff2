import type { ReviewTask } from '@/common/net/records/visitTask'
import { exact } from '@/common/utils/money'

/** How much of a task is done, in percent. */
export function percentOf({ doneTaskCount, allTaskCount }: ReviewTask, decimals = 2) {
  const all = exact(allTaskCount)
  return all.eq(0) ? 0 : exact(doneTaskCount).times(100).div(all).round(decimals).toNumber()
}
