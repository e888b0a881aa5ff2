import type { TargetStatistics } from '@/common/net/records/technicianFigures'
import { commonToThousands } from '@/common/utils/commonUtils'
import { exact } from '@/common/utils/money'

/** How far a target has been reached. */

/** How much of the ring is full, in percent; `idle` is what stands for nothing reached. */
export function ringOf({ completedPercentage }: TargetStatistics, idle = 0) {
  const share = exact(completedPercentage).toNumber()
  return share > 0 ? Math.min(share, 100) : idle
}

/** What is still to come, "1,234.50". More than was aimed at is below zero. */
export const remainderOf = ({ targetPrice, completedPrice }: TargetStatistics) =>
  commonToThousands(exact(targetPrice).minus(exact(completedPrice)).toNumber())
