import { get, type Id, once, post } from '../endpoint'
import type {
  BoardQuery,
  BoardTechOption,
  Booking,
  BookingBoard,
  BookingDetail,
  BookingOneItemCmd,
  BookingPeriod,
  BookingQuery,
  BookingRows,
  BookingVerifyQuery,
  InWorkQuery,
  InWorkTechnician,
} from '../records/booking'
import { port_9100 } from '../Service'

export const bookingDashboardCancel = get<Id>(port_9100, '/bookingDashboard/cancel?bookingId={bookingId}')
export const bookingDashboardChange = post<BookingOneItemCmd>(port_9100, '/bookingDashboard/change')
export const bookingDashboardCreate = once(post<BookingOneItemCmd>(port_9100, '/bookingDashboard/create'))
export const bookingDashboardDetail = get<{ bookingId: Id }, BookingDetail | null>(
  port_9100,
  '/bookingDashboard/detail',
)
export const bookingDashboardStoreTimes = get<void, BookingPeriod[] | null>(port_9100, '/bookingDashboard/store/times')
export const bookingDashboardTechBookings = get<{ bookingDate: string; storeId: Id; techId: Id }, Booking[] | null>(
  port_9100,
  '/bookingDashboard/tech/bookings',
)
export const bookingDashboardTechList = get<{ date: string; storeId: Id }, BoardTechOption[] | null>(
  port_9100,
  '/bookingDashboard/tech/list',
)
export const bookingDashboardTechView = post<BoardQuery, BookingBoard | null>(port_9100, '/bookingDashboard/tech/view')
export const bookingVerify = get<BookingVerifyQuery, boolean | null>(port_9100, '/techOrder/bookingVerify')
export const getBookingDashboard = get<BookingQuery, BookingRows | null>(port_9100, '/bookingDashboard/bookings')
export const getInWorkTech = get<InWorkQuery, InWorkTechnician[] | null>(port_9100, '/bookingDashboard/inWorkTech')
