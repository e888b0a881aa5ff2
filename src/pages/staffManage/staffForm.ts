import { typeOf } from '@/business/staff/actions'
import type { Flag, Id } from '@/common/net/records/common'
import type { Role } from '@/common/net/records/role'
import type { Company, StaffDetail, StaffProfile } from '@/common/net/records/staff'
import type { StoreService } from '@/common/net/records/store'
import { pictureAt, type UploadItem } from '@/common/net/upload'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import { isMobilePhone } from '@/components/forms/useCodeCountdown'
import type { Fault } from '@/components/forms/useValidation'

export const emptyForm = () => ({
  companyData: {} as Partial<Company>,
  type: '',
  roleIds: [] as Id[],
  name: '',
  /** 0 female, 1 male. */
  sex: '' as Flag,
  avatar: [] as UploadItem[],
  mobilePhone: '',
  birthday: '',
  email: '',
  gradeId: '' as Id,
  selectServiceList: [] as Pick<StoreService, 'goodsId' | 'goodsName' | 'typeName'>[],
  /** 0 employed, 1 left; of the next one, after a save, nothing is said yet. */
  jobStatus: 0 as Flag,
})
type StaffForm = ReturnType<typeof emptyForm>

export const rolesOf = ({ roleIds }: Pick<StaffDetail, 'roleIds'>) => (roleIds || '').split(',').filter(Boolean)

/** Lists and details name some things differently. */
export const formOf = (person: StaffDetail): StaffForm => ({
  companyData: { id: person.companyId, name: person.companyVo?.name ?? person.companyName },
  type: typeOf(person),
  roleIds: rolesOf(person),
  name: person.name ?? '',
  sex: person.sex ?? '',
  avatar: person.avatar ? [pictureAt(person.avatar)] : [],
  mobilePhone: person.mobilePhone || person.phone || '',
  birthday: person.birthday ?? '',
  email: person.email ?? '',
  gradeId: person.gradeId ?? '',
  selectServiceList: listOf(person.skill).map(service => ({ ...service, goodsId: service.id })),
  jobStatus: person.jobStatus ?? '',
})

/** Whether leaving has something to ask for: what is chosen by itself, as the own company, is not. */
export const isBegun = (form: StaffForm) =>
  [form.name, form.sex, form.mobilePhone, form.birthday, form.email, form.type, form.gradeId].some(one => one !== '') ||
  form.avatar.length > 0 ||
  same(form.jobStatus, 1)

/** Those that are chosen, in the order of the company's list. */
const chosen = ({ roleIds }: StaffForm, roles: Role[]) =>
  roles.filter(({ id }) => roleIds.some(one => same(one, id))).map(({ id }) => id)

export function faultsOf(form: StaffForm, roles: Role[]): Fault[] {
  const { companyData, type, name, sex, mobilePhone } = form
  const answers: [field: string, answer: unknown, isMissing: boolean, say: string][] = [
    ['companyData', companyData.id, !companyData.id, '请选择所属公司'],
    ['type', type, !type, '请选择用户类型'],
    ['roleIds', chosen(form, roles).length, !chosen(form, roles).length, '请选择角色'],
    ['name', name, !name.trim(), '请输入姓名'],
    ['sex', sex, sex === '', '请选择性别'],
    ['mobilePhone', mobilePhone, !mobilePhone, '请输入手机号码'],
    ['mobilePhone', mobilePhone, !isMobilePhone(mobilePhone), '请输入正确的手机号码'],
  ]
  return answers.flatMap(([field, answer, isMissing, say]) => (isMissing ? { field, answer, say } : []))
}

/** What is stored of an `edited` account may have been left out of its record: left empty here, it stays as it is. */
export function bodyOf(form: StaffForm, roles: Role[], edited?: StaffDetail): StaffProfile {
  const { companyData, name, sex, avatar, mobilePhone, birthday, email, type, gradeId, jobStatus } = form
  const isTechnician = type === 'technician'
  const filled = <Value>(value: Value, told: unknown) => (edited && value === '' && told == null ? undefined : value)
  return {
    ...(edited && { id: edited.id }),
    companyId: companyData.id!,
    roleIds: chosen(form, roles).join(),
    name,
    realName: name,
    sex,
    avatar: filled(avatar[0]?.url ?? '', edited?.avatar),
    mobilePhone,
    birthday: filled(birthday, edited?.birthday),
    email: filled(email, edited?.email),
    skillIds: isTechnician ? filled(form.selectServiceList.map(({ goodsId }) => goodsId).join(), edited?.skill) : '',
    jobStatus: jobStatus === '' && !edited ? 1 : filled(jobStatus, edited?.jobStatus),
    type,
    ...(isTechnician && { accountStatus: 'valid', gradeId: filled(gradeId, edited?.gradeId) }),
    ...(type === 'staff' && { status: 'valid' }),
  }
}
