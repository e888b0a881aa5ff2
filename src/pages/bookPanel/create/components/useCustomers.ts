import { computed, ref, watch } from 'vue'
import { offer } from '@/common/handBack'
import { getMemberListNew } from '@/common/net/orderApi'
import type { Booking } from '@/common/net/records/booking'
import type { Id } from '@/common/net/records/common'
import type { Member } from '@/common/net/records/member'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import { useRecord } from '@/components/loading/useRecord'

interface Customer {
  id: Id
  /** With the phone number. */
  name: string
  isSelect: boolean
  /** Added from this form, so the store's list may not know her yet. */
  isNew?: boolean
}

const customer = ({ id, nickname, mobilePhone }: Pick<Member, 'id' | 'nickname' | 'mobilePhone'>, isSelect = true) => ({
  id,
  name: `${nickname ?? ''}${mobilePhone ? `(${mobilePhone})` : ''}`,
  isSelect,
})

/** A store's members, and for whom of them a booking is: one if it is there already, else any number. */
export function useCustomers(storeId: Id, booking?: Booking) {
  const { customerId: id, customerName: nickname = '', customerPhone: mobilePhone } = booking ?? {}
  const customerList = ref<Customer[]>(id ? [customer({ id, nickname, mobilePhone })] : [])
  const chosen = computed(() => customerList.value.filter(({ isSelect }) => isSelect))

  const members = useRecord(() => getMemberListNew({ storeId }), { waiting: '加载中...', boxed: true })
  watch(members.record, list => {
    const known = listOf(list).map(one =>
      customer(
        one,
        chosen.value.some(({ id }) => same(id, one.id)),
      ),
    )
    const added = customerList.value.filter(({ id, isNew }) => isNew && !known.some(one => same(one.id, id)))
    customerList.value = [...known, ...added]
  })

  function clear() {
    for (const one of customerList.value) one.isSelect = false
  }
  offer({
    upDateMember(member) {
      if (booking) clear()
      customerList.value.push({ ...customer(member), isNew: true })
    },
  })
  return { customerList, chosen, clear }
}
