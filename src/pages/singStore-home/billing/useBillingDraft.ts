import { type BillingStore, contentOf } from '@/business/order/billing/billingForm'
import type { BillingForm } from '@/business/order/billing/form'
import type { DictItem } from '@/common/net/records/common'
import type { ConsumptionLine } from '@/common/net/records/item'
import type { PayMode } from '@/common/net/records/order'
import { useDraft } from '@/components/forms/useDraft'
import type { Billing } from './useBilling'

/** Under the names that a draft has always been kept with. Gifts aren't part of it. */
interface Kept {
  form: Omit<BillingForm, 'type' | 'sendRewardList' | 'bookingId'>
  payArray: PayMode[]
  payArrayNum: PayMode[]
  originList: DictItem[]
  checkImgShow: boolean
  showService: boolean
  showSalesman: boolean
  totalSaleFee: number
  walkPopData?: ConsumptionLine[]
  storeData?: BillingStore
}

/** Keeps a new order that is left unsent, where the user wants that. One that comes from a booking isn't kept. */
export function useBillingDraft(billing: Billing) {
  const { form, pay, payModes, sources, inRevenue, showService, showSalesman, totalSaleFee, consumption, store } =
    billing
  const content = () => JSON.stringify(contentOf(billing.filled()))
  let settled = '[]'

  const draft = useDraft<Kept>({
    key: 'billingData',
    filled: () => form.type !== 'edit' && !form.bookingId && content() !== settled,
    form: () => {
      const { type, sendRewardList, bookingId, ...kept } = form
      return {
        form: kept,
        payArray: payModes.value,
        payArrayNum: pay.ofCompany.value,
        originList: sources.value,
        checkImgShow: inRevenue.value,
        showService: showService.value,
        showSalesman: showSalesman.value,
        totalSaleFee: totalSaleFee.value,
        walkPopData: consumption.value,
        storeData: store.value,
      }
    },
    entered: () => [
      contentOf({ ...billing.filled(), needsVoucher: true }),
      form.billingTime,
      form.sendRewardList,
      inRevenue.value,
      consumption.value,
    ],
  })

  const kept = form.type !== 'edit' && !form.bookingId && draft.take()
  if (kept) {
    Object.assign(form, kept.form)
    sources.value = kept.originList
    inRevenue.value = kept.checkImgShow
    showService.value = kept.showService
    showSalesman.value = kept.showSalesman
    totalSaleFee.value = kept.totalSaleFee
    consumption.value = kept.walkPopData
    store.value = kept.storeData
    pay.restore(kept.payArrayNum, kept.payArray)
    void pay.askBalance()
  }

  return {
    /** An order was sent: what stays on the page for the next one is no reason to ask. */
    settle() {
      settled = content()
    },
  }
}
