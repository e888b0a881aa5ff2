import { getClueDetail } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'

/** A clue with its follow-ups. An answer without them leaves what is known. */
export async function clueDetail(clueId: Id) {
  const reply = await getClueDetail({ clueId })
  return reply.data?.followList ? reply : { ...reply, data: null }
}
