import { type ApiReply, lacks, succeeded } from '@/common/net/Service'

/** What a strict call answers. An answer without a body, as gateways send it, ends the work as a refusal does. */
export async function dataOf<Data>(call: Promise<ApiReply<Data>>) {
  const reply = await call
  return succeeded(reply) ? reply.data : lacks()
}
