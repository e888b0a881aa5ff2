import { companyUserLogin } from '@/common/net/generalApi'
import type { SignIn, SignInReply } from '@/common/net/records/signIn'
import { isRefusal, lacks } from '@/common/net/Service'
import { send } from '@/components/forms/useSubmit'

/** All ways to sign in answer the user; those that are typed, nobody where account and password don't belong together. */

export const logIn = async (sent: SignIn): Promise<SignInReply> => (await send(companyUserLogin, sent)).data ?? lacks()

async function tryToLogIn(sent: SignIn) {
  try {
    return await logIn(sent)
  } catch (error) {
    if (isRefusal(error) && error.msg === '账号密码错误') return
    throw error
  }
}

const userOf = (reply: SignInReply | undefined) => reply && (reply.companyUserLoginVo ?? lacks())

/** Where several accounts answer to the name, the first of them signs in. */
export async function signInByPassword(account: string, password: string) {
  const reply = await tryToLogIn({ account, password })
  const [first] = reply?.satisfyUserList ?? []
  if (!first) return userOf(reply)
  const second = await tryToLogIn({ account: first.name, password })
  // those who share name and password are told apart by text message only
  return second?.satisfyUserList?.length ? second.companyUserLoginVo : userOf(second)
}

/** Where several accounts hold the phone number, the store administrator's signs in, or else the first. */
export async function signInByCode(account: string, verifyCode: string) {
  const reply = await logIn({ account, verifyCode })
  const users = reply.satisfyUserList ?? []
  const chosen = users.find(({ type }) => type === 'storeAdmin') ?? users[0]
  return userOf(chosen ? await tryToLogIn({ account, verifyCode, loginUserId: chosen.id }) : reply)
}
