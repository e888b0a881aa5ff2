import type { Id } from '@/common/net/records/common'
import type { BillingLineItem } from '@/common/net/records/item'
import type { AssetEntry, BillingCustomer, SelectedAssets } from '@/common/net/records/member'
import type { ConvertOrderParams, ExchangedAssets, OfflineOrderCreateCmd } from '@/common/net/records/order'
import type { BillingCounselor, BillingSeller } from '@/common/net/records/staff'
import type { UploadItem } from '@/common/net/upload'
import { exact, type Money, sum, times, total, twoDecimals } from '@/common/utils/money'

/** A member gives up assets for a card (转卡). */
export interface ExchangeForm {
  billingType: '项目卡' | '私人项目卡'
  customer: BillingCustomer | ''
  selectAssets: SelectedAssets
  service: BillingLineItem[]
  cardName: string
  validity: Money
  privateImg: UploadItem[]
  /** What the new card is worth. */
  cheageCardPrice: Money
  isSupplementAmount: boolean
  supplementAmount: Money
  salesman: BillingSeller[]
  performance: BillingCounselor | ''
  /** The order source. */
  orderType: string
  credentials: UploadItem[]
  billingTime: string
  remark: string
  isIncludeRevenue: boolean
}

/** Works out the new card's price and what the member pays on top of the assets. */
export function updateSupplementAmount(form: ExchangeForm) {
  const { selectCardList: cards, selectPersonalCardList: personal, selectServiceList: services } = form.selectAssets
  form.supplementAmount = ''
  form.cheageCardPrice = 0
  if (!form.service.length || cards.length + personal.length + services.length === 0) return
  const assets = total([
    ...cards.map(card => times(card.price, card.itemCount)),
    ...personal.map(card => card.price),
    ...services.map(service => times(service.price, service.buyNum)),
  ])
  const isCard = form.billingType === '项目卡'
  const price = sum(form.service.map(line => (isCard ? line.salePrice : times(line.price, line.buyNum))))
  form.cheageCardPrice = price
  const difference = exact(price).minus(assets)
  form.supplementAmount = difference.lt(0) ? 0 : twoDecimals(difference)
}

const givenUp = ({ itemId, itemType, price, cardNo }: AssetEntry) => ({
  itemId,
  itemType,
  averageAmount: price,
  num: 1,
  cardNo,
})

const exchanged = (form: ExchangeForm): ConvertOrderParams => ({
  isSupplementAmount: form.isSupplementAmount,
  supplementAmount: form.isSupplementAmount ? form.supplementAmount : '',
  selectAssetList: [
    ...form.selectAssets.selectCardList.map(givenUp),
    ...form.selectAssets.selectPersonalCardList.map(givenUp),
    ...form.selectAssets.selectServiceList.map(asset => ({
      ...givenUp(asset),
      num: asset.buyNum ?? 1,
      cardNo: undefined,
    })),
  ],
})

/** The body that creates the exchange order. */
export function exchangeBody(form: ExchangeForm, storeId: Id, payMode: string): OfflineOrderCreateCmd {
  const counselor = form.performance ? form.performance.id : ''
  const revenueFlag = form.isIncludeRevenue ? 1 : 0
  const shared = {
    storeId,
    userId: form.customer ? form.customer.id : '',
    payMode,
    couponCode: '',
    sellers: form.salesman.map(({ id, amount }) => ({
      amount: amount === '' ? undefined : amount,
      saleId: id,
      type: 1,
    })),
    certificate: form.credentials.map(({ url }) => url),
    createTime: form.billingTime,
    remark: form.remark,
    convertOrderParams: exchanged(form),
  }
  const order = { counselor, revenueFlag, convertFlag: 1 } as const
  if (form.billingType === '项目卡')
    return {
      ...order,
      createType: 'card',
      treatmentCardOrderSaveCmd: {
        ...shared,
        counselor: '',
        orderSource: form.orderType,
        treatmentCardId: form.service[0]?.id,
      },
    }
  return {
    ...order,
    createType: 'personal_card',
    personalTreatmentCardOrderSaveCmd: {
      ...shared,
      cardCombo: '1',
      cardName: form.cardName,
      revenueFlag,
      effectiveDay: form.validity,
      salePrice: form.cheageCardPrice,
      counselor,
      treatmentCardServiceList: form.service.map(line => ({
        goodName: line.goodsName,
        goodsId: line.goodsId,
        itemCount: line.buyNum,
        sendCount: line.presentNum,
      })),
      url: form.privateImg[0]?.url ?? '',
    },
  }
}

/** How many assets an exchange order was made from, and what they cost. */
export function exchangedAssets({ serviceList, cardList, personalList }: ExchangedAssets = {}) {
  const cards = [...(cardList ?? []), ...(personalList ?? [])]
  return {
    count: (serviceList?.length ?? 0) + cards.length,
    price: sum([
      ...(serviceList ?? []).map(asset => asset.serviceGoods?.price),
      ...cards.map(asset => asset.cardDetail?.salePrice),
    ]),
  }
}
