import { consumesWithOrder, judgeFn } from '@/business/order/billing/billingForm'
import { orderBody } from '@/business/order/billing/body'
import { billingKinds } from '@/business/order/billing/form'
import { kindsOnPage } from '@/business/order/billing/kindsOnPage'
import { chosenPayMode } from '@/business/order/payModes'
import { getUserCompanyId } from '@/common/handler/userDataHandler'
import { createOrder, editOrder } from '@/common/net/offlineOrderApi'
import { examineAgree } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { ConsumptionLine } from '@/common/net/records/item'
import { $day } from '@/common/utils/day'
import { leave, send, useSubmit } from '@/components/forms/useSubmit'
import { toast, usePage, useQuery, write } from '@/shell'
import type { Billing } from './useBilling'
import type { useBillingDraft } from './useBillingDraft'

const LIST = 'pages/singStore-home/billing/list'
const VERIFY = 'pages/singStore-verify/add-verify'

/** What is done with the order once it is saved. */
export type Then = 'next' | 'consume' | 'leave'

/** Sends the order, and goes where the button says. */
export function useSending(
  billing: Billing,
  draft: ReturnType<typeof useBillingDraft>,
  consuming: { open(): void; close(): void },
) {
  const { form, consumption, filled } = billing
  const isHandedOver = useQuery().typeContent === '转单'
  const page = usePage()

  const { submit: sureBtn } = useSubmit(
    async (then: Then) => {
      const fault = judgeFn(filled())
      if (fault) return toast(fault)
      if (consumesWithOrder(form) && !consumption.value) return consuming.open()

      const isEdit = form.type === 'edit'
      const body = orderBody(form, {
        storeId: billing.store.value?.id ?? getUserCompanyId(),
        payMode: chosenPayMode(billing.payModes.value),
        inRevenue: billing.inRevenue.value,
        needsVoucher: billing.needsVoucher.value,
        approve: then === 'consume',
        consumption: consumption.value,
      })
      const { data } = await send(isEdit ? editOrder : createOrder, body)
      consuming.close()
      write('billingFirst', 1)
      const done = { text: isEdit ? '编辑成功' : '开单成功', duration: 1000, mask: true }
      if (then === 'next') {
        toast(done)
        billing.nextOrder()
        page.view?.scrollTo(0, 0)
        return draft.settle()
      }
      if (then === 'leave') {
        const { listType: type } = billingKinds[form.billingType]
        return leave(done, { pause: 1100, to: isHandedOver ? undefined : LIST, query: { type } })
      }
      const id = isEdit ? form.orderId : (data as { id: Id } | null)?.id
      // the order stands whatever becomes of its approval: the next page tells why there is none
      const approval = id ? send(examineAgree, id) : undefined
      approval?.catch(() => {})
      await leave(done, { pause: 1100, to: VERIFY, query: { handleType: 'add', form: handOff() } })
      await approval
    },
    { waiting: '加载中~' },
  )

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
