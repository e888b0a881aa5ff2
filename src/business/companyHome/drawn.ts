import type { PayModeFigure, SourceFigure } from '@/common/net/records/companyFigures'
import type { ArrivalRate } from '@/common/net/records/operatorFigures'
import { commonToThousands } from '@/common/utils/commonUtils'
import { exact, type Money } from '@/common/utils/money'
import { thousands } from '../statistics/amounts'

/** How a panel's figures stand on the screen. */

export interface Cell {
  title: string
  figure: string
  /** Against the period before. */
  change?: Money | null
  /** No change counts as a rise. */
  twoWay?: boolean
  /** What the panel's own page opens with; a page of its own where it has one. */
  opens?: string | number
  page?: 'guestList'
  color?: string
}

export interface Drawn {
  /** Over the ring: how many there are of all. */
  total?: Cell
  ring?: { share: number; color: string; half?: boolean; middle: string; caption: string }
  cells: Cell[]
  /** What the ring's colours mean. */
  legend?: Cell[]
  /** For the pages behind: the figures by source or pay mode, two to a row. */
  rows?: (SourceFigure | PayModeFigure)[][]
}

export const money = (amount?: Money | null) => `￥${thousands(amount)}`

/** In whole percent; nothing of nothing is 0. */
export const completed = ({ finishedCount, count }: ArrivalRate) =>
  Number(count) ? Math.round((Number(finishedCount ?? 0) / Number(count)) * 100) : 0

/** Where all orders came one way, there is nothing to compare. */
export const online = (online = 0, offline = 0) =>
  Number(online) && Number(offline) ? Math.round((Number(online) / (Number(online) + Number(offline))) * 100) : 0

export function inPairs<Row>(rows: Row[]) {
  const pairs: Row[][] = []
  for (let at = 0; at < rows.length; at += 2) pairs.push(rows.slice(at, at + 2))
  return pairs
}

interface Change {
  text: string
  arrow?: 'up' | 'down'
}

/** "较上月新增+12.50" and where the arrow points. What isn't known is no change, and nothing is said. */
export function changeOf(
  change: Money | null | undefined,
  { against, as = commonToThousands, twoWay }: { against: string; as?: (amount: number) => string; twoWay?: boolean },
): Change | undefined {
  if (change === undefined || change === null || change === '') return
  const by = exact(change).toNumber()
  if (twoWay) return by < 0 ? { text: against + as(by), arrow: 'down' } : { text: `${against}+${as(by)}`, arrow: 'up' }
  if (!by) return { text: `${against}+0` }
  return by < 0 ? { text: `${against}减少${as(by)}`, arrow: 'down' } : { text: `${against}新增+${as(by)}`, arrow: 'up' }
}
