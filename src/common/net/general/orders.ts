import { getUserCompanyCode } from '../../handler/userDataHandler'
import { endpoint, get, type Id, once, post, strict } from '../endpoint'
import type { BusinessExamine, ExamineQuery } from '../records/approval'
import type { DictItem, Page } from '../records/common'
import type { ExpenseCardOrderAddCmd } from '../records/expenseCard'
import type { CardOpeningQuery, CardOpeningRecord } from '../records/heldCard'
import type { Order, OrderCountSummary, OrderQuery, OrderSeller } from '../records/order'
import type { RankedStore } from '../records/ranking'
import type { SummaryPeriod } from '../records/summary'
import type { SignatureTarget, TuangouCmd, VoucherCheck, VoucherReply } from '../records/verify'
import { port_9100, port_third } from '../Service'

export const addExpenseCard = once(
  post<Omit<ExpenseCardOrderAddCmd, 'cardDetailId' | 'orderSource' | 'remark'>, Order[] | null>(
    port_9100,
    '/order/add/expenseCard',
  ),
)
export const businessExamineAgree = once(
  post<{ operationIdList: [Id] }>(port_9100, '/businessExamine/agree'),
  ({ operationIdList: [id] }) => `approval ${id}`,
)
export const businessExamineRefuse = once(
  post<{ operationIdList: [Id] }>(port_9100, '/businessExamine/refuse'),
  ({ operationIdList: [id] }) => `approval ${id}`,
)
export const cancleOrder = once(post<Id>(port_9100, '/app/order/v1/cancel/{id}'))
export const changeSaleRatio = post<[orderId: Id, sellers: OrderSeller[]]>(
  port_9100,
  '/order/changeSaleRatio/{orderId}',
)
export const createOrder = once(post(port_9100, '/order/offline/order/create', strict))
export const getExamineList = get<ExamineQuery, Page<BusinessExamine> | null>(port_9100, '/businessExamine/list')
export const getExamineRefundReason = get<Id, { changeReason?: string } | null>(
  port_9100,
  '/order/orderStatus/checkRefund/{id}',
)
export const getOperatorStoreSaleRank = get<{ dateType: SummaryPeriod }, RankedStore[] | null>(
  port_9100,
  '/app/order/store/saleRank',
)
export const getOrderCount = endpoint<[companyCode?: string], OrderCountSummary | null>(
  { method: 'GET', service: port_9100, path: '/order/count/{companyCode}' },
  companyCode => ({ values: [companyCode || getUserCompanyCode()] }),
)
export const getOrderPageSign = get<
  { pageNum: number; pageSize: number; memberId: Id },
  Page<Order & { serviceTime?: string }> | null
>(port_9100, '/app/order/page/sign/booking')
export const getOrderPayModeList = get(port_9100, '/order/findPayMode')
export const getOrderSource = get<void, DictItem[] | null>(port_9100, '/order/findOrderSource')
export const getOrderTechPage = get<OrderQuery, Page<Order> | null>(port_9100, '/order/techPage')
export const getOrderexpensecardgroup = get(port_9100, '/orderexpensecardgroup/page')
export const getSource = get<void, DictItem[] | null>(port_9100, '/order/orderSource', strict)
export const getStoreOrderCount = get<void>(port_9100, '/app/order/storeOrderCount')
export const getTreatmentCardOrder = get<CardOpeningQuery, Page<CardOpeningRecord> | null>(
  port_9100,
  '/order/card/record',
)
export const getUserOrderPageList = get<{ pageNum: number; pageSize: number; userId: Id }, Page<Order> | null>(
  port_9100,
  '/order/user/orderPageList',
  strict,
)
export const meituanDainpingTuangouReceiptPrepare = post<VoucherCheck, VoucherReply | null>(
  port_third,
  '/meituan/dainping/tuangouReceiptPrepare',
)
export const memberTreatmentCardChanage = once(
  post<{ cardNo: string; newCardId: Id; userId: Id }>(port_9100, '/order/addConverterCardOrder'),
)
export const orderScanToControl = post<{ orderCode: string; productKey: string; deviceCode: string }>(
  port_9100,
  '/order/qr/command',
)
export const orderSignBatch = once(
  post<{ autograph: string; autographTargetList: SignatureTarget[] }>(port_9100, '/app/order/sign/batch'),
)
export const orderTuangou = once(post<TuangouCmd>(port_9100, '/order/tuangou'))
export const toChangeBookingTime = get<{ orderId: Id; bookDate: string; bookTime: string }>(
  port_9100,
  '/app/order/book/setBookingTime',
)
export const verifyValidTuangouReceiptPrepare = post<VoucherCheck, VoucherReply | null>(
  port_third,
  '/meituan/dainping/tuangouReceiptPrepare',
)
