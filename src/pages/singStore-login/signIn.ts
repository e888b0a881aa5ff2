import { dataOf, lacks } from '@/business/entrance/dataOf'
import { companyUserLogin } from '@/common/net/generalApi'
import type { SignIn, SignInReply } from '@/common/net/records/signIn'
import { isRefusal } from '@/common/net/Service'

/** Both ways to sign in answer the user, or nobody where account and password don't belong together. */

async function send(sent: SignIn): Promise<SignInReply | undefined> {
  try {
    return (await dataOf(companyUserLogin(sent))) ?? lacks()
  } catch (error) {
    if (isRefusal(error) && error.msg === '账号密码错误') return
    throw error
  }
}

const userOf = (reply: SignInReply | undefined) => reply && (reply.companyUserLoginVo ?? lacks())

/** Where several accounts answer to the name, the first of them signs in. */
export async function signInByPassword(account: string, password: string) {
  const reply = await send({ account, password })
  const [first] = reply?.satisfyUserList ?? []
  if (!first) return userOf(reply)
  const second = await send({ account: first.name, password })
  // those who share name and password are told apart by text message only
  return second?.satisfyUserList?.length ? second.companyUserLoginVo : userOf(second)
}

/** Where several accounts hold the phone number, the store administrator's signs in, or else the first. */
export async function signInByCode(account: string, verifyCode: string) {
  const reply = (await dataOf(companyUserLogin({ account, verifyCode }))) ?? lacks()
  const users = reply.satisfyUserList ?? []
  const chosen = users.find(({ type }) => type === 'storeAdmin') ?? users[0]
  return userOf(chosen ? await send({ account, verifyCode, loginUserId: chosen.id }) : reply)
}
