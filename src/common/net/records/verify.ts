import type { Money } from '../../utils/money'
import type { Id } from './common'

/** What a store has served: items that a customer had bought, uses of a card, or a voucher. */
export interface VerifyConsume {
  id: Id
  /** The consumption's own number. */
  verifyCode?: string
  verifyType?: 'service' | 'card' | 'meituan'
  itemList?: VerifyItem[]
  techList?: { id: Id; techName: string; serviceFee?: Money }[]
  createTime?: string
  creatorName?: string
  /** The picture of the customer's signature. */
  autograph?: string
}

export interface VerifyItem {
  id: Id
  serviceName?: string
  servicePrice?: Money
  /** The card's number, or the voucher's. */
  verifyCode?: string
}

/** A consumption among those of its member. */
export interface MemberVerifyRecord {
  id: Id
  verifyCode?: string
  totalPrice?: Money
  itemList?:
    | { itemImage?: string; serviceName?: string; num?: number; itemType?: string; servicePrice?: Money }[]
    | null
}
