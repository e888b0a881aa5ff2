import { ref } from 'vue'
import { addGreetingRecord, getUserCareClassify } from '@/common/net/generalApi'
import { useDraft } from '@/components/forms/useDraft'
import { leave, send, useSubmit } from '@/components/forms/useSubmit'
import { useValidation } from '@/components/forms/useValidation'
import { useRecord } from '@/components/loading/useRecord'
import { replacePage } from '@/shell'
import { cleared, DRAFT, emptyGreeting, faultsOf, greetingCmd, isBegun } from './form'

const LIST = 'pages/beautician-workbench/regards-concerns/index'

/** A greeting's form, a technician's or the company's. Whatever the way out, the list of greetings takes its place. */
export function useGreeting({ onFault }: { onFault: (field: string) => void }) {
  const form = ref(emptyGreeting())
  const draft = useDraft({
    key: DRAFT,
    personal: true,
    title: '提示',
    filled: () => isBegun(form.value),
    form: () => form.value,
    leave: () => replacePage(LIST),
  })
  Object.assign(form.value, draft.take())

  const { mark, tell } = useValidation(() => faultsOf(form.value))
  const { submit } = useSubmit(
    async () => {
      const fault = tell()
      if (fault) return onFault(fault.field)
      await send(addGreetingRecord, greetingCmd(form.value))
      await leave({ text: '创建成功', duration: 1000 }, { pause: 1200, to: LIST })
    },
    { waiting: '加载中~' },
  )

  return {
    form,
    categories: useRecord(getUserCareClassify),
    mark,
    submit,
    clear() {
      form.value = cleared(form.value)
    },
  }
}
