import { type BillingForm, type BillingKind, isMember } from '@/business/order/billing/form'
import { chosenPayMode, exceedsBalance } from '@/business/order/payModes'
import { isCompanyAdmin } from '@/common/handler/userDataHandler'
import type { BillingLineItem } from '@/common/net/records/item'
import type { Order, PayMode } from '@/common/net/records/order'
import type { GoodsStore } from '@/common/net/records/store'
import { now } from '@/common/utils/day'
import { type Money, total } from '@/common/utils/money'
import { kindsOnPage } from './kindsOnPage'
import { faultOf } from './soldLines'

/** What one order alone is filled in with. */
export const emptyOrder = () => ({
  billingTime: now(),
  service: [],
  recharge: '',
  present: '',
  received: 0,
  payArrayType: '',
  salesman: [],
  performance: '' as const,
  orderType: '',
  cardName: '',
  validity: '',
  privateImg: [],
  credentials: [],
  remark: '',
})

export const emptyForm = (): BillingForm => ({
  type: '',
  orderId: '',
  customer: '',
  billingType: '服务项目',
  sendRewardList: [],
  ...emptyOrder(),
})

/** What a private project card is called as long as nobody names it otherwise. */
export function cardNameOf(lines: BillingLineItem[]) {
  const count = total(lines.map(line => line.buyNum)).toNumber()
  if (!count) return ''
  return lines.length === 1 ? `${lines[0]!.goodsName}${count}次卡` : `组合${count}次卡（含${lines.length}种服务）`
}

export type BillingStore = Pick<GoodsStore, 'id' | 'name' | 'storeLogo'>

/** The form with what counts beside it. */
export interface Filled {
  form: BillingForm
  payModes: PayMode[]
  /** Undefined as long as the company hasn't told. */
  needsVoucher?: boolean
  /** Chosen by company administrators; everybody else bills for their own. */
  store?: BillingStore
  /** The order that is edited, as it was saved. */
  edited?: Order
}

const isEmpty = (amount: Money) => `${amount}` === ''
const asksReceived: BillingKind[] = ['服务项目', '商品', '项目卡']

/** What keeps the order from being sent; the user is told one thing at a time, from top to bottom. */
export function judgeFn({ form, payModes, needsVoucher, store, edited }: Filled) {
  const kind = form.billingType
  const isOwnCard = kind === '私人项目卡'
  const fault = form.service.map(faultOf).find(Boolean) ?? ''
  const faults: [isThere: boolean, text: string][] = [
    [isCompanyAdmin() && !store, '请选择门店'],
    [!(form.customer || undefined)?.customerName, '请选择客户'],
    [isOwnCard && !form.cardName, '请填写项目卡名称'],
    [kind === '充值' && isEmpty(form.recharge), '请填写充值金额'],
    [kind !== '充值' && !form.service.length, `请选择${kind}`],
    [Boolean(fault), fault],
    [isOwnCard && isEmpty(form.received), '请填写销售单价'],
    [asksReceived.includes(kind) && isEmpty(form.received), '请填写实收金额'],
    [isOwnCard && isEmpty(form.validity), '请填写有效期天数'],
    [!chosenPayMode(payModes), '请选择收款方式'],
    [Boolean(needsVoucher) && !form.credentials.length, '请选择上传凭证'],
    [exceedsBalance(payModes, form, edited), '余额不足，请选择其他支付方式'],
  ]
  return faults.find(([isThere]) => isThere)?.[1]
}

/** Only decides how the button looks. */
export const isComplete = ({ form, payModes, needsVoucher }: Filled) =>
  [
    form.customer,
    chosenPayMode(payModes),
    !needsVoucher || form.credentials.length,
    !form.service.some(faultOf),
    ...kindsOnPage[form.billingType].needs(form),
  ].every(Boolean)

/** What would be lost with the form. */
export const contentOf = ({ form, payModes, needsVoucher, store }: Filled) =>
  [
    form.customer && (form.customer.id || form.customer.customerName),
    form.billingType !== '服务项目' && form.billingType,
    form.service.length && form.service,
    form.recharge,
    form.present,
    Number(form.received),
    chosenPayMode(payModes),
    form.salesman.length && form.salesman,
    form.performance,
    form.orderType,
    form.cardName,
    form.validity,
    form.privateImg.length && form.privateImg,
    needsVoucher && form.credentials.length && form.credentials,
    form.remark,
    store?.id,
  ].filter(Boolean)

/** A walk-in customer consumes services with the order that buys them. */
export const consumesWithOrder = ({ billingType, customer }: BillingForm) =>
  billingType === '服务项目' && customer !== '' && !isMember(customer)
