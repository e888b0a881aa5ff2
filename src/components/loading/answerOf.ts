import { type ApiReply, isRefusal } from '@/common/net/Service'
import { LOST, unlessLost } from '@/shell/work'

/** The reply that a list or record is drawn from, a refusal included; undefined where none came that can be read. */
export async function answerOf<Reply extends ApiReply>(ask: () => Promise<Reply | undefined>) {
  try {
    const reply = await unlessLost(ask)
    return reply === LOST ? undefined : reply
  } catch (error) {
    if (isRefusal(error)) return error as Reply
    // a reply without body, as gateways send them, breaks whoever looks into it
    console.error(error)
  }
}
