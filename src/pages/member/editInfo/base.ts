import { isEmail } from '@/business/member/form/basics'
import type { Id } from '@/common/net/records/common'
import type { MemberRecord, MemberSettingCmd } from '@/common/net/records/memberDetail'
import { listOf } from '@/common/utils/listOf'
import type { Region } from '@/common/utils/region'
import { isOn, same } from '@/common/utils/same'
import type { Option } from '@/components/forms/options'
import type { Fault } from '@/components/forms/useValidation'

/** The first tab of the company's editor: who a member is, and how the server is told. */

export interface BaseForm {
  nickName: string
  name: string
  phone: string
  email: string
  /** As all choices: empty until one is made. */
  gender: Id
  birthday: string
  hobbies: Id[]
  otherHobbies: string
  familyStatus: Id
  maritalStatus: Id
  bearStatus: Id
  remark: string
  region: Region
  /** Where the choice of a first region starts. */
  districtCode: string
  address: string
  origin: Id
  grade: Id
  technician: Id
  /** Undefined where the record doesn't say. */
  isUseable?: boolean
}

/** What the record is matched with: it has to be there before a form is made. */
export interface BaseLists {
  origins: Option[]
  grades: Option[]
  technicians: Option[]
  hobbies: Option[]
}

/** 0 is none. */
const chosenOf = (status?: Id | null) => (Number(status) ? status! : '')

/** 440106 lies in 440100 and 440000. */
function codesOf(district?: Id | null) {
  const code = `${district || ''}`
  return code ? [`${code.slice(0, 2)}0000`, `${code.slice(0, 4)}00`, code] : []
}

export function baseForm(record: MemberRecord, { origins, grades, technicians }: BaseLists): BaseForm {
  const named = (options: Option[], name?: string) => options.findLast(option => name && option.name === name)?.code
  const { origin, district, provinceName, cityName, districtName } = record
  const codes = codesOf(district)
  const hobbies = listOf(record.hobbiesList)
  return {
    nickName: record.nickname ?? '',
    name: record.name ?? '',
    phone: record.mobilePhone ?? '',
    email: record.email ?? '',
    gender: record.gender ?? '',
    birthday: record.birthday ?? '',
    hobbies: hobbies.flatMap(({ id }) => id ?? []),
    otherHobbies: hobbies
      .filter(({ id }) => (id ?? '') === '')
      .map(({ hobbiesName }) => hobbiesName)
      .join('、'),
    familyStatus: chosenOf(record.familyStatus),
    maritalStatus: chosenOf(record.maritalStatus),
    bearStatus: chosenOf(record.fertilityStatus),
    remark: record.remark ?? '',
    region: provinceName
      ? [provinceName, cityName, districtName].map((name, at) => ({ name: name ?? '', code: codes[at] ?? '' }))
      : [],
    districtCode: `${district || 440106}`,
    address: record.address ?? '',
    // some records have the name in place of the code
    origin: named(origins, origin) ?? origin ?? '',
    // only the name is known
    grade: named(grades, record.gradeName) ?? '',
    technician: record.belongingTechnician || (named(technicians, record.technicianName) ?? ''),
    isUseable: (record.status ?? '') === '' ? undefined : isOn(record.status),
  }
}

const PHONE = /^(?:(?:\+|00)86)?1[3-9]\d{9}$/

export function baseFaults({ phone, email }: BaseForm): Fault[] {
  const faults: Fault[] = []
  if (!phone) faults.push({ field: 'phone', answer: phone, say: '请输入手机号码' })
  else if (!PHONE.test(phone)) faults.push({ field: 'phone', answer: phone, say: '请输入正确格式的手机号码' })
  if (email && !isEmail(email)) faults.push({ field: 'email', answer: email, say: '请输入正确格式的邮箱' })
  return faults
}

/** A region that was never named keeps the codes that the record has. */
export function settingCmd(form: BaseForm, record: MemberRecord, hobbies: Option[]): MemberSettingCmd {
  const { phone, origin, grade, technician, gender, otherHobbies, region } = form
  const codes = region.length ? region.map(({ code }) => code) : codesOf(record.district)
  const chosen = hobbies.filter(({ code }) => form.hobbies.some(one => same(one, code)))
  return {
    id: record.id,
    nickname: form.nickName,
    name: form.name,
    mobilePhone: phone,
    email: form.email,
    gender: gender === '' ? null : gender,
    birthday: form.birthday,
    origin: origin === '' ? null : origin,
    // one that the lists lack is known by name only, and what is left out stays
    memberGradeId: grade || (record.gradeName ? undefined : null),
    belongingTechnician: technician || (record.technicianName ? undefined : null),
    hobbiesList: [
      ...chosen.map(({ code: hobbiesId, name: hobbiesName }) => ({ hobbiesId, hobbiesName })),
      ...(otherHobbies ? [{ hobbiesId: null, hobbiesName: otherHobbies }] : []),
    ],
    familyStatus: form.familyStatus,
    maritalStatus: form.maritalStatus,
    fertilityStatus: form.bearStatus,
    remark: form.remark,
    address: form.address,
    province: codes[0] || null,
    city: codes[1] || null,
    district: codes[2] || null,
    provinceName: region[0]?.name || null,
    cityName: region[1]?.name || null,
    districtName: region[2]?.name || null,
  }
}
