import { reactive, ref } from 'vue'
import type { BillingStore } from '@/business/order/billing/billingForm'
import { type ExchangeForm, exchangeBody, updateSupplementAmount } from '@/business/order/billing/exchange'
import { usePayModes } from '@/business/order/billing/usePayModes'
import { chosenPayMode, payModesFor } from '@/business/order/payModes'
import { getUserCompanyId } from '@/common/handler/userDataHandler'
import { createOrder } from '@/common/net/offlineOrderApi'
import { leave, send, useSubmit } from '@/components/forms/useSubmit'
import { toast } from '@/shell'
import { noAssets } from './components/assetKinds'
import { emptyExchange, faultOf } from './exchangeForm'

export type Exchange = ReturnType<typeof useExchange>

/** A member's assets that go for a card, and what follows from each change that the user makes. */
export function useExchange() {
  const form: ExchangeForm = reactive(emptyExchange())
  const store = ref<BillingStore>()
  const pay = usePayModes(form, ofCompany => payModesFor(ofCompany, form.customer, form.supplementAmount))
  void pay.load()

  function changed() {
    updateSupplementAmount(form)
    pay.rebuild()
  }

  function kindChosen(billingType: ExchangeForm['billingType']) {
    if (billingType === form.billingType) return
    Object.assign(form, { billingType, service: [], cardName: '', validity: '', privateImg: [] })
    changed()
  }

  function customerChosen(customer: ExchangeForm['customer']) {
    Object.assign(form, { customer, selectAssets: noAssets(), service: [] })
    changed()
    void pay.askBalance()
  }

  function storeChosen() {
    Object.assign(form, { salesman: [], performance: '' })
    customerChosen('')
  }

  const { submit } = useSubmit(
    async () => {
      const payMode = chosenPayMode(pay.payModes.value)
      const fault = faultOf(form, payMode, store.value)
      if (fault) return toast(fault)
      await send(createOrder, exchangeBody(form, store.value?.id ?? getUserCompanyId(), payMode))
      await leave('', { pause: 0 })
      // it stands on the page below
      setTimeout(() => toast('转卡成功！'), 1000)
    },
    { waiting: '加载中...' },
  )

  return { form, store, pay, changed, kindChosen, customerChosen, storeChosen, submit }
}
