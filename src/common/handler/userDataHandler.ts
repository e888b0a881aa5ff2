import { read, remove, write } from '@/shell'
import type { Flag } from '../net/records/common'
import { isOn } from '../utils/same'

/** The signed-in user, kept on the phone until sign-out. */

export interface CompanyUserVo {
  id: number | string
  companyId: number | string
  /** Ids of the companies above the user's own, led by the root 0 and parted by commas. */
  companyCode: string
  name: string
  type: string
  gradeId?: number | string
  avatar?: string
  mobilePhone?: string
  promotionCode?: string
  realName?: string
  email?: string
  birthday?: string
  /** The store belongs to an operator. */
  storeOperatorFlag?: Flag
  companyVo?: { name?: string | null } | null
}

export interface CompanyUserLoginVo {
  token: string
  companyUserVo: CompanyUserVo
  permissions: string[]
}

const technicianTypes = ['technician', 'consultingAssistant', 'consultingDirector', 'consultant', 'mentor', 'staff']

const entries = {
  token_key: (user: CompanyUserLoginVo) => user.token,
  user_companyId_key: user => user.companyUserVo.companyId,
  user_companyCode_key: user => user.companyUserVo.companyCode,
  user_name_key: user => user.companyUserVo.name,
  user_type_key: user => user.companyUserVo.type,
  grade_key: user => user.companyUserVo.gradeId,
  user_avatar_key: user => user.companyUserVo.avatar,
  user_mobilePhone_key: user => user.companyUserVo.mobilePhone,
  userInfo: user => user.companyUserVo,
} satisfies Record<string, (user: CompanyUserLoginVo) => unknown>

export function saveData(user: CompanyUserLoginVo) {
  for (const [key, value] of Object.entries(entries)) write(key, value(user))
}

/** What lives as long as somebody is signed in, like a connection of theirs, says here how it ends. */
export const endsWithSession = new Set<() => void>()
export const endSession = () => {
  for (const end of endsWithSession) end()
}

export function removeData() {
  for (const key of Object.keys(entries)) remove(key)
}

export const getToken = () => read<string>('token_key')
export const getUserCompanyId = () => read<number | string>('user_companyId_key')
export const getUserCompanyCode = () => `${read<string | null>('user_companyCode_key') ?? ''}`
export const getUserName = () => read<string>('user_name_key')
export const getUserType = () => read<string>('user_type_key')
export const getGradeId = () => read<number | string>('grade_key')
export const getUserAvatar = () => read<string>('user_avatar_key')
export const getUserMobilePhone = () => read<string>('user_mobilePhone_key')
export const getUserInfo = () => read<CompanyUserVo>('userInfo')
/** Of the user's own store; where the sign-in told none, the account is called so. */
export const getOwnStoreName = () => (getUserInfo() || undefined)?.companyVo?.name ?? getUserName()
/** Most requests know a technician by it, some by the stored `userId`. */
export const getOwnId = () => (getUserInfo() || undefined)?.id ?? ''
/** The code that company settings are read with. */
export const getUserTopCompany = () => getUserCompanyCode().split(',').slice(0, 2).join(',')

export const isTechnician = () => technicianTypes.includes(getUserType())
export const isStoreAdmin = () => getUserType() === 'storeAdmin'
/** Everybody who is neither technician-like nor a store administrator. */
export const isCompanyAdmin = () => !isTechnician() && !isStoreAdmin()
/** Whether the user's store belongs to an operator. */
export const isOfOperator = () => isOn((getUserInfo() || undefined)?.storeOperatorFlag)
export const isTavraCompany = () => getUserCompanyCode().startsWith('0,959')
