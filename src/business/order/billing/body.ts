import type { Id } from '@/common/net/records/common'
import type { BillingLineItem, ConsumptionLine } from '@/common/net/records/item'
import type { ConsumeWithOrder, OfflineOrderCreateCmd } from '@/common/net/records/order'
import { type BillingForm, billingKinds, isMember } from './form'
import { editablePrice } from './money'

/** What the page knows beside the form when it sends the order. */
export interface Billing {
  storeId: Id
  payMode: string
  /** 计入门店营收 */
  inRevenue: boolean
  /**
   * The company asks for vouchers. If it doesn't, only orders of services keep those that were uploaded; as long as it
   * hasn't told, all do.
   */
  needsVoucher?: boolean
  /** A new order is approved at once. */
  approve?: boolean
  /** What a walk-in customer consumes. */
  consumption?: ConsumptionLine[]
}

/** The body that creates the order of the form, or changes the one that is edited. */
export function orderBody(form: BillingForm, billing: Billing): OfflineOrderCreateCmd {
  const isEdit = form.type === 'edit'
  const kind = form.billingType
  const isWalkIn = !isMember(form.customer)
  return {
    bookingId: form.bookingId || undefined,
    createType: billingKinds[kind].createType,
    isExamineAgree: isEdit ? undefined : Boolean(billing.approve),
    orderId: isEdit ? form.orderId : '',
    counselor: form.performance ? form.performance.id : '',
    isFreeMan: isWalkIn ? '1' : '',
    rollbackFlag: 1,
    revenueFlag: billing.inRevenue ? 1 : 0,
    sendRewardList: form.sendRewardList,
    verifyConsumeOperationParam: isWalkIn && kind === '服务项目' ? consumptionOf(form, billing) : null,
    ...commands[kind](form, billing, isEdit),
  }
}

const consumptionOf = ({ bookingId }: BillingForm, { storeId, consumption = [] }: Billing): ConsumeWithOrder => ({
  isAverageMode: '0',
  bookingId: bookingId || undefined,
  isFreeMan: 1,
  customerId: '',
  storeId,
  techIdList: [],
  verifyType: 'service',
  serviceList: consumption.map(line => ({
    serviceId: line.goodsId,
    computeType: line.charge ? '0' : '1',
    servicePrice: line.price,
    num: line.buyNum,
    changePrice: line.price,
    techList: line.techListData.map(({ id, amount }) => ({ techId: id, serviceFee: amount || 0 })),
    verifyCode: null,
  })),
})

/** What the commands of all kinds have in common. */
const shared = (form: BillingForm, { storeId, payMode, inRevenue, needsVoucher }: Billing) => ({
  storeId,
  revenueFlag: inRevenue ? (1 as const) : (0 as const),
  certificate: needsVoucher === false && form.billingType !== '服务项目' ? [] : form.credentials.map(({ url }) => url),
  sellers: form.salesman.map(({ id, amount }) => ({ amount: amount ?? '', saleId: id, type: 1 })),
  remark: form.remark,
  createTime: form.billingTime,
  payMode,
})

const customerId = ({ customer }: BillingForm) => (customer && isMember(customer) ? customer.id : '')
const ofCustomer = (form: BillingForm, billing: Billing) => ({ ...shared(form, billing), userId: customerId(form) })

const chosenServices = (card: BillingLineItem) =>
  (card.treatmentCardServices ?? [])
    .filter(service => service.isSelect)
    .map(({ id, itemCount, goodsPrice }) => ({
      cardServiceId: id,
      cardServiceNum: itemCount,
      cardServicePrice: goodsPrice,
    }))

type Command = (form: BillingForm, billing: Billing, isEdit: boolean) => Partial<OfflineOrderCreateCmd>

const commands: Record<BillingForm['billingType'], Command> = {
  服务项目: (form, billing) => ({
    serviceOrderSaveCmd: {
      ...ofCustomer(form, billing),
      isFreeMan: isMember(form.customer) ? '' : '1',
      techIdList: [],
      serviceList: form.service.map(line => ({
        num: line.buyNum,
        serviceId: line.goodsId,
        changePrice: editablePrice('服务项目', line),
        storeId: billing.storeId,
      })),
      customPayPrice: form.received,
    },
  }),

  项目卡: (form, billing) => ({
    treatmentCardOrderSaveCmd: {
      ...ofCustomer(form, billing),
      orderSource: form.orderType,
      customPayPrice: form.received,
      cards: form.service.map(card => ({
        cardId: card.id,
        changePrice: editablePrice('项目卡', card),
        storeId: billing.storeId,
        num: card.buyNum ?? 1,
        cardServiceList: card.type === 'course' ? chosenServices(card) : undefined,
      })),
    },
  }),

  套装: (form, billing) => ({
    createOrderBySuitParams: {
      ...shared(form, billing),
      customerId: customerId(form),
      customPayPrice: form.received,
      orderSource: form.orderType,
      paramsList: form.service.flatMap(suit =>
        (suit.suitRuleList ?? []).map(rule => ({
          goodsId: rule.suitId,
          goodsType: 'suit' as const,
          storeId: billing.storeId,
          goodsCount: suit.buyNum ?? 1,
          changePrice: editablePrice('套装', suit),
          suitSelectList: rule.suitRuleItemList
            .filter(item => item.checked)
            .map(({ itemId, ruleId }) => ({ goodsId: itemId, suitRuleId: ruleId })),
        })),
      ),
    },
  }),

  私人项目卡: (form, billing, isEdit) => ({
    personalTreatmentCardOrderSaveCmd: {
      ...ofCustomer(form, billing),
      cardCombo: '1',
      cardName: form.cardName,
      effectiveDay: form.validity,
      salePrice: form.received,
      customPayPrice: form.received,
      treatmentCardServiceList: form.service.map(line => ({
        goodName: line.goodsName,
        goodsId: line.goodsId,
        itemCount: line.buyNum,
        sendCount: line.presentNum,
        changePrice: editablePrice('私人项目卡', line),
      })),
      url: form.privateImg[0]?.url ?? '',
      originCustomerId: isEdit ? customerId(form) : undefined,
    },
  }),

  商品: (form, billing, isEdit) => ({
    goodsOrderSaveCmd: {
      ...ofCustomer(form, billing),
      orderType: 'goods',
      customPayPrice: form.received,
      orderSource: form.orderType,
      goodsList: form.service.map(line => ({
        goodsId: line.goodsId,
        goodsNum: line.buyNum,
        goodsSpecId: line.spec ? line.spec.data.id : undefined,
        changePrice: editablePrice('商品', line),
      })),
      ...(isEdit && { originCustomerId: customerId(form), walletPayAmount: 0 }),
    },
  }),

  充值: (form, billing) => ({
    topOrderSaveCmd: {
      ...ofCustomer(form, billing),
      orderType: 'recharge',
      orderSource: form.orderType,
      payPrice: form.recharge,
      sendPrice: form.present,
      topAmount: form.recharge,
    },
  }),
}
