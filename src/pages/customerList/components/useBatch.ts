import { ref } from 'vue'
import type { Id } from '@/common/net/records/common'
import type { CustomerAgg } from '@/common/net/records/customer'
import { useSubmit } from '@/components/forms/useSubmit'
import { toast } from '@/shell'

/** A popup that does something for many customers. `save` answers what to say of it, or nothing where it lacks something. */
export function useBatch(save: (ids: Id[]) => Promise<string | undefined>, done: () => void) {
  const shown = ref(false)
  let customers: CustomerAgg[] = []

  const { submit } = useSubmit(async () => {
    const success = await save(customers.map(({ id }) => id))
    if (!success) return
    shown.value = false
    toast(success)
    done()
  })

  return {
    shown,
    submit,
    show(chosen: CustomerAgg[] = []) {
      customers = chosen
      if (customers.length) shown.value = true
      else toast('请选择顾客')
    },
    close() {
      shown.value = false
    },
  }
}
