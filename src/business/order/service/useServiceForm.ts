import { computed, watch } from 'vue'
import { useNamedMember } from '@/business/member/useNamedMember'
import { useOrderForm } from '@/business/order/forms/useOrderForm'
import { getUserCompanyId } from '@/common/handler/userDataHandler'
import { getOrderSource } from '@/common/net/generalApi'
import { getMemberListNew } from '@/common/net/orderApi'
import type { Booking } from '@/common/net/records/booking'
import { byDictCode, including } from '@/components/forms/options'
import { useRecord } from '@/components/loading/useRecord'
import { useQuery, useQueryRecord } from '@/shell'

/** The form of an order of services or of a suit: for one store, whose members are found by name, or for a booking. */
export function useServiceForm(settings: Pick<Parameters<typeof useOrderForm>[0], 'floorOn' | 'keepsPayMode'>) {
  const { storeId = '' } = useQuery()
  const booking = useQueryRecord<Booking>('bookingTimeItem')
  // all stores: the form has no row to choose one in
  const of = storeId || getUserCompanyId()
  const form = useOrderForm({ ...settings, storeId: of, free: true, sources: getOrderSource })

  const members = useRecord(() => getMemberListNew({ storeId }), { fallback: [] })
  const customer = useNamedMember(members, booking)
  watch(
    customer.chosen,
    (member, before) => {
      if (member || before) form.selectMember.value = member ?? {}
    },
    { flush: 'sync', immediate: true },
  )

  const { source, sourceName } = booking ?? {}
  if (source) form.origin.value = source
  const sources = computed(() => including(byDictCode(form.origins?.record.value), source, sourceName))

  return { storeId, booking, form, customer, sources }
}
