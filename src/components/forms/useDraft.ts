import { onMounted, onScopeDispose, shallowReactive, watch } from 'vue'
import { getOwnId, getUserCompanyId } from '@/common/handler/userDataHandler'
import { underWay } from '@/common/net/uploads'
import { same } from '@/common/utils/same'
import {
  ask,
  goBack,
  here,
  isSending,
  LOST,
  onBack,
  onCloseAll,
  type Page,
  questions,
  read,
  remove,
  replacePage,
  stack,
  toast,
  topPage,
  unlessLost,
  usePage,
  write,
} from '@/shell'

/** Goes with a form into its draft and back: by it a save that is confirmed late finds what it has saved. */
interface Origin {
  id: number
  /** Grows when it is left with changes. */
  version: number
}
interface Kept<Form> {
  companyId: number | string
  userId?: number | string
  origin?: Origin
  form: Form
}
interface OpenForm extends Origin {
  key: string
  /** The page that it was left on has saved it by now. */
  isSaved: boolean
}

const forms = new WeakMap<Page, OpenForm>()
export const formHere = () => forms.get(here().at.page!)

/** What this page's form held is with the server: its draft goes, and so does what another page has taken from that. */
export function formSaved() {
  const saved = formHere()
  if (!saved) return
  const isSame = (other?: Origin) => other?.id === saved.id && other.version === saved.version
  if (isSame((read<Kept<unknown>>(saved.key) || undefined)?.origin)) remove(saved.key)
  for (const page of stack) {
    const other = forms.get(page)
    if (other && other !== saved && isSame(other)) other.isSaved = true
  }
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
  personal = false,
  title = '解释说明',
  filled,
  form,
  entered = form,
  leave,
}: {
  key: string
  /** It goes out under the user’s name: a draft comes back only to who wrote it. */
  personal?: boolean
  title?: string
  /** Whether there is anything to ask for. */
  filled: () => boolean
  /** What is kept. */
  form: () => Form
  /** What the user has filled in, where `form` lacks a part of it or also has what was loaded. */
  entered?: () => unknown
  /** Where the page goes, if not back to the one below it. */
  leave?: () => unknown
}) {
  const page = usePage()
  // at the end of the page somebody else may have signed in
  const companyId = getUserCompanyId()
  const userId = personal ? getOwnId() : undefined
  let armed = true
  let asking = false
  /** What came with the draft. */
  let taken: string | undefined
  const isChanged = () => JSON.stringify(entered()) !== taken || [...underWay.values()].includes(page)
  const mine = shallowReactive<OpenForm>({ key, id: Math.random(), version: 0, isSaved: false })
  forms.set(page, mine)

  /** Answers whether the phone has room for it. */
  function keep() {
    if (isChanged()) mine.version++
    const { id, version } = mine
    return write(key, { companyId, userId, origin: { id, version }, form: form() } satisfies Kept<Form>)
  }

  // what a picker or a popup is open for may still change it; a question whether to send it again needs no answer now
  const isFree = () => page === topPage() && !page.popups.length && (questions.length > 0 || !isSending())
  watch(
    () => mine.isSaved && isFree(),
    opensAnew => {
      if (!opensAnew) return
      mine.isSaved = false
      if (!isChanged()) void replacePage(page.route, page.query)
    },
  )

  /** The phone may end the app in the background: a draft that was taken lies there again meanwhile. */
  function comesOrGoes() {
    if (taken === undefined) return
    const stored = read<Kept<Form>>(key) || undefined
    if (document.hidden) {
      if (armed && !page.done && !stored && filled()) keep()
    } else if (stored?.origin?.id === mine.id) remove(key)
  }
  document.addEventListener('visibilitychange', comesOrGoes)
  onScopeDispose(() => document.removeEventListener('visibilitychange', comesOrGoes))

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
    // it may have been saved meanwhile
    if (keeps && !page.done && filled() && !keep()) return toast('内容过多，无法保留')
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
    /** Gives the draft back, once. Somebody else’s stays until another one is kept in its place. */
    take(): Form | undefined {
      const kept = read<Kept<Form>>(key)
      if (!kept || !same(kept.companyId, companyId) || !same(kept.userId, userId)) return
      remove(key)
      Object.assign(mine, kept.origin)
      onMounted(() => {
        taken = JSON.stringify(entered())
      })
      return kept.form
    },
    /** Leaves without asking, as after a save. */
    disarm() {
      armed = false
    },
  }
}
