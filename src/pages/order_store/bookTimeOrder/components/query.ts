import type { Id } from '@/common/net/records/common'
import type { OrderQuery } from '@/common/net/records/order'
import { marked } from '@/components/lists/filters'

/** What the booking orders are narrowed by; empty where nothing is chosen. */
export const unmarkedOrders = {
  store: { companyId: '' as Id, companyName: '' },
  handleMethod: '' as Id,
  payMode: '',
  bookDate: '',
  serviceDate: '',
  techId: '' as Id,
  sellerId: '' as Id,
}
export type BookedMarks = typeof unmarkedOrders

const untouched = { serviceStatus: 'not_served', refundStatus: 'un_apply' } as const

/** By its place, with what tells the server which orders stand there. */
export const TypeList: { code: number; name: string; query: Partial<OrderQuery> }[] = [
  { name: '全部', query: {} },
  { name: '待审核', query: { ...untouched, examineStatus: '0', handleMethod: '1' } },
  { name: '待派单', query: { ...untouched, receivingStatus: '0', orderStatus: 'payed' as const, examineStatus: '1' } },
  { name: '已派单', query: { ...untouched, receivingStatus: '1', examineStatus: '1' } },
  { name: '服务中', query: { orderStatus: 'payed' as const, serviceStatus: 'in_service' } },
  {
    name: '待评价',
    query: { examineStatus: '1', techAppriseStatus: '0', orderStatus: 'finished' as const, serviceStatus: 'served' },
  },
  { name: '已退款', query: { refundStatus: 'finished' as const } },
].map((tab, code) => ({ code, ...tab }))

/** What is marked goes before what the tab says of the same. */
export const pageOrder = (tabIndex: number, { store, ...marks }: BookedMarks) => ({
  orderType: 'booking',
  ...TypeList[tabIndex]!.query,
  ...marked(marks),
  storeId: store.companyId ?? '',
})
