import type { Sold } from './orderSeeds'

/** Service orders in every state. */
export const serviceOrders = (): Sold[] => []
