import type { CompanyUserLoginVo } from '../../handler/userDataHandler'
import type { Id } from './common'

/** With a password or with a verification code. */
export interface SignIn {
  account: string
  password?: string
  verifyCode?: string
  /** The account that was chosen where several share the phone number. */
  loginUserId?: Id
}

/** One of the accounts that share a name or phone number. */
export interface SameUser {
  id: Id
  name: string
  type: string
  companyId?: Id
}

/** Signs in as another account of the same phone number. */
export interface AccountSwitch {
  /** The push service's id of this phone. */
  cid: string
  targetUserId: Id
}

export interface SignInReply {
  /** Several accounts answer to this name or number: nobody is signed in yet. */
  satisfyUserList?: SameUser[] | null
  companyUserLoginVo?: CompanyUserLoginVo
}

export interface VerifyCodeUse {
  mobilePhone: string
  useType: 'login' | 'register' | 'forgetPassword'
}

export interface VerifyCodeReply {
  /** False: no message went out, and `msg` says why. */
  flag: boolean
  msg?: string
}

/** Without a password it only asks which accounts hold the number. */
export interface PasswordReset {
  mobilePhone?: string
  verifyCode?: string
  forgetUserId: Id
  password?: string
}

export interface PasswordChange {
  oldPassword: string
  newPassword: string
  newPasswordAgain: string
}

export interface Registration {
  /** The store's name is its account name. */
  account: string
  mobilePhone: string
  verifyCode: string
}
