import { get, type Id, post } from '../endpoint'
import type { Booking, BookingQuery } from '../records/booking'
import type { Page } from '../records/common'
import { port_9100 } from '../Service'

export const bookingDashboardCancel = get<Id>(port_9100, '/bookingDashboard/cancel?bookingId={bookingId}')
export const bookingDashboardChange = post(port_9100, '/bookingDashboard/change')
export const bookingDashboardCreate = post(port_9100, '/bookingDashboard/create')
export const bookingDashboardDetail = get(port_9100, '/bookingDashboard/detail')
export const bookingDashboardStoreTimes = get<void>(port_9100, '/bookingDashboard/store/times')
export const bookingDashboardTechBookings = get(port_9100, '/bookingDashboard/tech/bookings')
export const bookingDashboardTechList = get(port_9100, '/bookingDashboard/tech/list')
export const bookingDashboardTechView = post(port_9100, '/bookingDashboard/tech/view')
export const bookingVerify = get(port_9100, '/techOrder/bookingVerify')
export const getBookingDashboard = get<BookingQuery, { pageValues?: Page<Booking> } | null>(
  port_9100,
  '/bookingDashboard/bookings',
)
export const getInWorkTech = get(port_9100, '/bookingDashboard/inWorkTech')
