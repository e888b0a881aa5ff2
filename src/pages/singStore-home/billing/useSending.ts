import { consumesWithOrder, judgeFn } from '@/business/order/billing/billingForm'
import { kindsOnPage } from '@/business/order/billing/kindsOnPage'
import { orderBody } from '@/business/order/body'
import { billingKinds } from '@/business/order/form'
import { chosenPayMode } from '@/business/order/payModes'
import { getUserCompanyId } from '@/common/handler/userDataHandler'
import { createOrder, editOrder } from '@/common/net/offlineOrderApi'
import { examineAgree } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { ConsumptionLine } from '@/common/net/records/item'
import { NO_NETWORK, succeeded } from '@/common/net/Service'
import { $day } from '@/common/utils/day'
import { sendOnce } from '@/components/forms/sendOnce'
import { useSubmit } from '@/components/forms/useSubmit'
import { toast } from '@/shell/feedback'
import { goBack, pageAt, replacePage, topPage } from '@/shell/pages'
import { write } from '@/shell/store'
import { usePage, useQuery } from '@/shell/usePage'
import { pause } from '@/shell/work'
import type { Billing } from './useBilling'
import type { useBillingDraft } from './useBillingDraft'

const AGAIN = '上次提交没有收到回应，订单可能已经创建，确定再次提交吗？'
const LIST = 'pages/singStore-home/billing/list'

/** What is done with the order once it is saved. */
export type Then = 'next' | 'consume' | 'leave'

/** Sends the order, once a tap, and goes where the button says. */
export function useSending(billing: Billing, draft: ReturnType<typeof useBillingDraft>, askConsumption: () => void) {
  const { form, consumption, filled } = billing
  const isHandedOver = useQuery().typeContent === '转单'
  const page = usePage()
  /** The order is saved and the page about to close: it must not be sent again, whatever becomes of other requests. */
  let isDone = false

  async function send(then: Then) {
    if (isDone) return
    const fault = judgeFn(filled())
    if (fault) return toast(fault)
    if (consumesWithOrder(form) && !consumption.value) return askConsumption()

    const isEdit = form.type === 'edit'
    const body = orderBody(form, {
      storeId: billing.store.value?.id ?? getUserCompanyId(),
      payMode: chosenPayMode(billing.payModes.value),
      inRevenue: billing.inRevenue.value,
      needsVoucher: billing.needsVoucher.value,
      approve: then === 'consume',
      consumption: consumption.value,
    })
    const reply = await (isEdit ? editOrder(body) : sendOnce(billing.sent, AGAIN, () => createOrder(body)))
    if (!isEdit && !reply) return
    // an answer without a word in it is no success
    if (!succeeded(reply)) return toast(NO_NETWORK)

    write('billingFirst', 1)
    toast({ text: isEdit ? '编辑成功' : '开单成功', duration: 1000, mask: true })
    if (then === 'next') {
      billing.nextOrder()
      page.view?.scrollTo(0, 0)
      return draft.settle()
    }
    isDone = true
    draft.disarm()
    const orderId = isEdit ? form.orderId : (reply?.data as { id: Id } | null)?.id
    if (then === 'consume' && orderId) void examineAgree(orderId)
    await pause(1100)
    // whoever couldn't wait has gone back already
    if (topPage() !== page) return
    if (then === 'consume')
      await replacePage('pages/singStore-verify/add-verify', { handleType: 'add', form: handOff() })
    else if (isHandedOver || pageAt(1)?.route === LIST) goBack()
    else await replacePage(LIST, { type: billingKinds[form.billingType].listType })
  }
  const { submit: sureBtn } = useSubmit(send, { waiting: '加载中~', masks: true })

  /** What the verification page starts with. */
  function handOff() {
    const { customer, billingTime, billingType, bookingId } = form
    const { id, customerName, customerPhone, customerAvatar } = customer || {}
    return {
      verifyType: kindsOnPage[billingType].consumedAs,
      customer: id ? { id, customerName, customerPhone, customerAvatar } : undefined,
      verifyTime: $day(billingTime).isAfter($day(), 'second') ? billingTime : undefined,
      bookingId: bookingId || undefined,
    }
  }

  /** The technicians are known: the order goes out with them. */
  function consumed(lines: ConsumptionLine[]) {
    billing.consumptionKnown(lines)
    return sureBtn('leave')
  }

  return { sureBtn, consumed }
}
