import { type ApiReply, isRefusal, NO_NETWORK } from '@/common/net/Service'
import { feedback, LOST, unlessLost } from '@/shell'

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

/** What a failed state says of the reason: nothing that a toast over it is saying already. */
export const untold = (reason: string) => (feedback.toast?.text === (reason || NO_NETWORK) ? '' : reason || NO_NETWORK)
