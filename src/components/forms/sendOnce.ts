import { type ApiReply, reasonOf, succeeded } from '@/common/net/Service'
import { ask } from '@/shell/feedback'

/** A form that would do harm if it were sent twice. */
export interface SentOnce {
  /** Nobody knows what became of the last try. It goes along into a draft. */
  isUnsure?: boolean
}

/**
 * For the request of such a form, inside `useSubmit`. Where the last answer was lost, or gave no reason, the server may
 * have done it all the same: the user is asked before the next try. Undefined where they would rather not.
 */
export async function sendOnce<Reply extends ApiReply>(form: SentOnce, again: string, send: () => Promise<Reply>) {
  if (form.isUnsure && !(await ask({ title: '提示', content: again, confirmText: '继续' }))) return
  form.isUnsure = true
  const reply = await send()
  form.isUnsure = !succeeded(reply) && !reasonOf(reply)
  return reply
}
