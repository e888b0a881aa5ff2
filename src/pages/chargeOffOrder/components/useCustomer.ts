import { computed, ref, watch } from 'vue'
import { offer } from '@/common/handBack'
import { getMemberListNew } from '@/common/net/orderApi'
import type { Booking } from '@/common/net/records/booking'
import type { Id } from '@/common/net/records/common'
import type { Member } from '@/common/net/records/member'
import { listOf } from '@/common/utils/listOf'
import { useNamed } from '@/components/forms/useNamed'
import { useRowsOf } from './useRowsOf'

type Customer = Pick<Member, 'id' | 'nickname' | 'mobilePhone'>

const textOf = ({ nickname, mobilePhone }: Customer) => `${nickname ?? ''}${mobilePhone ? `(${mobilePhone})` : ''}`

/** Who is served: whom the booking names, else one of the store's members. */
export function useCustomer(storeId: () => Id | undefined, booking?: Booking) {
  const { customerId: id, customerName: nickname = '', customerPhone: mobilePhone = '' } = booking ?? {}
  const members = useRowsOf(() => {
    const of = storeId()
    return of === undefined ? undefined : { storeId: of }
  }, getMemberListNew)
  const added = ref<Customer[]>([])
  const all = computed(() => [...listOf<Customer>(members.record.value), ...added.value])
  const { text, chosen, choose } = useNamed(() => all.value, textOf, id ? { id, nickname, mobilePhone } : undefined)

  watch(
    storeId,
    (_, before) => {
      // at first it is only found out
      if (before === undefined) return
      added.value = []
      choose()
    },
    { flush: 'sync' },
  )
  offer({
    upDateMember(member) {
      added.value.push(member)
      text.value = textOf(member)
    },
  })
  return { members, texts: computed(() => all.value.map(textOf)), text, chosen, isFixed: Boolean(id) }
}
