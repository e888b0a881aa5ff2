import {
  type Answers,
  archiveAnswers,
  archiveOf,
  bodyAnswers,
  bodyFields,
  bodyOf,
  chosen,
  type Offered,
} from '@/business/member/form/answers'
import { type Basics, basicsOf, isFilled, noBasics } from '@/business/member/form/basics'
import { phoneFaults } from '@/business/member/form/register'
import type { CustomerArchivalInformation, CustomerBody, Member, MemberSaveCmd } from '@/common/net/records/member'
import type { Option } from '@/components/forms/options'
import type { Fault } from '@/components/forms/useValidation'

interface MemberForm {
  detailDto: Basics
  customerArchivalInformation: Answers
  customerBody: Answers
}

/** What is known of a member who is edited. */
export interface Stored {
  member: Member
  archive?: CustomerArchivalInformation | null
  body?: CustomerBody | null
}

export const emptyForm = (): MemberForm => ({
  detailDto: noBasics(),
  customerArchivalInformation: archiveAnswers(),
  customerBody: bodyAnswers(),
})

export const formOf = ({ member, archive, body }: Stored): MemberForm => ({
  detailDto: basicsOf(member),
  customerArchivalInformation: archiveAnswers(archive),
  customerBody: bodyAnswers(body),
})

export const isBegun = ({ detailDto, customerArchivalInformation, customerBody }: MemberForm) =>
  isFilled(detailDto) ||
  [customerArchivalInformation, customerBody].some(answers =>
    Object.values(answers)
      .flat()
      .some(one => one !== ''),
  )

interface MemberFault extends Fault {
  tab: '1' | '3'
}

const texts = { missing: '请输入联系方式!', malformed: '请输入正确的手机号格式!' }

/** A phone number that was stored before may stand as it is. */
export function faultsOf({ detailDto, customerBody }: MemberForm, storedPhone?: string): MemberFault[] {
  const { name, mobilePhone } = detailDto
  const ofBasics = [
    ...(name.trim() ? [] : [{ field: 'name', answer: name, say: '请输入会员名称!' }]),
    ...(mobilePhone && mobilePhone === storedPhone ? [] : phoneFaults(mobilePhone, texts)),
  ]
  const measures = bodyFields.filter(({ typeCode }) => !typeCode).map(({ field }) => [field, `${customerBody[field]}`])
  const ofBody = measures
    .filter(([, answer]) => answer && !/^\d{1,8}(\.\d{1,2})?$/.test(answer))
    .map(([field = '', answer]) => ({ field, answer, say: '请输入数值并最多两位小数!' }))
  return [
    ...ofBasics.map(fault => ({ ...fault, tab: '1' as const })),
    ...ofBody.map(fault => ({ ...fault, tab: '3' as const })),
  ]
}

export function saveBody(form: MemberForm, id: string, offered: Offered, origins: Option[] = []): MemberSaveCmd {
  const { name, mobilePhone, gender, birthday, origin, technician } = form.detailDto
  return {
    detailDto: {
      id,
      name,
      nickname: name,
      mobilePhone,
      gender,
      origin: chosen(origin, origins)?.join() ?? '',
      birthday,
      belongingTechnician: technician?.id,
    },
    customerArchivalInformation: archiveOf(form.customerArchivalInformation, offered),
    customerBody: bodyOf(form.customerBody, offered),
  }
}
