import type { Id } from './common'
import type { Order } from './order'

/** A service that a member's card still holds. */
export interface CardService {
  /** The service item's own. */
  id: Id
  goodsName: string
  mainUrl?: string
  /** Uses left that were bought, and those that were given. */
  itemCount?: number
  sendCount?: number
}

/** With who is to serve it, if that is known. */
export interface BookedCardService extends CardService {
  techId: Id
  techName: string
}

/** Books several services of a member's card for one time. */
export interface ExpenseCardOrderAddCmd {
  customerName: string
  customerPhone: string
  userId: Id
  treatmentCardNo: string
  cardDetailId: Id
  imgUrl: string
  cardName: string
  bookingOrderList: { goodsId: Id; techId: Id }[]
  bookDate: string
  bookTime: string
  orderSource: Id
  remark: string
}

/** The booking orders that were made from a card in one go. */
export interface ExpenseCardGroup {
  id: Id
  groupCode: string
  imgUrl?: string
  cardName?: string
  customerName?: string
  /** 0 online, 1 entered by staff. */
  handleMethod?: Id
  orderList?: Order[] | null
}
