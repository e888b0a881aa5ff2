import { readonly, ref } from 'vue'
import { type HandBack, pageBelow } from '@/common/handBack'
import { isRefusal } from '@/common/net/Service'
import { whenUploaded } from '@/common/net/upload'
import { type Toast, toast } from '@/shell/feedback'
import { goBack, type Page, topPage } from '@/shell/pages'
import { unlessLost, pause as wait } from '@/shell/work'

/** The pages that the saves under way belong to. */
const saving = new Set<{ page?: Page }>()
export const isSaving = (page = topPage()) => [...saving].some(save => save.page === page)

/**
 * One save per tap: while `send` runs, further taps do nothing. The lock comes free when `send` has ended, was refused,
 * or when its own request got no answer. A save that leaves the page waits in `leave`, so it stays locked until then.
 */
export function useSubmit<Given extends unknown[]>(send: (...given: Given) => Promise<unknown>) {
  const sending = ref(false)

  async function submit(...given: Given) {
    if (sending.value) return
    sending.value = true
    const save = { page: topPage() }
    saving.add(save)
    try {
      // pictures still on their way belong to what is saved
      if (await whenUploaded()) await unlessLost(() => send(...given))
    } catch (error) {
      // the request layer has told the user why
      if (!isRefusal(error)) throw error
    } finally {
      saving.delete(save)
      sending.value = false
    }
  }

  return { sending: readonly(sending), submit }
}

/** Says that it is saved, lets the page below know, and goes back after a pause. What has been said already is "". */
export async function leave(
  about: string | Toast,
  { pause = 1000, tell }: { pause?: number; tell?: (below: Partial<HandBack>) => void } = {},
) {
  const page = topPage()
  // during the request the phone's back key leaves the page
  const gone = !isSaving(page)
  const below = pageBelow(gone ? 0 : 1)
  if (about) toast(typeof about === 'string' ? { text: about, duration: pause } : about)
  await wait(pause)
  tell?.(below)
  // whoever couldn't wait has gone back already
  if (!gone && topPage() === page) goBack()
}

/** Goes back at once and says on the page below that it is saved. Whoever has left already stays where they are. */
export function leaveAndSay(text: string) {
  if (isSaving()) goBack()
  setTimeout(() => toast(text), 1000)
}

/** Has the field that is still being typed in tidied, before its value counts. */
export function endTyping() {
  if (document.activeElement instanceof HTMLInputElement) document.activeElement.blur()
}
