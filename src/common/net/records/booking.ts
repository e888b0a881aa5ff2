import type { Id } from './common'

/** A time that a store keeps free for a customer. */
export interface Booking {
  id: Id
  /** "0" not arrived yet, "1" arrived, "2" stayed away. */
  status: string
  /** Empty for a walk-in. */
  customerId?: Id | null
  customerName?: string
  customerAvatar?: string
  /** "YYYY-MM-DD HH:mm:ss" */
  bookingDateTime: string
  techName?: string
  goodsName?: string
}

export interface BookingQuery {
  storeId: Id
  sortDesc?: string
  padStatus?: string
  current: number
  size: number
}

/** How many bookings a store has. */
export interface BookStatistics {
  todayTotal?: number
  totalCount?: number
}
