import { reactive, ref } from 'vue'
import { isMember } from '@/business/order/billing/form'
import { choosePayMode, chosenPayMode, companyPayModes } from '@/business/order/payModes'
import { loadsAnew } from '@/common/changes'
import { getMemberBalance, getOrderPayModeList } from '@/common/net/offlineOrderApi'
import type { Id } from '@/common/net/records/common'
import type { BillingCustomer } from '@/common/net/records/member'
import type { PayMode } from '@/common/net/records/order'
import { type ApiReply, succeeded } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import { type Money, sum } from '@/common/utils/money'
import { answerOf } from '@/components/loading/answerOf'

/** How many ways of its own the company had last. */
let usual = 6

/** How an order can be paid. `offered` adds to the company's own ways what the member's wallet offers. */
export function usePayModes(
  form: { customer: BillingCustomer | ''; payArrayType?: string },
  offered: (ofCompany: PayMode[]) => PayMode[],
  /** What the order that is edited took from a member's wallet: it is there again to pay for the same order. */
  taken: (customerId: Id) => Money | undefined = () => 0,
) {
  const ofCompany = ref<PayMode[]>([])
  const payModes = ref<PayMode[]>([])
  /** As many places as the company's ways will take, so that nothing moves when they come. */
  const coming = ref(usual)
  /** What no answer came to, or a refusal. */
  const missing = reactive(new Set<unknown>())

  async function ask<Given extends unknown[], Data>(
    endpoint: (...given: Given) => Promise<ApiReply<Data>>,
    ...given: Given
  ) {
    const reply = await answerOf(() => endpoint(...given))
    if (!succeeded(reply)) return void missing.add(endpoint)
    missing.delete(endpoint)
    return reply
  }

  /** The order has changed: what the wallet offered for the old amount isn't chosen any more. */
  function rebuild() {
    payModes.value = offered(ofCompany.value)
  }

  /** The amount or the balance is another one: what was chosen stays chosen as long as it is offered. */
  function renew() {
    const chosen = chosenPayMode(payModes.value)
    rebuild()
    if (chosen) choosePayMode(payModes.value, chosen)
  }

  async function load() {
    const reply = await ask(getOrderPayModeList)
    if (!reply) return
    coming.value = 0
    const modes = listOf(reply.data)
    if (!modes.length) return
    ofCompany.value = companyPayModes(modes)
    usual = ofCompany.value.length
    renew()
  }

  async function askBalance() {
    const customer = form.customer || undefined
    if (!customer?.id) return
    const reply = await ask(getMemberBalance, customer.id)
    if (!reply || form.customer !== customer) return
    if (isMember(customer)) {
      customer.customerName = reply.data?.nickname || customer.customerName
      customer.actualBalance = sum([reply.data?.actualBalance, taken(customer.id)])
    } else customer.customerName = '散客'
    renew()
  }

  // a save whose answer was lost may have been paid; nobody has to wait for that
  loadsAnew(() => void askBalance())

  function again() {
    missing.clear()
    void load()
    void askBalance()
  }

  function clear() {
    ofCompany.value = companyPayModes(ofCompany.value)
    rebuild()
    void load()
  }

  function restore(company: PayMode[], modes: PayMode[]) {
    ofCompany.value = company
    if (company.length) coming.value = 0
    payModes.value = modes
    renew()
  }

  const choose = (dictCode: string) => choosePayMode(payModes.value, dictCode, form)

  return { payModes, ofCompany, coming, missing, again, choose, rebuild, renew, load, askBalance, clear, restore }
}
