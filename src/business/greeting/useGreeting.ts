import { ref } from 'vue'
import { addGreetingRecord, getUserCareClassify } from '@/common/net/generalApi'
import { NO_NETWORK, reasonOf, succeeded } from '@/common/net/Service'
import { sendOnce } from '@/components/forms/sendOnce'
import { useDraft } from '@/components/forms/useDraft'
import { useFaults } from '@/components/forms/useFaults'
import { useSubmit } from '@/components/forms/useSubmit'
import { useRecord } from '@/components/loading/useRecord'
import { toast } from '@/shell/feedback'
import { replacePage } from '@/shell/pages'
import { pause } from '@/shell/work'
import { cleared, DRAFT, emptyGreeting, faultsOf, greetingCmd, isBegun } from './form'

const AGAIN = '上次保存没有收到回应，问候可能已经创建。再次保存会重复发送，确定继续吗？'

/** A greeting's form, a technician's or the company's. Whatever the way out, the list of greetings takes its place. */
export function useGreeting({ onFault }: { onFault: (field: string) => void }) {
  const list = () => replacePage('pages/beautician-workbench/regards-concerns/index')

  const form = ref(emptyGreeting())
  const draft = useDraft({
    key: DRAFT,
    title: '提示',
    filled: () => isBegun(form.value),
    form: () => form.value,
    leave: list,
  })
  Object.assign(form.value, draft.take())

  const { wrong, tell } = useFaults(() => faultsOf(form.value))
  const { submit } = useSubmit(
    async () => {
      const fault = tell()
      if (fault) return onFault(fault.field)
      const reply = await sendOnce(form.value, AGAIN, () => addGreetingRecord(greetingCmd(form.value)))
      if (!reply) return
      if (!succeeded(reply)) return toast(reasonOf(reply) || NO_NETWORK, 2000)
      draft.disarm()
      toast({ text: '创建成功', duration: 1000, mask: true })
      await pause(1200)
      await list()
    },
    { waiting: '加载中~', masks: true },
  )

  return {
    form,
    categories: useRecord(getUserCareClassify),
    mark: (field: string) => ({ wrong: wrong.value.includes(field) }),
    submit,
    clear() {
      form.value = cleared(form.value)
    },
  }
}
