import { getUserCompanyCode, getUserCompanyId, isTechnician } from '@/common/handler/userDataHandler'
import { addMember } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { Member, MemberCmd } from '@/common/net/records/member'
import { isMobilePhone } from '@/components/forms/useCodeCountdown'
import { send } from '@/components/forms/useSubmit'
import type { Fault } from '@/components/forms/useValidation'
import { read } from '@/shell'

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

/** A part of a save. */
export async function register(
  given: Omit<MemberCmd, 'companyCode' | 'companyId'>,
): Promise<Member | null | undefined> {
  const member = { ...given, companyCode: getUserCompanyCode(), companyId: getUserCompanyId() }
  const { data } = await send(addMember, member)
  return data
}
