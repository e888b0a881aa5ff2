import { type Ref, readonly, ref, watch } from 'vue'
import { type HandBack, pageBelow } from '@/common/handBack'
import { isRefusal } from '@/common/net/Service'
import { whenUploaded } from '@/common/net/upload'
import type { Waiting } from '@/components/loading/useIndicator'
import { here, within } from '@/shell/errand'
import { choices, feedback, hideLoading, questions, showLoading, type Toast, toast } from '@/shell/feedback'
import { goBack, type Page, stack, topPage } from '@/shell/pages'
import { unlessLost, pause as wait } from '@/shell/work'

/** The pages that the saves under way belong to. */
const saving = new Set<{ page?: Page }>()
export const isSaving = (page = topPage()) => [...saving].some(save => save.page === page)

/** How long an answer may take before the user has to see that something is going on. */
const MOMENT = 100

/**
 * Shows the loading indicator while a save waits for the server. Whatever the save shows, asks or opens by itself takes
 * its place; with its first toast it has said how it went. Answers what ends it.
 */
function showSending(page: Page | undefined, { waiting, masks }: Waiting) {
  const over = () => questions.length + choices.length + (page?.popups.length ?? 0)
  const before = { toast: feedback.toast, over: over() }
  // nothing may change any more in what is being sent
  const moment = masks ? 0 : MOMENT
  let timer: ReturnType<typeof setTimeout>
  let shown = false

  function show() {
    shown = true
    within({ at: { page } }, () => showLoading(waiting, masks))
  }
  const stop = watch(
    () => [feedback.toast, feedback.loading, over()] as const,
    ([said, loading, count]) => {
      clearTimeout(timer)
      if (said && said !== before.toast) end()
      else if (!loading && count <= before.over) timer = setTimeout(show, moment)
    },
    { flush: 'sync' },
  )
  timer = setTimeout(show, moment)

  function end() {
    clearTimeout(timer)
    stop()
    if (shown) hideLoading(page)
    shown = false
  }
  return end
}

/**
 * One save per tap: while `send` runs, further taps do nothing, and after a moment the user sees that it runs. The lock
 * comes free when `send` has ended, was refused, or when its own request got no answer. A save that leaves the page
 * waits in `leave`, so it stays locked until then.
 */
export function useSubmit<Given extends unknown[]>(
  send: (...given: Given) => Promise<unknown>,
  indicator: Waiting = {},
) {
  const sending = ref(false)
  let isDrawn = false

  async function submit(...given: Given) {
    if (sending.value) return
    sending.value = true
    const { page } = here().at
    const save = { page }
    saving.add(save)
    const shown = isDrawn ? undefined : showSending(page, indicator)
    try {
      endTyping()
      // pictures still on their way belong to what is saved
      if (await whenUploaded()) await unlessLost(() => send(...given))
    } catch (error) {
      // the request layer has told the user why
      if (!isRefusal(error)) throw error
    } finally {
      shown?.()
      saving.delete(save)
      sending.value = false
    }
  }

  return {
    submit,
    /** Whoever takes it shows it, as with a spinner in the button: then there is no loading indicator. */
    get sending() {
      isDrawn = true
      return readonly(sending)
    },
  }
}

/**
 * The same out of a popup, which goes with the tap. Where nothing came of it, it is back with all that was typed: `send`
 * was refused, got no answer, or answers false.
 */
export function usePopupSubmit<Given extends unknown[]>(
  open: Ref<boolean>,
  send: (...given: Given) => Promise<unknown>,
  indicator?: Waiting,
) {
  let openings = 0
  let isBack = false
  watch(
    open,
    now => {
      if (now) openings++
      else isBack = false
    },
    { flush: 'sync' },
  )

  let isDone = false
  const { submit } = useSubmit(async (...given: Given) => {
    open.value = false
    isDone = false
    isDone = (await send(...given)) !== false
  }, indicator)

  return {
    /** Whether it was opened to try again, not for something new. */
    isBack: () => isBack,
    async submit(...given: Given) {
      const mine = openings
      try {
        await submit(...given)
      } finally {
        if (!isDone && mine === openings) {
          isBack = true
          open.value = true
        }
      }
    },
  }
}

/**
 * Says that it is saved, lets the page below know, and goes back after a pause. What has been said already is "". Whoever
 * couldn't wait has gone back already, and stays where they are.
 */
export async function leave(
  about: string | Toast,
  { pause = 1000, tell }: { pause?: number; tell?: (below: Partial<HandBack>) => void } = {},
) {
  const at = stack.indexOf(here().at.page!)
  const below = pageBelow(at < 0 ? 0 : stack.length - at)
  if (about) toast(typeof about === 'string' ? { text: about, duration: pause } : about)
  await wait(pause)
  tell?.(below)
  goBack()
}

/** Goes back at once and says on the page below that it is saved. */
export function leaveAndSay(text: string) {
  goBack()
  setTimeout(() => toast(text), 1000)
}

/** Has the field that is still being typed in tidied, before its value counts. */
export function endTyping() {
  const field = document.activeElement
  if (field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement) field.blur()
}
