import { endpoint, get, type Id, once, onceNew, post, strict } from './endpoint'
import type {
  BoardQuery,
  BookingBoard,
  BookingDetail,
  BookingQuery,
  BookingRows,
  BookingSaveCmd,
  InWorkQuery,
  InWorkTechnician,
  TechOccupiedCmd,
} from './records/booking'
import type { Page } from './records/common'
import type { StoreGoods } from './records/item'
import type { Member } from './records/member'
import type { OrderDetail } from './records/order'
import type { VerifyConsume } from './records/verify'
import { port_9100 } from './Service'

interface StoreGoodsQuery {
  storeId: Id
  pageNo: number
  pageSize: number
  keyword: string
  /** Empty for all. */
  orderSource: string
  /** With `mySelfService` only what these customers hold. */
  customerIds?: Id[]
  mySelfService?: true
}

export const addTechOccupied = onceNew(post<TechOccupiedCmd>(port_9100, '/bookingDashboard/addTechOccupied'))
export const bookingCancel = get<Id>(port_9100, '/bookingDashboard/cancel?bookingId={bookingId}')
export const bookingDashChange = post<BookingSaveCmd>(port_9100, '/bookingDashboard/change', strict)
export const bookingDashboard = post<BoardQuery, BookingBoard | null>(port_9100, '/bookingDashboard/tech/view', strict)
export const bookings = get<BookingQuery, BookingRows | null>(port_9100, '/bookingDashboard/bookings', strict)
export const bookingsDetail = get<Id, BookingDetail | null>(port_9100, '/bookingDashboard/detail?bookingId={bookingId}')
export const createBoard = once(post<BookingSaveCmd>(port_9100, '/bookingDashboard/create', strict))
export const customerPage = get<[storeId: Id, filter: { keyword?: string }], Member[] | null>(
  port_9100,
  '/member/list/all?storeId={storeId}',
)
export const getVerifyOrderDetail = get<Id, VerifyConsume | null>(
  port_9100,
  '/verifyConsume/detail?verifyId={verifyId}',
)
export const inWorkTech = get<InWorkQuery, InWorkTechnician[] | null>(port_9100, '/bookingDashboard/inWorkTech')
export const order = get<Id, OrderDetail | null>(port_9100, '/order/{id}')
export const setNotArrivedBooking = endpoint<Id>(
  { method: 'POST', service: port_9100, path: '/bookingDashboard/setNotArrived/{bookingId}' },
  bookingId => ({ values: [bookingId], data: {} }),
)
export const storeGoods = get(port_9100, '/storeGoods/page')
export const storeGoodsPost = post<StoreGoodsQuery, Page<StoreGoods> | null>(port_9100, '/storeGoods/page')
export const timesJh = post(port_9100, '/bookingDashboard/tech/view')
