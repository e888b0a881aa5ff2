import type { Sold } from './orderSeeds'

/** Goods, recharges, private cards and exchanges that somebody has to examine. */
export const ordersToExamine = (): Sold[] => []
