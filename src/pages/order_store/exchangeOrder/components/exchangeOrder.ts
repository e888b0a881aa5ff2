import { type Check, firstOf, isBelowFloor } from '@/business/order/forms/checks'
import type { Choice } from '@/common/handBack'
import type { Id } from '@/common/net/records/common'
import type { BillingLineItem } from '@/common/net/records/item'
import type { Member } from '@/common/net/records/member'
import type { ConvertOrderParams, OfflineOrderCreateCmd, PayMode } from '@/common/net/records/order'
import type { ExchangeSeller } from '@/common/net/records/staff'
import type { UploadItem } from '@/common/net/upload'
import { now } from '@/common/utils/day'
import { exact, type Money, rounded, sum, twoDecimals } from '@/common/utils/money'
import type { ExchangedAsset } from './assets'

/** A project card, or a service of the private card that is made up for the member. */
export interface ExchangeTarget extends BillingLineItem {
  id: Id
  price: Money
  /** Uses of a service that are bought. */
  count?: number
  /** Uses given on top. */
  sendCount?: number
}

export interface ExchangeOrder {
  type: 'card' | 'personal'
  step: 1 | 2
  store: { companyId: Id; companyName: string }
  customer: Choice<Member>
  /** In the order in which they were chosen, as are the targets. */
  replacedGoods: ExchangedAsset[]
  goodsInfo: ExchangeTarget[]
  revenueFlag: 0 | 1
  isSupplementAmount: boolean
  supplementAmount: Money
  payMode: string
  sellers: ExchangeSeller[]
  /** One at most. */
  counselor: ExchangeSeller[]
  createTime: string
  certificate: UploadItem[]
  remark: string
  cardName: string
  effectiveDay: Money
  url: UploadItem[]
}

/** What the company has settled. Until it is known, nothing is asked for. */
export interface ExchangeConfig {
  isShowUploadVoucher: Money
  /** The least that an order may bring, in tenths of its price. */
  customOrderMaxDiscounts: Money
}

/** Without a count it is there once. So is a service of which only given uses are wanted. */
export const worthOf = (items: { price: Money; count?: number }[]) =>
  sum(items.map(({ price, count }) => exact(price).times(count || 1)))

/** What the member pays on top of the assets. */
export const differenceOf = (order: Money, assets: Money) => Math.max(0, rounded(exact(order).minus(exact(assets))))

interface OfferedPayMode extends PayMode {
  disabled?: boolean
}

/** The company's own ways, and what the member's wallet offers once its balance is known. */
export function payModesFor(ofCompany: PayMode[], supplement: Money, balance?: Money): OfferedPayMode[] {
  if (balance === undefined) return ofCompany
  const rest = exact(supplement).minus(exact(balance))
  if (rest.lte(0)) return [...ofCompany, { dictCode: 'wallet', dictName: `余额( ¥${balance})` }]
  if (exact(balance).lte(0))
    return [...ofCompany, { dictCode: 'wallet', dictName: `余额不足( ¥${balance})`, disabled: true }]
  const both = (way: string) => `余额( ¥${rounded(balance)}) + ${way}( ¥${rounded(rest)})`
  return [
    ...ofCompany,
    { dictCode: 'wxAndWallet', dictName: both('微信') },
    { dictCode: 'aliAndWallet', dictName: both('支付宝') },
  ]
}

/** What the first step lacks. */
export const faultOfAssets = (form: ExchangeOrder) =>
  firstOf([
    () => !form.store.companyId && '请选择门店',
    () => !form.customer.id && '请选择会员',
    () => !form.replacedGoods.length && '请选择资产',
  ])

/** What keeps the order from being sent; the user is told one thing at a time. */
export function faultOf(form: ExchangeOrder, { isShowUploadVoucher, customOrderMaxDiscounts }: ExchangeConfig) {
  const order = worthOf(form.goodsInfo)
  const paid = sum([worthOf(form.replacedGoods), form.supplementAmount])
  const floor = twoDecimals(exact(order).times(exact(customOrderMaxDiscounts)).div(10))
  const ofOwnCard: Check[] = [
    () => !form.cardName && '请输入项目卡名称',
    () => exact(form.effectiveDay).lte(0) && '请输入有效期天数并大于0',
  ]
  return firstOf([
    () => !form.goodsInfo.length && '请选择兑换商品',
    ...(form.type === 'personal' ? ofOwnCard : []),
    () => form.isSupplementAmount && !form.payMode && '请选择收款方式',
    () => form.createTime > now() && '转卡时间不应超过当前时间！',
    () => !form.certificate.length && `${isShowUploadVoucher}` === '1' && form.payMode !== 'wallet' && '请上传支付凭证',
    () =>
      form.isSupplementAmount &&
      isBelowFloor(order, customOrderMaxDiscounts, paid) &&
      `已选资产价格 + 差额不应低于原价${customOrderMaxDiscounts}折 ${floor}元`,
  ])
}

const convertOrderParams = (form: ExchangeOrder): ConvertOrderParams => ({
  isSupplementAmount: form.isSupplementAmount ? 1 : 0,
  supplementAmount: form.isSupplementAmount ? form.supplementAmount || 0 : '',
  selectAssetList: form.replacedGoods.map(({ itemId, itemType, averageAmount, count: num, cardNo }) => ({
    itemId,
    itemType,
    averageAmount: averageAmount ?? '',
    num,
    cardNo,
  })),
})

/** Some listings join the item's id to others. */
const itemIdOf = (goodsId?: Id) => `${goodsId}`.split('-')[1] ?? goodsId

/** The body that creates the order. */
export function bodyOf(form: ExchangeOrder): OfflineOrderCreateCmd {
  const { revenueFlag } = form
  const counselor = form.counselor[0]?.id ?? ''
  const command = {
    storeId: form.store.companyId,
    userId: form.customer.id!,
    customPayPrice: '',
    payMode: form.isSupplementAmount ? form.payMode : '',
    certificate: form.certificate.map(({ url }) => url),
    remark: form.remark,
    counselor,
    revenueFlag,
    createTime: form.createTime,
    sellers: form.sellers.map(({ id: saleId, divide: amount }) => ({ saleId, amount, type: 1 })),
    convertOrderParams: convertOrderParams(form),
  } as const
  const order = { counselor, revenueFlag, convertFlag: 1 } as const
  if (form.type === 'card')
    return {
      ...order,
      createType: 'card',
      treatmentCardOrderSaveCmd: { ...command, treatmentCardId: form.goodsInfo[0]?.id ?? '' },
    }
  return {
    ...order,
    createType: 'personal_card',
    personalTreatmentCardOrderSaveCmd: {
      ...command,
      cardName: form.cardName,
      effectiveDay: form.effectiveDay,
      treatmentCardServiceList: form.goodsInfo.map(({ goodsName: goodName, goodsId, count, sendCount }) => ({
        goodName,
        goodsId: itemIdOf(goodsId),
        itemCount: count,
        sendCount,
      })),
      salePrice: worthOf(form.goodsInfo),
      url: form.url[0]?.url ?? '',
    },
  }
}
