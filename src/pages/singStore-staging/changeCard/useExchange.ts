import { reactive, ref } from 'vue'
import type { BillingStore } from '@/business/order/billing/billingForm'
import { usePayModes } from '@/business/order/billing/usePayModes'
import { type ExchangeForm, exchangeBody, updateSupplementAmount } from '@/business/order/exchange'
import { chosenPayMode, payModesFor } from '@/business/order/payModes'
import { getUserCompanyId } from '@/common/handler/userDataHandler'
import { createOrder } from '@/common/net/offlineOrderApi'
import { NO_NETWORK, succeeded } from '@/common/net/Service'
import { type SentOnce, sendOnce } from '@/components/forms/sendOnce'
import { leaveAndSay, useSubmit } from '@/components/forms/useSubmit'
import { toast } from '@/shell/feedback'
import { goBack } from '@/shell/pages'
import { noAssets } from './components/assetKinds'
import { emptyExchange, faultOf } from './exchangeForm'

const AGAIN = '上次提交没有收到回应，可能已经转卡，确定再次提交吗？'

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

  /** The assets are gone. Where another page came over this one meanwhile, they must not be given a second time. */
  let isDone = false
  const sent: SentOnce = {}

  async function send() {
    if (isDone) return goBack()
    const payMode = chosenPayMode(pay.payModes.value)
    const fault = faultOf(form, payMode, store.value)
    if (fault) return toast(fault)
    const body = exchangeBody(form, store.value?.id ?? getUserCompanyId(), payMode)
    const reply = await sendOnce(sent, AGAIN, () => createOrder(body))
    if (!reply) return
    if (!succeeded(reply)) return toast(NO_NETWORK)
    isDone = true
    leaveAndSay('转卡成功！')
  }
  const { submit } = useSubmit(send, { waiting: '加载中...', masks: true })

  return { form, store, pay, changed, kindChosen, customerChosen, storeChosen, submit }
}
