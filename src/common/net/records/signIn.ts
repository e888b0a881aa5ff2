import type { CompanyUserLoginVo } from '@/common/handler/userDataHandler'
import type { Id } from './common'

/** With a password or with a verification code. */
export interface SignIn {
  account: string
  password?: string
  verifyCode?: string
  /** The account that was chosen where several share the phone number. */
  loginUserId?: Id
}

export interface SignInReply {
  /** Several accounts answer to this name or number: nobody is signed in yet. */
  satisfyUserList?: { id: Id; name: string; type: string }[]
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

export interface Registration {
  /** The store's name is its account name. */
  account: string
  mobilePhone: string
  verifyCode: string
}
