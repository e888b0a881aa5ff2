import type { Sold } from './orderSeeds'

/** Booking orders in every state. */
export const bookingOrders = (): Sold[] => []
