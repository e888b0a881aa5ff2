import { ref } from 'vue'
import type { Id } from '@/common/net/records/common'
import type { CustomerAgg } from '@/common/net/records/customer'
import { useSubmit } from '@/components/forms/useSubmit'
import { toast } from '@/shell/feedback'
import { pause } from '@/shell/work'

/** A popup that does something for many customers. Refused, it stays open as it is; `done` follows a success. */
export function useBatch(send: (ids: Id[]) => Promise<string | undefined>, done: () => void) {
  const shown = ref(false)
  let customers: CustomerAgg[] = []

  const { submit } = useSubmit(async () => {
    const success = await send(customers.map(({ id }) => id))
    if (!success) return
    toast(success)
    shown.value = false
    await pause(1000)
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
