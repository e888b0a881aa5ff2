import { type ApiReply, NO_NETWORK, succeeded } from '@/common/net/Service'
import { toast } from '@/shell/feedback'

/** What a strict call answers. An answer without a body, as gateways send it, ends the work as a refusal does. */
export async function dataOf<Data>(call: Promise<ApiReply<Data>>): Promise<Data> {
  const reply = await call
  if (succeeded(reply)) return reply.data
  toast(NO_NETWORK)
  throw { code: '' }
}
