import { deleteById } from '@/common/net/partnerApi'
import type { Id } from '@/common/net/records/common'
import type { ApiReply } from '@/common/net/Service'
import { same } from '@/common/utils/same'
import { send } from '@/components/forms/useSubmit'
import { ask } from '@/shell'

/** Partner endpoints confirm a save with a word: without it nothing is saved. */
export function checkSaved(reply: ApiReply) {
  if (reply.data !== 'success') throw reply
}

export const askRemoval = () => ask({ content: '确定要删除该用户的合伙申请' })

export async function removePartner(id: Id) {
  const reply = await send(deleteById, id)
  if (!same(reply.data, 1)) throw reply
}
