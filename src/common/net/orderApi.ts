import { getUserCompanyCode } from '../handler/userDataHandler'
import type { Money } from '../utils/money'
import { confirmedBy, endpoint, get, type Id, once, onceNew, post, put, strict } from './endpoint'
import type { Booking, BookingTransformOrderCmd, SupportBookingQuery } from './records/booking'
import type { Consumables, GoodsBody, ServiceItemType, Suit, SuitListQuery } from './records/catalogue'
import type { CheckInfo, CheckRecord } from './records/check'
import type { DictItem, ListPage, Page } from './records/common'
import type { CatalogueChoice } from './records/customer'
import type { CardService, ExpenseCardGroup, ExpenseCardOrderAddCmd } from './records/expenseCard'
import type {
  BillingLineItem,
  Goods,
  GoodsSpecCategory,
  GoodsSpecPrice,
  StoreGoods,
  TreatmentCard,
  TreatmentCardDetail,
} from './records/item'
import type {
  AppriseCmd,
  AppriseTagLink,
  BillingCustomer,
  CustomerAsset,
  CustomerWallet,
  Member,
} from './records/member'
import type {
  BookingOrderAddCmd,
  GoodsOrderAddCmd,
  OlderBookingOrderAddCmd,
  Order,
  OrderChargeOffCmd,
  OrderDetail,
  OrderQuery,
  PersonalCardOrderAddCmd,
  RefundApplication,
  ServiceOrderAddCmd,
  ServiceStepOrder,
  SuitOrderAddCmd,
  TopOrderAddCmd,
  TreatmentCardOrderAddCmd,
} from './records/order'
import type { CompanyUser, StaffQuery } from './records/staff'
import type { ConsumptionCmd, CustomerService, VerifyConsume, VerifyRecordQuery } from './records/verify'
import { port_8100, port_9100, port_9400 } from './Service'

interface StoreQuery {
  storeId?: Id
  pageNo: number
  pageSize: number
  keyword?: string
}

interface StoreGoodsQuery extends StoreQuery {
  orderSource?: string
  /** 2 on sale, 0 off it. */
  status?: 0 | 2
}

/** For an order: those on sale. */
interface SuitChoiceQuery {
  storeId: Id
  pageNo: number
  pageSize: number
  status: 4
  keyWord: string
}

interface CardQuery {
  storeId: Id
  pageNum: number
  pageSize: number
  keyword: string
  source: 1
}

interface GoodsQuery {
  pageNo: number
  pageSize: number
  keyword: string
  isSale?: 1
  categoryId?: Id
  storeId?: Id
  customerId?: Id
}

interface ItemQuery {
  storeId: Id
  /** Empty for a walk-in customer. */
  customerId: Id
  keyword: string
  pageSize: number
}

interface ServiceQuery extends ItemQuery {
  pageNo: number
  orderSource?: string
  /** 2: on sale. */
  status?: 2
}

interface CardSaleQuery extends ItemQuery {
  current: number
  isSale: 1 | '1'
  isPeriodType?: true
  type?: 'common'
}

interface CustomerQuery {
  storeId: Id
  current: number
  size: number
  /** A name or a phone number. */
  keyWord: string
}

interface SuitQuery {
  current: number
  size: number
  keyWord?: string
  suitIds?: Id[]
  storeId: Id
  customerId: Id
}

export const addAppriseRecord = once(
  confirmedBy(post<AppriseCmd>(port_9100, '/appriseRecord'), ({ ok }) => ok === true),
)
export const addProjectCardOrder = once(post<TreatmentCardOrderAddCmd>(port_9100, '/order/addTreatmentCardOrder'))
export const addRechargeOrder = once(post<TopOrderAddCmd>(port_9100, '/order/addTopOrder'))
export const addServerOrder = once(post<BookingOrderAddCmd>(port_9100, '/order/techAdd'))
export const addServerOrderStore = once(post<BookingOrderAddCmd | OlderBookingOrderAddCmd>(port_9100, '/order/add'))
export const addServiceOrder = once(post<ServiceOrderAddCmd>(port_9100, '/order/addServiceOrder'))
export const addSlaeGoodsOrder = once(post<GoodsOrderAddCmd>(port_9100, '/order/addGoodsOrder'))
export const addSuitBorder = once(post<SuitOrderAddCmd>(port_9100, '/order/addOrderBySuit'))
export const agreeOrderRefund = once(get<Id>(port_9100, '/order/agree/{id}'), id => `refund ${id}`)
export const agreeSuitUpper = once(post<Id>(port_9400, '/suit/examineApproved/{id}'), id => `examine suit ${id}`)
export const bookingDashboardCustomerBookingList = get<
  { customerId: Id; source: 'meituan'; sourceStatus: 3 },
  Booking[] | null
>(port_9100, '/bookingDashboard/customer/bookingList')
export const bookingDashboardSetArrived = endpoint<Id>(
  { method: 'POST', service: port_9100, path: '/bookingDashboard/setArrived/{bookingId}' },
  bookingId => ({ values: [bookingId], data: {} }),
)
export const bookingDashboardSetNotArrived = endpoint<Id>(
  { method: 'POST', service: port_9100, path: '/bookingDashboard/setNotArrived/{bookingId}' },
  bookingId => ({ values: [bookingId], data: {} }),
)
export const bookingTransformOrder = once(
  post<BookingTransformOrderCmd>(port_9100, '/bookingDashboard/bookingTransformOrder'),
)
export const cancelOrder = once(
  post<Pick<RefundApplication, 'orderId' | 'customerRemark'>>(port_9100, '/order/applyRefund', strict),
)
export const cerateConsumeOrder = once(post<ExpenseCardOrderAddCmd>(port_9100, '/order/add/expenseCard'))
export const ceratePersonalCardOrder = once(
  post<PersonalCardOrderAddCmd>(port_9100, '/order/addIsPersonalTreatmentCardOrder'),
)
export const changeOrderService = once(get<Id>(port_9100, '/order/changeService/{id}'))
export const deleteOrder = get<Id>(port_9100, '/order/orderDelete/{id}', strict)
export const editSuitPrice = post<{ adjustPrice: Money; price: Money; storeId: Id; suitId: Id }>(
  port_9100,
  '/suit/store/changePrice',
)
export const examineAgree = once(get<Id>(port_9100, '/order/examineAgree/{id}'), id => `examine ${id}`)
export const examineRefuse = once(
  post<{ orderId: Id; refuseReason: string }>(port_9100, '/order/examineRefuse', strict),
  ({ orderId }) => `examine ${orderId}`,
)
export const examineStatusOrderCount = get<{ examineStatus: 0; saleId?: Id }, number>(
  port_9100,
  '/order/examineStatusOrderCount',
)
export const finishOrder = once(post<{ orderCode: string; autograph: string }>(port_9100, '/order/toFinish'))
export const getAllTechnician = get<{ companyId?: Id }, CompanyUser[] | null>(
  port_9100,
  '/technicianInfo/allTechnician',
)
export const getAllTypePage = get<OrderQuery, Page<Order>>(port_9100, '/order/AllTypePage')
export const getAppriseTagList = get<{ appriseCode: string }, AppriseTagLink[] | null>(port_9100, '/appriseTagLink')
export const getCheckRecord = get<{ checkType: string; pageNum: number; keyword: string }, Page<CheckRecord> | null>(
  port_9100,
  '/checkRecord/page',
)
export const getCheckRecordDetail = get<Id, CheckInfo | null>(port_9100, '/checkRecord/detail/{checkId}')
export const getConsumables = get<void, Consumables[] | null>(port_9100, '/consumables')
export const getCustomerAssets = get<{ storeId: Id; customerId: Id }, CustomerAsset | null>(
  port_9100,
  '/member/getCustomerAsset',
)
export const getCustomerOrderCommissionListPage = get(port_9100, '/bill/tech/orderCommission/pageList')
export const getCustomerPage = get<CustomerQuery, Page<BillingCustomer>>(port_9100, '/member/order/customerPage')
export const getCustomerServiceList = get<void>(port_9100, '/bookingDashboard/getSupportStaffNo')
export const getCustomerServiceListPage = post<SupportBookingQuery, Page<Booking> | null>(
  port_9100,
  '/bookingDashboard/getSupportStaffBookingList',
)
export const getGoodsCategoryList = endpoint<void, { id: Id; name: string }[] | null>(
  { method: 'POST', service: port_9100, path: '/goodsCategory/findAllList' },
  () => ({ data: { companyId: getUserCompanyCode().split(',')[1] } }),
)
export const getGoodsDetail = post<Id, Goods & { goodsSpecPrices: GoodsSpecPrice[] }>(port_9100, '/goods/detail/{id}')
export const getGoodsList = post<GoodsQuery, ListPage<Goods>>(port_9100, '/goods/operator/findPageBean')
export const getGoodsSpecGroupList = post<Id, { goodsSpecPrices?: GoodsSpecPrice[] } | null>(
  port_9100,
  '/goods/detail/{id}',
)
export const getGoodsSpecList = post<{ goodsId: Id }, GoodsSpecCategory[] | null>(port_9100, '/goodsSpec/findList')
export const getMemberList = get<StoreQuery, Page<Member>>(port_9100, '/member/list')
export const getMemberListNew = get<{ storeId: Id }, Member[] | null>(port_9100, '/member/list/all')
export const getMemberTreatmentCardService = get<Id, CardService[] | null>(
  port_9100,
  '/treatmentCarMemberGoodsService/findMemberGoodsService/{cardNo}',
)
export const getOperatorPageList = post<StaffQuery, ListPage<CompanyUser>>(port_8100, '/company/user/operatorList')
export const getOrderDetail = get<Id, OrderDetail>(port_9100, '/order/{id}')
export const getOrderIsVerify = get<Id, Pick<VerifyConsume, 'itemList'>[] | null>(
  port_9100,
  '/order/verifyOrderDelete/{id}',
)
export const getOrderList = get<OrderQuery, Page<Order>>(port_9100, '/order/page')
export const getOrderVerifyConsume = get<{ orderId: Id; cardNo: string; itemType: string }, VerifyConsume[] | null>(
  port_9100,
  '/verifyConsume/orderVerifyConsume/list',
)
export const getOrdereSource = get<void, DictItem[] | null>(port_8100, '/system/dict/findDict/member_origin')
export const getOrderexpensecardgroup = get<
  { current: number; size: number; keyword?: string },
  Page<ExpenseCardGroup> | null
>(port_9100, '/orderexpensecardgroup/page')
export const getOrderexpensecardgroupView = get<Id, Order[] | null>(port_9100, '/orderexpensecardgroup/order/{id}')
export const getProjecCardList = get(port_9400, '/treatmentCard/list')
export const getProjecCardOperatorOrStoreList = get<CardQuery, Page<TreatmentCard>>(
  port_9400,
  '/treatmentCard/operatorOrStore/list',
)
export const getProjectCardList = get<{ memberId: Id; goodsId: Id; storeId?: Id }, TreatmentCardDetail[]>(
  port_9100,
  '/member/treatmentCard',
)
export const getProjectCardPage = post<CardSaleQuery, Page<BillingLineItem>>(port_9100, '/treatmentCard/page')
export const getSellersList = endpoint<Id, ListPage<CompanyUser>>(
  { method: 'POST', service: port_8100, path: '/company/user/operatorList' },
  companyId => ({
    data: { isMentorAndTechnician: true, pageNum: 1, pageSize: 999999, companyId, status: 'valid' },
  }),
)
export const getServicePage = get<ServiceQuery, Page<BillingLineItem>>(port_9100, '/storeGoods/page')
export const getServiceType = get<{ pageSize: number }, Page<ServiceItemType> | null>(
  port_9100,
  '/serviceItemType/list',
)
export const getStoreAllGoods = get<StoreGoodsQuery, Page<StoreGoods>>(port_9100, '/storeGoods/usable/page')
export const getSuitDetail = post<{ suitId: Id; storeId?: Id }, Suit | null>(port_9100, '/suit/suitDetail')
export const getSuitPage = get<SuitQuery | SuitListQuery | SuitChoiceQuery | CatalogueChoice, Page<Suit>>(
  port_9100,
  '/suit/pageSuit',
)
export const getTechOrderList = get<OrderQuery, Page<Order>>(port_9100, '/order/techPage')
export const getVerifyOrderDelete = get<Id, Pick<VerifyConsume, 'itemList'>[] | null>(
  port_9100,
  '/order/verifyOrderDelete/{id}',
)
export const getWalletNumber = get<Id, CustomerWallet | null>(port_8100, '/customer/wallet/detailById/{id}')
export const goodsSave = onceNew(post<GoodsBody>(port_9100, '/goods/save'))
export const orderApplyRefund = once(post<RefundApplication>(port_9100, '/order/applyRefund', strict))
export const orderChargeOff = once(post<OrderChargeOffCmd>(port_9100, '/order/chargeOff'))
export const orderDispatch = once(
  get<[orderId: Id, technicianId: Id]>(port_9100, '/order/dispatch/{orderId}/{technicianId}'),
)
export const orderExamineAgree = once(get<Id>(port_9100, '/order/examineAgree/{id}', strict), id => `examine ${id}`)
export const orderExamineRefuse = once(
  post<{ orderId: Id; refuseReason: string; refundReason?: string }>(port_9100, '/order/examineRefuse'),
  ({ orderId }) => `examine ${orderId}`,
)
export const receivingOrder = once(get<Id>(port_9100, '/order/receiving/{id}'), id => `receive ${id}`)
export const refundExamineAgree = once(get<Id>(port_9100, '/order/agree/{id}'), id => `refund ${id}`)
export const refundExamineRefuse = once(
  post<{ orderId: Id; refundReason: string; refundStatus: 'applying' }>(port_9100, '/order/refund'),
  ({ orderId }) => `refund ${orderId}`,
)
export const refuseOrder = once(
  post<{ orderId: Id; refuseReason: string }>(port_9100, '/order/refuse'),
  ({ orderId }) => `receive ${orderId}`,
)
export const refuseOrderRefund = once(
  post<{ orderId: Id; refundReason: string }>(port_9100, '/order/refund'),
  ({ orderId }) => `refund ${orderId}`,
)
export const refuseSuitUpper = once(post<Id>(port_9400, '/suit/examineRefuse/{id}'), id => `examine suit ${id}`)
export const suitChangeIsNewCustomer = post<{ id: Id; isNewCustomer: '0' | '1'; newCustomerPrice?: Money }>(
  port_9400,
  '/suit/changeIsNewCustomer',
)
export const suitChangeShow = post<{ id: Id; isMiniAppShow: '0' | '1' }>(port_9400, '/suit/changeIsMiniAppShow')
export const suitDel = post<Id>(port_9400, '/suit/removeSuit/{id}')
export const suitLower = post<Id>(port_9400, '/suit/withdraw/{id}')
export const suitUpper = post<Id>(port_9400, '/suit/shelves/{id}')
export const techOrderBookingVerify = get(port_9100, '/techOrder/bookingVerify')
export const updateConsumables = put<Pick<ServiceStepOrder, 'id' | 'consList'>>(port_9100, '/serviceStepOrder')
export const updateOrderStatus = once(get<string>(port_9100, '/store/area/order/{orderCode}'))
export const verifyConsumeAutograph = once(post<{ id: Id; autograph: string }>(port_9100, '/verifyConsume/autograph'))
export const verifyConsumeCards = get<{ storeId: Id; customerId: Id }, CustomerService[] | null>(
  port_9100,
  '/verifyConsume/cards',
)
export const verifyConsumeDetail = get<{ verifyId: Id }, VerifyConsume | null>(port_9100, '/verifyConsume/detail')
export const verifyConsumeList = post<VerifyRecordQuery, Page<VerifyConsume> | null>(port_9100, '/verifyConsume/list')
export const verifyConsumeOperation = once(post<ConsumptionCmd>(port_9100, '/verifyConsume/operation'))
export const verifyConsumeOrderVerify = get(port_9100, '/verifyConsume/order/verify')
export const verifyConsumeOrderVerify2 = once(
  post<{ orderId: Id; techIdList: Id[] }>(port_9100, '/verifyConsume/order/verify/v2'),
)
export const verifyConsumeRollbackAgree = once(
  get<{ verifyId: Id }>(port_9100, '/verifyConsume/rollback/agree'),
  ({ verifyId }) => `rollback ${verifyId}`,
)
export const verifyConsumeRollbackApply = get<{ verifyId: Id }>(port_9100, '/verifyConsume/rollback/apply')
export const verifyConsumeRollbackRefuse = once(
  get<{ verifyId: Id }>(port_9100, '/verifyConsume/rollback/refuse'),
  ({ verifyId }) => `rollback ${verifyId}`,
)
export const verifyConsumeServices = get<{ storeId: Id; customerId: Id }, CustomerService[] | null>(
  port_9100,
  '/verifyConsume/services',
)
