import type { Id } from '@/common/net/records/common'
import type { SendReward } from '@/common/net/records/gift'
import type { BillingLineItem } from '@/common/net/records/item'
import type { BillingCustomer } from '@/common/net/records/member'
import type { OfflineOrderCreateCmd, Order } from '@/common/net/records/order'
import type { BillingCounselor, BillingSeller } from '@/common/net/records/staff'
import type { UploadItem } from '@/common/net/upload'
import type { Money } from '@/common/utils/money'
import { isOn } from '@/common/utils/same'

export type BillingKind = '服务项目' | '项目卡' | '私人项目卡' | '套装' | '商品' | '充值'

interface KindOfOrder {
  createType: OfflineOrderCreateCmd['createType']
  /** The tab of the order list that shows such orders. */
  listType: 'service' | 'card' | 'goods' | 'recharge'
  /** Where a line keeps the price that 改价 edits; goods keep it in their `spec`. */
  priceField?: 'price' | 'salePrice' | 'spec'
}

/** In the order in which the billing page offers them. */
export const billingKinds: Record<BillingKind, KindOfOrder> = {
  服务项目: { createType: 'service', listType: 'service', priceField: 'price' },
  项目卡: { createType: 'card', listType: 'card', priceField: 'salePrice' },
  私人项目卡: { createType: 'personal_card', listType: 'card', priceField: 'price' },
  套装: { createType: 'suit', listType: 'service', priceField: 'salePrice' },
  商品: { createType: 'goods', listType: 'goods', priceField: 'spec' },
  充值: { createType: 'recharge', listType: 'recharge' },
}

/** None of an order that is made elsewhere, such as one for a booking. */
export function kindOf({ orderType, suitFlag, isPersonal }: Pick<Order, 'orderType' | 'suitFlag' | 'isPersonal'>) {
  if (orderType === 'service' && isOn(suitFlag)) return '套装'
  if (orderType === 'card' && isOn(isPersonal)) return '私人项目卡'
  return (Object.keys(billingKinds) as BillingKind[]).find(kind => billingKinds[kind].createType === orderType)
}

/** What the billing page is filled in with. */
export interface BillingForm {
  type: '' | 'add' | 'edit'
  orderId: Id
  bookingId?: Id
  customer: BillingCustomer | ''
  billingTime: string
  billingType: BillingKind
  service: BillingLineItem[]
  recharge: Money
  present: Money
  /** The price of a private project card. */
  received: Money
  /** The pay mode of the order that is edited, until another one is chosen. */
  payArrayType: string
  salesman: BillingSeller[]
  performance: BillingCounselor | ''
  /** The order source. */
  orderType: string
  cardName: string
  /** In days. */
  validity: Money
  privateImg: UploadItem[]
  credentials: UploadItem[]
  remark: string
  sendRewardList: SendReward[]
}

/** Neither a walk-in customer nor nobody. */
export const isMember = (customer: BillingCustomer | '') =>
  customer !== '' && Boolean(customer.id) && !isOn(customer.freeFlag)
