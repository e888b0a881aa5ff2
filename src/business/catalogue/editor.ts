import { ref, watch } from 'vue'
import type { useSwitches } from '@/business/store/switches'
import type { Id } from '@/common/net/records/common'
import type { ApiReply } from '@/common/net/Service'
import { useDraft } from '@/components/forms/useDraft'
import { leave, useSubmit } from '@/components/forms/useSubmit'
import { type Fault, useValidation } from '@/components/forms/useValidation'
import { useRecord } from '@/components/loading/useRecord'
import { toast, usePage, write } from '@/shell'
import type { Kind } from './kinds'

/** An answer whose record is empty is none: saved again, it would wipe what is stored. */
export const whole = <Stored extends { id?: Id }>(reply: ApiReply<Stored | null>) =>
  reply.data?.id ? reply : { ...reply, data: null }

/**
 * The form of an item, new or stored. Nothing that was stored can get lost: an edit is saved only once its record has
 * come, and it or a draft only once every switch that leaves a part out is known. `frame` is for `ItemForm`.
 */
export function useItemEditor<Form extends object, Stored>({
  kind,
  id,
  ask,
  empty,
  formOf,
  next = empty,
  draft: { key, title, isBegun },
  switches,
  faults,
  onFault,
  save,
  returns = false,
  said = id ? '编辑成功' : '新增成功',
}: {
  kind: Pick<Kind<never>, 'name' | 'list' | 'hint'>
  /** Of the stored item; a new one has none. */
  id?: string
  ask: () => Promise<ApiReply<Stored | null> | undefined>
  empty: () => Form
  formOf: (stored: Stored) => Form
  /** What 保存并继续 leaves. */
  next?: (saved: Form) => Form
  /** `isBegun`: whether leaving asks. `start` is what the form began as: flags that stand as they did are no answer. */
  draft: { key: string; title?: string; isBegun: (form: Form, start: Form) => boolean }
  switches?: Pick<ReturnType<typeof useSwitches>, 'areKnown'>
  faults: (form: Form) => Fault[]
  /** Opens the section that the first one lies in. */
  onFault?: (fault: Fault) => void
  save: (form: Form, stored: Stored | undefined) => Promise<unknown>
  /** Whoever picks an item sent the user here, and gets it back at once. */
  returns?: boolean
  /** The toast after a save. */
  said?: string
}) {
  const page = usePage()
  const form = ref(empty())
  const opened = useRecord<Stored>(ask, { manual: !id, edited: true })
  watch(opened.record, stored => {
    if (stored) form.value = formOf(stored)
  })
  let start = empty()
  const draft = useDraft({
    key,
    title,
    filled: () => !id && isBegun(form.value as Form, start),
    form: () => form.value as Form,
  })
  const kept = id ? undefined : draft.take()
  if (kept) form.value = kept

  const { wrong, mark, tell } = useValidation(() => faults(form.value as Form))

  const { submit } = useSubmit(async (then: 'leave' | 'next') => {
    const fault = tell()
    if (fault) return onFault?.(fault)
    if ((id || kept) && switches && !(await switches.areKnown())) return
    await save(form.value as Form, opened.record.value)
    // who has saved one needs it no more
    write(kind.hint, 1)
    if (returns) return leave(said, { pause: 0 })
    if (then === 'leave') return leave(said, { to: kind.list })
    toast({ text: said, duration: 1000, mask: true })
    start = next(form.value as Form)
    form.value = next(form.value as Form)
    page.view?.scrollTo(0, 0)
  })

  return { form, frame: { kind, id, opened }, wrong, mark, submit }
}
