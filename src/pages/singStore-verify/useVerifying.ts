import { computed, ref, toRaw, watch } from 'vue'
import {
  drafted,
  draftOf,
  entryOf,
  handedOver,
  newEntry,
  nextEntry,
  type VerifyDraft,
  type VerifyHandOff,
} from '@/business/verify/form'
import type { VerifyLine } from '@/business/verify/lines'
import { GIFTS_STAY } from '@/business/verify/rollBack'
import { getVerifyDetail } from '@/common/net/generalApi'
import { listOf } from '@/common/utils/listOf'
import { isOn } from '@/common/utils/same'
import { useDraft } from '@/components/forms/useDraft'
import { useRecord } from '@/components/loading/useRecord'
import { toast, useQuery, useQueryRecord } from '@/shell'

export type Verifying = ReturnType<typeof useVerifying>

/** The consumption on the page: new, brought by a booking or an order, left here once, or one to be changed. */
export function useVerifying() {
  const { handleType, verifyId = '' } = useQuery()
  const edits = handleType === 'edit'
  const handOff = useQueryRecord<VerifyHandOff>('form')
  const entry = ref(handOff ? handedOver(handOff) : newEntry())
  const form = computed(() => entry.value.form)

  /** Vouchers that stay for the next consumption are no reason to ask. */
  let kept: VerifyLine[] | undefined
  const draft = useDraft<VerifyDraft>({
    key: 'verifyData',
    filled() {
      const { customer, serviceList, meituanList, bookingId } = form.value
      const isFilled = customer.id || Object.keys(serviceList).length || (meituanList.length && meituanList !== kept)
      return !edits && !bookingId && Boolean(isFilled)
    },
    form: () => draftOf(entry.value),
    entered: () => entry.value,
  })
  const left = edits || form.value.bookingId ? undefined : draft.take()
  if (left) entry.value = drafted(left)

  const saved = edits ? useRecord(() => getVerifyDetail({ verifyId }), { edited: true, waiting: '加载中' }) : undefined
  if (saved)
    watch(saved.record, record => {
      if (!record) return
      // what is copied of it can't be watched
      entry.value = entryOf(toRaw(record))
      if (listOf(record.rewards).length) toast(GIFTS_STAY, 2000)
    })

  return {
    entry,
    form,
    edits,
    isHandedOver: handOff !== undefined,
    saved,
    /** Why neither the customer nor what was consumed can be changed. */
    locked: computed(() => (edits && isOn(form.value.customer.freeFlag) ? '散客不可编辑' : '')),
    dropLines() {
      form.value.serviceList = {}
    },
    next() {
      entry.value = nextEntry(entry.value)
      kept = form.value.meituanList
    },
  }
}
