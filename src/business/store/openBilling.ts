import { dataOf } from '@/business/entrance/dataOf'
import type { BillingKind } from '@/business/order/billing/form'
import { getUserCompanyId } from '@/common/handler/userDataHandler'
import { getStoreDetail } from '@/common/net/generalApi'
import type { BillingCustomer } from '@/common/net/records/member'
import { useSubmit } from '@/components/forms/useSubmit'
import { openPage } from '@/shell'

/** What the billing page starts with. */
export type BillingStart = { customer: BillingCustomer } | { billingType: BillingKind }

/**
 * The way into billing: a store that lacks its region, address or licence is asked for them first, by the page's
 * `perfectStore`.
 *
 *     const perfectStorePop = useTemplateRef('perfectStorePop')
 *     const openBilling = useOpenBilling(() => perfectStorePop.value)
 */
export function useOpenBilling(perfectStore: () => { open(form?: BillingStart): void } | null | undefined) {
  const { submit } = useSubmit(async (form?: BillingStart) => {
    const store = await dataOf(getStoreDetail(getUserCompanyId()))
    if (store?.province && store.address && store.businessLicense)
      await openPage('pages/singStore-home/billing/billing', { form })
    else perfectStore()?.open(form)
  })
  return submit
}
