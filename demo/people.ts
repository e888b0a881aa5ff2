/*
 * Signs sample accounts in and tells later requests who is asking. Each login path looks an
 * account up in the one accounts table, checks the password or the code, and hands it to signedIn.
 * The token that comes back carries the account's id, and me reads it from the next request. Other
 * modules edit the same table, so a changed password counts at the next login.
 */
import type { CompanyUserLoginVo } from '@/common/handler/userDataHandler'
import {
  appLogout,
  changeUserLogin,
  companyUserLogin,
  findSameMobilePhoneUser,
  findSameMobilePhoneUserNoToken,
  login,
} from '@/common/net/generalApi'
import type { Visits } from './kit'
import { answer, caller, refuse, table } from './kit/server'
import { companyCodes, fewCodes, staffCodes } from './permissions'

/** Who works here. All of them sign in with the same password, or with the code 123456. */

export const PASSWORD = 'demo2026'
export const CODE = '123456'

export interface Account {
  id: number
  name: string
  realName: string
  mobilePhone: string
  type: string
  companyId: number
  /**
   * The path of company ids from the top down, ending in companyId: 34 under 12 gives 0,12,34.
   */
  companyCode: string
  permissions: string[]
  storeOperatorFlag?: number
  /** Where it isn't the usual one. */
  password?: string
}

/**
 * 3001 and 3002 share one phone number, and so do 3004 and 3005, so a login by phone can find two
 * accounts.
 */
export const accounts = table<Account>(() => [
  {
    id: 3001,
    name: 'linxi',
    realName: '林夕',
    mobilePhone: '13800138000',
    type: 'storeAdmin',
    companyId: 34,
    companyCode: '0,12,34',
    permissions: staffCodes,
  },
  {
    id: 3002,
    name: 'zhoumin',
    realName: '周敏',
    mobilePhone: '13800138000',
    type: 'technician',
    companyId: 35,
    companyCode: '0,12,35',
    permissions: staffCodes,
  },
  {
    id: 3003,
    name: 'gaoyuan',
    realName: '高远',
    mobilePhone: '13900139000',
    type: 'companyAdmin',
    companyId: 12,
    companyCode: '0,12',
    permissions: companyCodes,
  },
  {
    id: 3004,
    name: 'heqing',
    realName: '何青',
    mobilePhone: '13805710041',
    type: 'storeAdmin',
    companyId: 39,
    companyCode: '0,12,39',
    permissions: fewCodes,
  },
  {
    id: 3005,
    name: 'sunyue',
    realName: '孙悦',
    mobilePhone: '13805710041',
    type: 'storeAdmin',
    companyId: 41,
    companyCode: '0,12,41',
    permissions: staffCodes,
    storeOperatorFlag: 1,
  },
])

/** What signing in answers: the token is the account's id, so that every later request tells who asks. */
export function signedIn(account: Account): CompanyUserLoginVo {
  // Taking password out here keeps it out of companyUserVo; permissions travel beside the account,
  // not in it.
  const { permissions, password, ...companyUserVo } = account
  return { token: `demo-${account.id}`, companyUserVo, permissions }
}

/**
 * For the token demo-3001 this looks up the string 3001, although ids are numbers. With no match
 * the request is refused with 401.
 */
export const me = () => accounts.find(caller().replace('demo-', '')) ?? refuse('请先登录', 401)

export const opens = (account: Account, password?: string) => password === (account.password ?? PASSWORD)

answer(login, ({ userName, password }) => {
  const account = accounts.rows.find(one => one.name === userName)
  return account && opens(account, password) ? signedIn(account) : refuse('账号密码错误')
})

/** A name or a phone number, which several accounts may share. */
const answering = (to: string) => accounts.rows.filter(one => one.name === to || one.mobilePhone === to)

answer(companyUserLogin, ({ account, password, verifyCode, loginUserId }) => {
  if (verifyCode && verifyCode !== CODE) refuse('验证码错误')
  // With the right code no password is compared; an empty code counts as none, and the password
  // decides.
  const found = answering(account).filter(one => verifyCode || opens(one, password))
  // A single match signs in whatever loginUserId says. With two, the first call gets
  // satisfyUserList and the second names the chosen id, which must be a number to match.
  const user = found.length > 1 ? found.find(one => one.id === loginUserId) : found[0]
  if (user) return { companyUserLoginVo: signedIn(user) }
  return found.length ? { satisfyUserList: found } : refuse('账号密码错误')
})

answer(findSameMobilePhoneUserNoToken, ({ mobilePhone }) => answering(mobilePhone))
answer(findSameMobilePhoneUser, ({ mobilePhone }) => answering(mobilePhone))
answer(changeUserLogin, ({ targetUserId }) => signedIn(accounts.find(targetUserId) ?? refuse('账号不存在')))
answer(appLogout, () => undefined)

export const visits: Visits = {
  'pages/splash/splash': { as: 'nobody' },
  'pages/singStore-login/index': { as: 'nobody' },
  'pages/login/login': { as: 'nobody' },
  'pages/singStore-home/change-account': {},
}
