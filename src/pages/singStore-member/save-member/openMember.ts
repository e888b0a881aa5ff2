import { archiveOffered, type Offered } from '@/business/member/form/answers'
import {
  getCustomerArchivalInformationCondition,
  getCustomerBody,
  getCustomerIndustryList,
  getMemberArchivalInformation,
  getMemberDetails,
  serviceItemType,
} from '@/common/net/generalApi'
import { type ApiReply, succeeded } from '@/common/net/Service'
import { answerOf } from '@/components/loading/answerOf'
import type { Stored } from './memberForm'

/** An edited member comes whole, or a save would wipe what is missing. */
export async function storedMember(id: string): Promise<ApiReply<Stored | null> | undefined> {
  const replies = await Promise.all([
    answerOf(() => getMemberDetails(id)),
    answerOf(() => getMemberArchivalInformation({ userId: id })),
    answerOf(() => getCustomerBody(id)),
  ])
  for (const reply of replies) if (!succeeded(reply)) return reply as ApiReply<null> | undefined
  const [member, archive, body] = replies
  return { code: 0, data: member?.data ? { member: member.data, archive: archive?.data, body: body?.data } : null }
}

/** What her archive is chosen from. Some of the lists may fail: what was chosen from them stays. */
export async function archiveLists(): Promise<ApiReply<Offered>> {
  const [conditions, services, industries] = await Promise.all([
    answerOf(getCustomerArchivalInformationCondition),
    answerOf(() => serviceItemType({ itemType: 'item' })),
    answerOf(getCustomerIndustryList),
  ])
  return { code: 0, data: archiveOffered(conditions?.data, services?.data, industries?.data) }
}
