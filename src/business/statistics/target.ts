import type { TargetStatistics } from '@/common/net/records/technicianFigures'
import { exact } from '@/common/utils/money'
import { thousands } from './amounts'

/** How far a target has been reached. */

/** How much of the ring is full, in percent; `idle` is what stands for nothing reached. */
export function ringOf({ completedPercentage }: TargetStatistics, idle = 0) {
  const share = exact(completedPercentage).toNumber()
  return share > 0 ? Math.min(share, 100) : idle
}

/** What is still to come, "1,234.50". More than was aimed at is below zero. */
export const remainderOf = ({ targetPrice, completedPrice }: TargetStatistics) =>
  thousands(exact(targetPrice).minus(exact(completedPrice)).toNumber())

const color = 'var(--series-4)'

/** The target of stores, for `RingFigures`. */
export const targetRing = (of: TargetStatistics, { caption = '已完成进度', yuan = '￥', idle = 0 } = {}) => ({
  ring: { share: ringOf(of, idle), color, middle: `${of.completedPercentage || 0}%`, caption },
  figures: [
    { title: '目标金额', figure: `${yuan}${thousands(of.targetPrice)}`, color: 'var(--series-0)' },
    { title: '已完成金额', figure: `${yuan}${thousands(of.completedPrice)}`, color },
  ],
})
