import { watch } from 'vue'
import { useNamedMember } from '@/business/member/useNamedMember'
import { getMemberListNew } from '@/common/net/orderApi'
import type { Booking } from '@/common/net/records/booking'
import type { Id } from '@/common/net/records/common'
import { useRowsOf } from '@/components/loading/useRowsOf'

/** Who is served: whom the booking names, else one of the store's members. */
export function useCustomer(storeId: () => Id | undefined, booking?: Booking) {
  const members = useRowsOf(() => {
    const of = storeId()
    return of === undefined ? undefined : { storeId: of }
  }, getMemberListNew)
  const customer = useNamedMember(members, booking)

  watch(
    storeId,
    (_, before) => {
      // at first it is only found out
      if (before !== undefined) customer.clear()
    },
    { flush: 'sync' },
  )
  return customer
}
