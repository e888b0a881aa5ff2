import { reactive, ref } from 'vue'
import { type ExchangeForm, exchangeBody, updateSupplementAmount } from '@/business/order/exchange'
import { choosePayMode, chosenPayMode, companyPayModes, payModesFor } from '@/business/order/payModes'
import { getUserCompanyId } from '@/common/handler/userDataHandler'
import { createOrder, getMemberBalance, getOrderPayModeList, getOrderSourceList } from '@/common/net/offlineOrderApi'
import type { DictItem } from '@/common/net/records/common'
import type { PayMode } from '@/common/net/records/order'
import type { GoodsStore } from '@/common/net/records/store'
import { succeeded } from '@/common/net/Service'
import { useSubmit } from '@/components/useSubmit'
import { hideLoading, showLoading, toast } from '@/shell/feedback'
import { goBack, topPage } from '@/shell/pages'
import { usePage } from '@/shell/usePage'
import { noAssets } from './components/assetKinds'
import { emptyExchange, faultOf } from './exchangeForm'

export type Exchange = ReturnType<typeof useExchange>

/** A member's assets that go for a card, and what follows from each change that the user makes. */
export function useExchange() {
  const page = usePage()
  const form: ExchangeForm = reactive(emptyExchange())
  const store = ref<Pick<GoodsStore, 'id' | 'name' | 'storeLogo'>>()
  const sources = ref<DictItem[]>([])
  const ofCompany = ref<PayMode[]>([])
  const payModes = ref<PayMode[]>([])

  /** What the wallet offered for another amount isn't chosen any more. */
  function offerPayModes() {
    payModes.value = payModesFor(ofCompany.value, form.customer, form.supplementAmount)
  }

  /** The same, but what was chosen stays so as long as it is offered. */
  function renewPayModes() {
    const chosen = chosenPayMode(payModes.value)
    offerPayModes()
    if (chosen) choosePayMode(payModes.value, chosen)
  }

  function changed() {
    updateSupplementAmount(form)
    offerPayModes()
  }

  function kindChosen(billingType: ExchangeForm['billingType']) {
    if (billingType === form.billingType) return
    Object.assign(form, { billingType, service: [], cardName: '', validity: '', privateImg: [] })
    changed()
  }

  async function customerChosen(customer: ExchangeForm['customer']) {
    Object.assign(form, { customer, selectAssets: noAssets(), service: [] })
    changed()
    const chosen = form.customer
    if (!chosen) return
    const reply = await getMemberBalance(chosen.id)
    if (!succeeded(reply) || form.customer !== chosen) return
    chosen.customerName = reply.data?.nickname || chosen.customerName
    chosen.actualBalance = reply.data?.actualBalance ?? 0
    renewPayModes()
  }

  function storeChosen() {
    Object.assign(form, { salesman: [], performance: '' })
    void customerChosen('')
  }

  async function loadPayModes() {
    const reply = await getOrderPayModeList()
    if (!succeeded(reply) || !reply.data?.length) return
    ofCompany.value = companyPayModes(reply.data)
    renewPayModes()
  }

  async function loadSources() {
    const reply = await getOrderSourceList()
    if (succeeded(reply) && reply.data?.length) sources.value = reply.data
  }

  void loadPayModes()
  void loadSources()

  /** The assets are gone. Where another page came over this one meanwhile, they must not be given a second time. */
  let isDone = false

  const { submit } = useSubmit(async () => {
    if (isDone) return goBack()
    // what is still being typed is tidied first
    if (document.activeElement instanceof HTMLInputElement) document.activeElement.blur()
    const fault = faultOf(form, payModes.value, store.value)
    if (fault) return toast(fault)
    showLoading('加载中...', true)
    await createOrder(exchangeBody(form, store.value?.id ?? getUserCompanyId(), chosenPayMode(payModes.value)))
    isDone = true
    hideLoading()
    if (topPage() === page) goBack()
    setTimeout(() => toast('转卡成功！'), 1000)
  })

  return {
    form,
    store,
    sources,
    payModes,
    pay: (dictCode: string) => choosePayMode(payModes.value, dictCode),
    changed,
    kindChosen,
    customerChosen,
    storeChosen,
    supplementTyped: renewPayModes,
    submit,
  }
}
