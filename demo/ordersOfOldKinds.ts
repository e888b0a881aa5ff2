import type { Sold } from './orderSeeds'

/** Orders of the kinds that older lists show. */
export const olderOrders = (): Sold[] => []
