import { endpoint, get, type Id, post, strict } from './endpoint'
import { port_9100 } from './Service'

export const addTechOccupied = post(port_9100, '/bookingDashboard/addTechOccupied')
export const bookingCancel = get<Id>(port_9100, '/bookingDashboard/cancel?bookingId={bookingId}')
export const bookingDashChange = post(port_9100, '/bookingDashboard/change', strict)
export const bookingDashboard = post(port_9100, '/bookingDashboard/tech/view', strict)
export const bookings = get(port_9100, '/bookingDashboard/bookings', strict)
export const bookingsDetail = get<Id>(port_9100, '/bookingDashboard/detail?bookingId={bookingId}')
export const createBoard = post(port_9100, '/bookingDashboard/create', strict)
export const customerPage = get<[storeId: Id, filter: { keyword?: string }]>(
  port_9100,
  '/member/list/all?storeId={storeId}',
)
export const getVerifyOrderDetail = get<Id>(port_9100, '/verifyConsume/detail?verifyId={verifyId}')
export const inWorkTech = get(port_9100, '/bookingDashboard/inWorkTech')
export const order = get<Id>(port_9100, '/order/{id}')
export const setNotArrivedBooking = endpoint<Id>(
  { method: 'POST', service: port_9100, path: '/bookingDashboard/setNotArrived/{bookingId}' },
  bookingId => ({ values: [bookingId], data: {} }),
)
export const storeGoods = get(port_9100, '/storeGoods/page')
export const storeGoodsPost = post(port_9100, '/storeGoods/page')
export const timesJh = post(port_9100, '/bookingDashboard/tech/view')
