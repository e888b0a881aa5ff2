import { onUnmounted } from 'vue'
import { pageBelow } from '@/common/handBack'
import { type ApiReply, isSignInExpired, reasonOf, succeeded } from '@/common/net/Service'
import { ask } from '@/shell/feedback'
import { LOST, unlessLost } from '@/shell/work'

/** A form that would do harm if it were sent twice. */
export interface SentOnce {
  /** Nobody knows what became of an earlier try. It goes along into a draft. */
  isUnsure?: boolean
}

/** For a page over a list: where it closes and nobody knows, the list has a look. */
export function sentFromList(): SentOnce {
  const form: SentOnce = {}
  const below = pageBelow()
  onUnmounted(() => form.isUnsure && below.updateData?.())
  return form
}

/**
 * For the request of such a form, inside `useSubmit`. Where an answer was lost, or failed without a reason, the server
 * may have done it all the same: the user is asked before the next try. Undefined where nothing came of this one.
 */
export async function sendOnce<Reply extends ApiReply>(form: SentOnce, again: string, send: () => Promise<Reply>) {
  if (form.isUnsure && !(await ask({ title: '提示', content: again, confirmText: '继续' }))) return
  const reply = await unlessLost(send)
  if (reply === LOST) {
    form.isUnsure ||= !isSignInExpired()
    return
  }
  form.isUnsure = !succeeded(reply) && (form.isUnsure || !reasonOf(reply))
  // one without a body is an answer all the same, and has to be told
  return reply ?? ({ code: '' } as Reply)
}
