import { computed, nextTick, ref } from 'vue'
import { toast, usePage } from '@/shell'

export interface Fault {
  field: string
  answer: unknown
  /** What is wrong, for the toast. */
  say: string
}

/**
 * What is wrong in a form, the first thing first; `false` stands for what isn't. Rows whose field is in `wrong` get the
 * class of that name, until their answer changes. A row that is looked at before others above it says its field in
 * `data-field`.
 */
export function useValidation<Found extends Fault>(look: () => (Found | false)[]) {
  const page = usePage()
  const find = () => look().filter(found => found !== false)
  const told = ref<Fault[]>([])
  const wrong = computed(() =>
    told.value
      .filter(({ field, answer }) => find().some(fault => fault.field === field && fault.answer === answer))
      .map(({ field }) => field),
  )

  return {
    wrong,
    /** The class of a field's row. */
    mark: (field: string) => ({ wrong: wrong.value.includes(field) }),
    /** Before a save: marks them all, says the first and answers it. Once that is unfolded it comes into view. */
    tell(): Found | undefined {
      const found = find()
      told.value = found
      const [first] = found
      if (!first) return
      toast(first.say)
      const form = page.popups.length ? page.layer.lastElementChild : page.view
      const row = (named = '') => form?.querySelector(`.wrong${named}`)
      void nextTick().then(() => (row(`[data-field="${first.field}"]`) ?? row())?.scrollIntoView({ block: 'center' }))
      return first
    },
    /** When a field is left: what is still empty is not wrong yet. */
    leave(field: string) {
      const fault = find().find(fault => fault.field === field && fault.answer !== '')
      if (!fault) return
      told.value = [...told.value, fault]
      toast(fault.say)
    },
  }
}
