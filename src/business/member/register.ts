import { getUserCompanyCode, getUserCompanyId, isTechnician } from '@/common/handler/userDataHandler'
import { addMember } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { Member, MemberCmd } from '@/common/net/records/member'
import { NO_NETWORK, reasonOf, succeeded } from '@/common/net/Service'
import { isMobilePhone } from '@/components/forms/useCodeCountdown'
import type { Fault } from '@/components/forms/useFaults'
import { toast } from '@/shell/feedback'
import { read } from '@/shell/store'

/** The short forms, which register a member with little more than a phone number. */

export function phoneFaults(
  mobilePhone: string,
  { missing = '请输入联系方式', malformed = '请输入正确格式的手机号' } = {},
): Fault[] {
  if (isMobilePhone(mobilePhone)) return []
  return [{ field: 'mobilePhone', answer: mobilePhone, say: mobilePhone ? malformed : missing }]
}

/** What nobody is asked there. */
export const byDefault = () => ({
  memberGradeId: 3,
  belongingTechnician: isTechnician() ? read<Id>('userId') : '',
})

/** Refused, it tells the user why and ends the save that it is part of. */
export async function register(
  given: Omit<MemberCmd, 'companyCode' | 'companyId'>,
): Promise<Member | null | undefined> {
  const reply = await addMember({ ...given, companyCode: getUserCompanyCode(), companyId: getUserCompanyId() })
  if (succeeded(reply)) return reply.data
  toast(reasonOf(reply) || NO_NETWORK)
  throw reply
}
