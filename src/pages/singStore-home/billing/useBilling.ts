import { computed, reactive, ref, watch } from 'vue'
import { asNewGifts, giftsOf, lostGiftsOf, rewardOf } from '@/business/gift/gift'
import { type BillingStore, cardNameOf, emptyForm, emptyOrder, type Filled } from '@/business/order/billing/billingForm'
import { type BillingForm, type BillingKind, isMember } from '@/business/order/billing/form'
import {
  changePrice,
  changeReceived,
  giveRechargeCommission,
  heldOfWallet,
  seviceTotal,
  updateTotalSaleFee,
} from '@/business/order/billing/money'
import { usePayModes } from '@/business/order/billing/usePayModes'
import { getOrderPayModeOne } from '@/business/order/payModes'
import { readSwitch } from '@/business/store/switches'
import { getUserCompanyId, isCompanyAdmin } from '@/common/handler/userDataHandler'
import { getOneByCode } from '@/common/net/generalApi'
import { getOrderSourceList, rechargeCommission } from '@/common/net/offlineOrderApi'
import type { DictItem } from '@/common/net/records/common'
import type { GiftEntry } from '@/common/net/records/gift'
import type { ConsumptionLine } from '@/common/net/records/item'
import type { RechargeCommissionTier } from '@/common/net/records/order'
import { succeeded } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import { isOn } from '@/common/utils/same'
import { answerOf } from '@/components/loading/answerOf'
import { useRecord } from '@/components/loading/useRecord'
import { onShow, toast, useQuery, useQueryRecord } from '@/shell'
import { entryOf, formOf, orderDetails, type SavedOrder } from './editedOrder'

export type Billing = ReturnType<typeof useBilling>

/** The order on the page, and what follows from each change that the user makes to it. */
export function useBilling() {
  const { orderId } = useQuery()
  // a booking without a remark brings a null
  const brought = Object.entries(useQueryRecord<Partial<BillingForm>>('form') ?? {}).filter(
    ([, value]) => value !== null,
  )
  const form: BillingForm = reactive({
    ...emptyForm(),
    ...structuredClone(Object.fromEntries(brought)),
    ...(orderId && { type: 'edit', orderId }),
  })
  const store = ref<BillingStore>()
  const gifts = ref<GiftEntry[]>([])
  const sources = ref<DictItem[]>([])
  /** 计入门店营收 */
  const inRevenue = ref(true)
  /** Whether the lines and the sellers are unfolded. */
  const showService = ref(true)
  const showSalesman = ref(true)
  /** What a walk-in customer consumes, once that was asked. */
  const consumption = ref<ConsumptionLine[]>()
  /** The commission of the whole order. */
  const totalSaleFee = ref(0)

  /** Undefined as long as the company hasn't told. */
  const needsVoucher = ref<boolean>()
  onShow(async () => {
    const read = await readSwitch('isShowUploadVoucher', 'billing')
    if (read) needsVoucher.value = read.on
  })
  /** Prices can be changed line by line; undefined as long as the company hasn't told. */
  const changesPrices = ref<boolean>()
  const pay = usePayModes(
    form,
    ofCompany => getOrderPayModeOne(ofCompany, form, edited()?.detail.order),
    customerId => {
      const order = edited()
      return order && heldOfWallet(order.detail.order, customerId)
    },
  )
  const { payModes } = pay
  /** The received amount follows the prices of the lines and can't be typed. */
  const isLocked = computed(() => changesPrices.value === true && form.billingType !== '充值')
  const filled = (): Filled => ({
    form,
    payModes: payModes.value,
    needsVoucher: needsVoucher.value,
    store: store.value,
    edited: edited()?.detail.order,
  })

  function takeTotal() {
    form.received = seviceTotal(form)
  }
  // what can't be typed follows the lines, whatever changes them; an amount typed before goes with its commission
  watch(
    [isLocked, () => seviceTotal(form)],
    ([locked, total], [wasLocked]) => {
      if (!locked) return
      const wasTyped = !wasLocked && Number(form.received) !== Number(total)
      takeTotal()
      if (wasTyped) countCommission()
    },
    { flush: 'sync' },
  )

  function countCommission() {
    totalSaleFee.value = updateTotalSaleFee(form)
  }

  function afterLines() {
    // the technicians were asked about other lines
    consumption.value = undefined
    if (form.billingType === '私人项目卡') form.cardName = cardNameOf(form.service)
    pay.rebuild()
  }

  function linesChanged() {
    takeTotal()
    countCommission()
    afterLines()
  }

  function lineRemoved() {
    countCommission()
    afterLines()
  }

  /** Sellers who were chosen before keep their amounts until there are lines again. */
  function dropLines() {
    form.service = []
    totalSaleFee.value = 0
    takeTotal()
    afterLines()
  }

  function customerChosen() {
    dropLines()
    void pay.askBalance()
  }

  function storeChosen() {
    Object.assign(form, { customer: '', salesman: [], performance: '' })
    dropLines()
  }

  function clear() {
    Object.assign(form, emptyOrder(), { type: 'add' })
    for (const isOn of [inRevenue, showService, showSalesman]) isOn.value = true
    dropLines()
    pay.clear()
  }

  function kindChosen(kind: BillingKind) {
    if (kind === form.billingType) return
    if (form.type === 'edit') return toast('编辑时无法切换项目类型')
    form.billingType = kind
    if (kind !== '服务项目' && !isMember(form.customer)) form.customer = ''
    clear()
  }

  /** The next order is of the same customer in the same store, with the same gifts. */
  function nextOrder() {
    Object.assign(form, { bookingId: undefined, orderId: '' })
    giftsChosen(asNewGifts(gifts.value))
    clear()
    void pay.askBalance()
  }

  let tiers: RechargeCommissionTier[] | undefined
  async function shareRecharge(onlyMissing: boolean) {
    const before = new Map(form.salesman.map(({ id, amount }) => [id, amount]))
    if (!tiers) {
      const reply = await rechargeCommission()
      if (succeeded(reply)) tiers = listOf(reply.data)
    }
    if (!tiers || form.billingType !== '充值') return
    // a commission that was typed before the tiers came stays
    const salesman = form.salesman.filter(({ id, amount }) => amount === before.get(id))
    giveRechargeCommission({ recharge: form.recharge, salesman }, tiers, onlyMissing)
  }

  function sellersChosen() {
    if (form.billingType === '充值') void shareRecharge(true)
  }

  function receivedTyped() {
    totalSaleFee.value = changeReceived(form)
    // an order that is edited may be paid as before once it costs no more
    if (edited()) pay.renew()
  }

  function giftsChosen(chosen: GiftEntry[]) {
    gifts.value = chosen
    form.sendRewardList = chosen.map(rewardOf)
  }

  async function readPriceSwitch() {
    const reply = await getOneByCode({ code: 'isOpenAloneAdjustPrice' })
    if (succeeded(reply)) changesPrices.value = isOn(reply.data?.dataValue)
    return reply
  }

  const saved = orderId
    ? useRecord(
        async () => {
          const [order] = await Promise.all([orderDetails(orderId, getUserCompanyId()), answerOf(readPriceSwitch)])
          return order
        },
        { edited: true },
      )
    : undefined
  const edited = () => (form.type === 'edit' ? saved?.record.value : undefined)

  function edit(order: SavedOrder) {
    const before = formOf(order)
    Object.assign(form, before)
    // what was paid needn't be the total of the lines, and stays until they change
    form.received = before.received ?? 0
    if (isCompanyAdmin()) store.value = order.detail.store
    const { rewards, revenueFlag } = order.edit
    inRevenue.value = isOn(order.detail.order.revenueFlag ?? revenueFlag ?? 1)
    giftsChosen([...giftsOf(rewards), ...lostGiftsOf(rewards)])
    pay.rebuild()
    void pay.askBalance()
  }

  /** The catalogue tells more of a service than an order that is edited. */
  const linesToConsume = () => {
    const order = edited()
    return form.service.map(line => ({ ...(order && entryOf(line, order.edit)?.service), ...line }))
  }

  /** A new order sells its services at the prices that they are consumed with; what was received stays. */
  function consumptionKnown(lines: ConsumptionLine[]) {
    consumption.value = lines
    if (!edited())
      for (const [at, line] of form.service.entries()) changePrice('服务项目', line, lines[at]?.price ?? '')
  }

  async function loadSources() {
    const reply = await getOrderSourceList()
    const offered = listOf(reply.data)
    if (succeeded(reply) && offered.length) sources.value = offered
  }

  void pay.load()
  void loadSources()
  if (saved) watch(saved.record, order => order && edit(order))
  else {
    void answerOf(readPriceSwitch)
    linesChanged()
    void pay.askBalance()
  }

  return {
    form,
    store,
    gifts,
    sources,
    inRevenue,
    showService,
    showSalesman,
    consumption,
    totalSaleFee,
    needsVoucher,
    isLocked,
    payModes,
    pay,
    saved,
    filled,
    linesChanged,
    lineRemoved,
    customerChosen,
    storeChosen,
    kindChosen,
    nextOrder,
    countCommission,
    receivedTyped,
    rechargeTyped: () => shareRecharge(false),
    sellersChosen,
    giftsChosen,
    linesToConsume,
    consumptionKnown,
  }
}
