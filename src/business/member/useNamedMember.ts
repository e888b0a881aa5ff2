import { computed, ref, watch } from 'vue'
import { offer } from '@/common/handBack'
import type { Booking } from '@/common/net/records/booking'
import type { Member } from '@/common/net/records/member'
import { listOf } from '@/common/utils/listOf'
import { useNamed } from '@/components/forms/useNamed'
import type { Loading } from '@/components/loading/useRecord'

type NamedMember = Pick<Member, 'id' | 'nickname' | 'mobilePhone'>

const textOf = ({ nickname, mobilePhone }: NamedMember) => `${nickname ?? ''}${mobilePhone ? `(${mobilePhone})` : ''}`

/** Whom the booking names, else one of a store's members by name and phone number. `<MemberField :of="...">` asks for it. */
export function useNamedMember(members: Loading<NamedMember[]>, booking?: Booking) {
  const { customerId: id, customerName: nickname = '', customerPhone: mobilePhone = '' } = booking ?? {}
  const added = ref<NamedMember[]>([])
  const all = computed(() => [...listOf(members.record.value), ...added.value])
  const { text, chosen, choose } = useNamed(() => all.value, textOf, id ? { id, nickname, mobilePhone } : undefined)
  // nothing but the candidates shows whether they came: whoever looks for somebody has them asked for again
  watch(text, () => {
    if (members.state.value === 'failed') void members.load()
  })

  offer({
    upDateMember(member) {
      added.value.push(member)
      text.value = textOf(member)
    },
  })
  return {
    texts: computed(() => all.value.map(textOf)),
    text,
    chosen,
    isFixed: Boolean(id),
    /** For another store. */
    clear() {
      added.value = []
      choose()
    },
  }
}
