import { ask, forgetTabs, here, isLeft, lost, read, relaunch, write } from '@/shell'
import { putCredential } from '@/shell/phone/credentials'
import { appLogout } from '../net/generalApi'
import { lacks, SIGN_IN } from '../net/Service'
import { savePermissions } from './permissions'
import { type CompanyUserLoginVo, endSession, removeData, saveData } from './userDataHandler'

export interface Credentials {
  account: string
  password: string
}

/**
 * Makes this account the phone's own, and leaves nothing of the one before. With `credentials` the app signs in again
 * by itself at its next start. Where to go from here is the caller's: as a rule `checkToHome()`. Whoever has left the
 * page meanwhile stays who they are, and the caller doesn't go on.
 */
export async function finishSignIn(user: CompanyUserLoginVo | null | undefined, credentials?: Credentials) {
  if (isLeft()) return lost()
  if (!user?.token || !user.companyUserVo?.id) return lacks()
  // from here on it's done: the way to the new account's home is open wherever the user is
  here().at.page = undefined
  endSession()
  forgetTabs()
  saveData(user)
  const { id, promotionCode, realName, email, birthday } = user.companyUserVo
  const profile = { userId: id, promotionCode, realName, email, birthday, lastLoginTime: Date.now() }
  for (const [key, value] of Object.entries(profile)) write(key, value)
  savePermissions(user.permissions)
  if (!credentials) return
  write('account', credentials.account)
  await putCredential('password', credentials.password)
}

export const askToSwitch = () =>
  ask({ title: '确认切换账号吗？', content: '切换账号后登录需要重新输入账号密码，确认切换账号吗？' })

/** The phone belongs to nobody from now on. */
export function forgetUser() {
  removeData()
  endSession()
}

/** Signs out once the user has confirmed it. Nobody waits for the server: it works without a network too. */
export async function signOut() {
  if (!(await askToSwitch())) return
  void appLogout({ userId: read('userId'), cid: read('unipush-cid') })
  forgetUser()
  await relaunch(SIGN_IN)
}
