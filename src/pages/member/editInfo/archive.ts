import { type Answers, allChosen, type Offered } from '@/business/member/form/answers'
import { archiveFields } from '@/business/member/form/bodyFields'
import type { Id } from '@/common/net/records/common'
import type { CustomerArchivalInformation } from '@/common/net/records/member'

/** None of these is an empty text to the server. */
const nullable = ['industryType', 'position']

/** The second tab's save. The lists that were chosen from must have come, or it would wipe what the server has. */
export function archiveCmd(userId: Id, answers: Answers, offered: Offered) {
  const archive: CustomerArchivalInformation = {}
  for (const { field, typeCode, several } of archiveFields) {
    const ids = typeCode ? allChosen(answers[field], offered[typeCode]) : []
    if (!typeCode) archive[field] = answers[field] as Id
    else if (several) archive[field] = ids.map(linkId => ({ itemType: typeCode, linkId, userId }))
    else archive[field] = ids[0] ?? (nullable.includes(field) ? null : '')
  }
  return { userId, ...archive }
}
