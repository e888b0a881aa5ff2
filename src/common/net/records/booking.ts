import type { Money } from '../../utils/money'
import type { Id } from './common'
import type { VerifyConsume } from './verify'

/**
 * A time that a store keeps free for a customer, or that a technician is busy. Lists, boards and details tell different
 * parts of it; all date-times are "YYYY-MM-DD HH:mm:ss".
 */
export interface Booking {
  id: Id
  /** See `src/business/booking/states.ts`. */
  status: string
  storeId?: Id
  storeName?: string
  storeLogo?: string
  /** Empty for a walk-in, and where a technician is busy. */
  customerId?: Id | null
  customerName?: string
  customerPhone?: string
  customerAvatar?: string
  /** Empty while nobody is assigned. */
  techId?: Id | null
  techName?: string
  techAvatar?: string
  /** The technician's `UserType`. */
  techType?: string
  goodsId?: Id | null
  goodsName?: string
  goodsImage?: string
  goodsPrice?: Money
  goodsType?: string
  serviceGoodsList?: { id: Id; mainUrl?: string; goodsName?: string }[] | null
  /** Start and end, in lists and on boards. */
  bookingDateTime?: string
  bookingOverTime?: string
  /** "YYYY-MM-DD", and the start as "HH:mm" or "HH:mm:ss": a technician's bookings and the booking management. */
  bookingDate?: string
  bookingTime?: string
  remark?: string
  /** The order source's `dictCode` and its text. */
  source?: string
  sourceName?: string
  /** Empty until it was billed. */
  orderId?: Id | null
  /** Empty until it was charged off. */
  verifyId?: Id | null
  supportStaffNo?: string
  supportStaffName?: string
  /** On a board the "HH:mm" at which its box starts, elsewhere the label of its period. */
  timeZone?: string
  /** On a board, the "HH:mm" of all zones that it covers. */
  span?: string[]
}

export interface BookingDetail extends Booking {
  bookingBeginTime?: string
  bookingEndTime?: string
  bookingCreateTime?: string
  itemImage?: string
  itemPrice?: Money
  /** The store's own price goes before `itemPrice`. */
  storeItemPrice?: Money
  itemType?: string
  creatorName?: string
  creatorAvatar?: string
  /** All orders and consumptions that came of it. */
  orderItemList?: BookedOrder[] | null
  verifyList?: BookedVerify[] | null
  /** The same once more, flat: the order, while there is one. */
  orderCode?: string
  itemList?: BookedOrderItem[] | null
  payPrice?: Money
  /** As a text to show. */
  payMode?: string
  saleList?: BookedSeller[] | null
  saleFee?: Money
  /** And the consumption. */
  verify?: BookedConsumption | null
}

export interface BookedOrderItem {
  itemImage?: string
  itemName?: string
  itemType?: string[] | null
  itemPrice?: Money
  itemNum?: number
}

export interface BookedSeller {
  saleName?: string
  /** A fraction of 1. */
  percent?: number
  amount?: Money
}

export interface BookedOrder {
  orderId: Id
  orderCode?: string
  itemList?: BookedOrderItem[] | null
  totalPrice?: Money
  presentPrice?: Money
  payPrice?: Money
  saleList?: BookedSeller[] | null
  /** As a text to show. */
  payMode?: string
  createTime?: string
}

export interface BookedVerify extends Pick<VerifyConsume, 'id' | 'verifyCode' | 'createTime' | 'creatorName'> {
  /** "service", "card" or another. */
  verifyType?: string
  /** The picture of the customer's signature. */
  autograph?: string
  techList?: { techName: string; serviceFee?: Money }[] | null
  itemList?:
    | {
        itemImage?: string
        serviceName?: string
        itemType?: string
        onceServicePrice?: Money
        servicePrice?: Money
        num?: number
        verifyType?: string
      }[]
    | null
}

export interface BookedConsumption extends Pick<VerifyConsume, 'verifyCode' | 'createTime' | 'creatorName'> {
  /** "service", "card" or another. */
  verifyType?: string
  creatorPhone?: string
  autograph?: string
  storeName?: string
  serviceFee?: Money
  /** `rate` in percent. */
  techList?: { techName: string; verifyTechType?: number | string; rate?: number; serviceFee?: Money }[] | null
  itemList?:
    | {
        itemImage?: string
        serviceName?: string
        cardName?: string
        /** The card's number, or the voucher's. */
        verifyCode?: string
        verifyTechName?: string
        serviceFee?: Money
      }[]
    | null
}

/** Pages by `pad…` keys, `current` and `size` come as `pageValues`; without them all come as `values`. */
export interface BookingQuery {
  storeId: Id
  sortDesc?: 'booking_date_time'
  /** Empty for all. */
  padStatus?: Id
  padKeyWord?: string
  current?: number
  size?: number
  timeType?: Id
  bookingDate?: string
  bookingTime?: string
  keyWord?: string
  status?: string
  customerId?: Id
  techId?: Id
  source?: string
}

export interface BookingRows {
  pageValues?: { records: Booking[]; total?: number } | null
  values?: Booking[] | null
}

export interface BoardQuery {
  /** "YYYY-MM-DD" */
  bookingDate: string
  storeId: Id
  statusList: Id[]
  /** `scheduleStaff` of the technicians to show; without it all. */
  techIds?: Id[]
  /** Customer name or phone. */
  keyWord?: string
  /** Minutes of a zone, 30 or 60. */
  timeType: Id
}

export interface BookingBoard {
  /** How many bookings are in each state. */
  statusMap?: Record<string, number> | null
  zones?: BookingZone[] | null
  techs?: BoardTechnician[] | null
}

export interface BookingZone {
  /** "HH:mm"; a day that runs to midnight ends with "24:00". */
  time: string
  /** Free places of the whole store. */
  seat: number
}

export interface BoardTechnician {
  /** Empty for the column of bookings without a technician. */
  techId: Id
  techName?: string
  techAvatar?: string
  /** Free places by zone time. */
  workings?: Record<string, number> | null
  /** Bookings of one union stand side by side. */
  unions?: { bookings: Booking[] }[] | null
}

/** A technician whose column can be shown or hidden. */
export interface BoardTechOption {
  scheduleStaff: Id
  techName?: string
  isSelect?: boolean
}

/** A part of the day whose rows can be shown or hidden. */
export interface TimeRange {
  name: string
  /** "HH:mm", both included. */
  start: string
  end: string
  isSelect: boolean
}

export interface BookingPeriod {
  /** The start: "HH:mm". */
  timeName: string
  /** The label. */
  timeZone: string
}

export interface BookingTimeSlot extends BookingPeriod {
  /** Free seats, and the bookings there are. */
  timeValue: number
  timeAllCount: number
  schedulingList?: { techName: string; seat: number }[] | null
}

/** A day that is open for bookings. */
export interface BookingDay {
  weekName: string
  /** As shown. */
  bookingDate: string
  /** "YYYY-MM-DD" */
  appBookingDate: string
}

export interface InWorkQuery {
  storeId: Id
  bookDate: string
  bookTime: string
  /** Either is understood. */
  keyWord?: string
  keyword?: string
}

/** A technician on duty at a booking time. */
export interface InWorkTechnician {
  id: Id
  name: string
  avatar?: string
  /** 0 free to book, 3 not there. */
  status?: Id
  statusName?: string
  /** Free seats at that time. */
  seat?: number
}

interface BookingCmd {
  /** Only of a booking that is changed. */
  id?: Id
  /** "YYYY-MM-DD" */
  bookDate: string
  /** "HH:mm" */
  bookTime: string
  /** "YYYY-MM-DD HH:mm" */
  bookOverTime?: string
  /** Of a new booking. */
  customerIds?: Id[]
  customerCount?: number
  /** Of a changed one. */
  customerId?: Id
  remark: string
  techId?: Id
  storeId: Id
  source?: string
}

/** As the store's form sends it. */
export interface BookingSaveCmd extends BookingCmd {
  /** The start: "YYYY-MM-DD HH:mm". */
  bookingTime: string
  bookOverTime: string
  customerCount: number
  /** Joined by commas. */
  itemIds: string
  $source?: string
}

/** As the panel's form and the form of the booking times send it. */
export interface BookingOneItemCmd extends BookingCmd {
  goodsId: Id
  supportStaffNo?: string
}

/** A technician is busy. */
export interface TechOccupiedCmd {
  id?: Id
  bookDate: string
  /** "HH:mm:ss" */
  bookTime: string
  /** Start and end as they were picked: "YYYY-MM-DD HH:mm", seconds allowed. */
  bookingTime: string
  bookOverTime: string
  techId: Id
  remark: string
  storeId: Id
}

/** Whether a time still has room. */
export interface BookingVerifyQuery {
  bookDate: string
  bookTime: string
  goodsId: Id
  storeId: Id
  techId: Id
}

export interface BookingTransformOrderCmd {
  bookingId: Id
  bookDate: string
  bookTime: string
  /** Addresses of pictures. */
  certificate: string[]
  goodsId: Id
  orderType: 'booking'
  techId?: Id
  /** The member. */
  userId: Id
  payMode: string
  remark: string
  treatmentCardNo?: string
  sellers: []
  orderSource: string
}

export interface SupportBookingQuery {
  /** Empty for all. */
  status: string
  current: number
  keyWord: string
  storeId?: Id
  bookingDate?: string
}

/** How many bookings a store has. */
export interface BookStatistics {
  todayTotal?: number
  totalCount?: number
}
