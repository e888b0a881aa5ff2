import { getUserCompanyId } from '@/common/handler/userDataHandler'
import { ask, goBack, LOST, onBack, onCloseAll, read, remove, toast, unlessLost, usePage, write } from '@/shell'

interface Kept<Form> {
  companyId: number | string
  form: Form
}

/**
 * Asks before a form is left with something in it, and keeps what was typed where the user wants that, or where the
 * sign-in has expired over it. A draft comes back only to an account of the company or store that left it.
 *
 *     const form = ref(emptyForm())
 *     const draft = useDraft({ key: 'staffData', filled, form: () => form.value })
 *     form.value = draft.take() ?? form.value
 */
export function useDraft<Form>({
  key,
  title = '解释说明',
  filled,
  form,
  leave,
}: {
  key: string
  title?: string
  /** Whether there is anything to ask for. */
  filled: () => boolean
  /** What is kept. */
  form: () => Form
  /** Where the page goes, if not back to the one below it. */
  leave?: () => unknown
}) {
  const page = usePage()
  let armed = true
  let asking = false

  /** Answers whether the phone has room for it. */
  function keep() {
    page.draft = key
    return write(key, { companyId: getUserCompanyId(), form: form() } satisfies Kept<Form>)
  }

  async function question() {
    asking = true
    const keeps = await unlessLost(() =>
      ask({
        title,
        content: '您填写的内容还未保存，是否保留此次填写的内容？',
        cancelText: '不保留',
        confirmText: '保留',
        insists: true,
      }),
    )
    asking = false
    if (keeps === LOST) return
    if (keeps && !keep()) return toast('内容过多，无法保留')
    armed = false
    if (leave) await leave()
    else goBack()
  }

  onBack(() => {
    if (!armed || !filled()) {
      void leave?.()
      return Boolean(leave)
    }
    if (!asking) void question()
    return true
  })
  onCloseAll(() => {
    if (armed && filled()) keep()
  })

  return {
    /** Gives the draft of this company back, once. */
    take(): Form | undefined {
      const kept = read<Kept<Form>>(key)
      if (!kept || kept.companyId !== getUserCompanyId()) return
      remove(key)
      return kept.form
    },
    /** Leaves without asking, as after a save. */
    disarm() {
      armed = false
    },
  }
}
