import type { TargetStatistics } from '@/common/net/records/technicianFigures'
import { thousands } from '../stores/figures'
import { ringOf } from '../target'

const color = 'var(--series-4)'

/** How far a target of stores has been reached, for `RingFigures`. */
export const targetRing = (of: TargetStatistics) => ({
  ring: { share: ringOf(of), color, middle: `${of.completedPercentage ?? 0}%`, caption: '已完成进度' },
  figures: [
    { title: '目标金额', figure: `￥${thousands(of.targetPrice)}`, color: 'var(--series-0)' },
    { title: '已完成金额', figure: `￥${thousands(of.completedPrice)}`, color },
  ],
})

/** The kinds of orders that count toward a technician's target. */
export const targetKinds = [
  { code: 'card', name: '项目卡订单' },
  { code: 'service', name: '服务项目订单' },
  { code: 'goods', name: '化妆品订单' },
]
