import type { BillingStore } from '@/business/order/billing/billingForm'
import type { ExchangeForm } from '@/business/order/billing/exchange'
import { isCompanyAdmin } from '@/common/handler/userDataHandler'
import { now } from '@/common/utils/day'
import type { Money } from '@/common/utils/money'
import { noAssets } from './components/assetKinds'

export const emptyExchange = (): ExchangeForm => ({
  billingType: '项目卡',
  customer: '',
  selectAssets: noAssets(),
  service: [],
  cardName: '',
  validity: '',
  privateImg: [],
  cheageCardPrice: 0,
  isSupplementAmount: true,
  supplementAmount: '',
  salesman: [],
  performance: '',
  orderType: '',
  credentials: [],
  billingTime: now(),
  remark: '',
  isIncludeRevenue: true,
})

const isEmpty = (amount: Money) => `${amount}` === ''

/** What keeps the exchange from being sent; the user is told one thing at a time, from top to bottom. */
export function faultOf(form: ExchangeForm, payMode: string, store?: BillingStore) {
  const isOwnCard = form.billingType === '私人项目卡'
  const faults: [isThere: boolean, text: string][] = [
    [isCompanyAdmin() && !store, '请选择门店'],
    [!(form.customer || undefined)?.customerName, '请选择客户'],
    [!Object.values(form.selectAssets).flat().length, '请选择要兑换的资产'],
    [!form.service.length, isOwnCard ? '请选择服务项目' : '请选择要转成的项目卡'],
    [isOwnCard && !form.cardName, '请填写项目卡名称'],
    [isOwnCard && isEmpty(form.validity), '请填写有效期天数'],
    [form.isSupplementAmount && isEmpty(form.supplementAmount), '请输入补充差价'],
    [form.isSupplementAmount && !payMode, '请选择收款方式'],
    [!form.billingTime, '请选择兑换时间'],
  ]
  return faults.find(([isThere]) => isThere)?.[1]
}
