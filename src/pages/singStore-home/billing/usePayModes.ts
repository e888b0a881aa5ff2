import { ref } from 'vue'
import { type BillingForm, isMember } from '@/business/order/form'
import { choosePayMode, chosenPayMode, companyPayModes, getOrderPayModeOne } from '@/business/order/payModes'
import { getMemberBalance, getOrderPayModeList } from '@/common/net/offlineOrderApi'
import type { PayMode } from '@/common/net/records/order'
import { succeeded } from '@/common/net/Service'

/** How an order can be paid: the company's own ways, and what the member's wallet offers for the order total. */
export function usePayModes(form: BillingForm) {
  const ofCompany = ref<PayMode[]>([])
  const payModes = ref<PayMode[]>([])

  /** The order has changed: what the wallet offered for the old total isn't chosen any more. */
  function rebuild() {
    payModes.value = getOrderPayModeOne(ofCompany.value, form)
  }

  /** News from the server: what was chosen stays chosen as long as it is offered. */
  function renew() {
    const chosen = chosenPayMode(payModes.value)
    rebuild()
    if (chosen) choosePayMode(payModes.value, chosen)
  }

  async function load() {
    const reply = await getOrderPayModeList()
    if (!succeeded(reply) || !reply.data?.length) return
    ofCompany.value = companyPayModes(reply.data)
    renew()
  }

  async function askBalance() {
    const customer = form.customer || undefined
    if (!customer?.id) return
    const reply = await getMemberBalance(customer.id)
    if (!succeeded(reply) || form.customer !== customer) return
    if (isMember(customer)) {
      customer.customerName = reply.data?.nickname || customer.customerName
      customer.actualBalance = reply.data?.actualBalance ?? 0
    } else customer.customerName = '散客'
    renew()
  }

  function clear() {
    ofCompany.value = companyPayModes(ofCompany.value)
    rebuild()
    void load()
  }

  function restore(company: PayMode[], modes: PayMode[]) {
    ofCompany.value = company
    payModes.value = modes
    renew()
  }

  const choose = (dictCode: string) => choosePayMode(payModes.value, dictCode, form)

  return { payModes, ofCompany, choose, rebuild, load, askBalance, clear, restore }
}
