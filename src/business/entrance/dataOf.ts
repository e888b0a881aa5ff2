import { type ApiReply, NO_NETWORK, succeeded } from '@/common/net/Service'
import { toast } from '@/shell/feedback'

/** What a strict call answers. An answer without a body, as gateways send it, ends the work as a refusal does. */
export async function dataOf<Data>(call: Promise<ApiReply<Data>>) {
  const reply = await call
  return succeeded(reply) ? reply.data : lacks()
}

/** For work that can't go on without a part of the answer. */
export function lacks(): never {
  toast(NO_NETWORK)
  throw { code: '' }
}
