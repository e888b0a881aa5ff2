import type { StockRecord } from '@/common/net/records/stock'
import { same } from '@/common/utils/same'

export const directions = [
  { code: '0', name: '入库' },
  { code: '1', name: '出库' },
]

/** Whatever isn't known to have come in went out. */
export const cameIn = ({ status }: Pick<StockRecord, 'status'>) => same(status, 0)
export const directionOf = (record: Pick<StockRecord, 'status'>) => directions[cameIn(record) ? 0 : 1]!.name
