import { bodyTypes, type Offered, offeredOf, optionsOf } from '@/business/member/answers'
import {
  getBodyStatusDicList,
  getCustomerArchivalInformationCondition,
  getCustomerBody,
  getCustomerIndustryList,
  getMemberArchivalInformation,
  getMemberDetails,
  getSource,
  serviceItemType,
} from '@/common/net/generalApi'
import { type ApiReply, succeeded } from '@/common/net/Service'
import { byDictCode, type Option } from '@/components/forms/options'
import { answerOf } from '@/components/loading/answerOf'
import type { Stored } from './memberForm'

export interface Opened {
  origins: Option[]
  offered: Offered
  stored?: Stored
}

/**
 * All that the form is opened with. An edited member's data must have come whole, or a save would wipe what is missing;
 * only of the lists for her archive some may fail.
 */
export async function openMember(id?: string): Promise<ApiReply<Opened | null> | undefined> {
  const [origins, dictionaries, conditions, services, industries, member, archive, body] = await Promise.all([
    answerOf(getSource),
    answerOf(() => getBodyStatusDicList(bodyTypes)),
    answerOf(getCustomerArchivalInformationCondition),
    answerOf(() => serviceItemType({ itemType: 'item' })),
    answerOf(getCustomerIndustryList),
    id ? answerOf(() => getMemberDetails(id)) : undefined,
    id ? answerOf(() => getMemberArchivalInformation({ userId: id })) : undefined,
    id ? answerOf(() => getCustomerBody(id)) : undefined,
  ])
  const needed: (ApiReply | undefined)[] = id ? [origins, dictionaries, member, archive, body] : [origins, dictionaries]
  const missing = needed.findIndex(reply => !succeeded(reply))
  if (missing >= 0) return needed[missing] as ApiReply<null> | undefined
  if (id && !member?.data) return

  const offered: Offered = {
    ...offeredOf(dictionaries?.data),
    service_preference: optionsOf(services?.data),
    industry_type: optionsOf(industries?.data),
  }
  for (const [typeCode, list] of Object.entries(conditions?.data ?? {})) offered[typeCode] = optionsOf(list)
  return {
    code: 0,
    data: {
      origins: byDictCode(origins?.data),
      offered,
      stored: member?.data ? { member: member.data, archive: archive?.data, body: body?.data } : undefined,
    },
  }
}
