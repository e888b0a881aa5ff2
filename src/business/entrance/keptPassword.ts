import { getUserMobilePhone, getUserName } from '@/common/handler/userDataHandler'
import { same } from '@/common/utils/same'
import { read } from '@/shell'
import { getCredential, putCredential } from '@/shell/phone/credentials'
import { renewRemembered } from './useRememberedAccounts'

/**
 * After a change of the password the app goes on signing in by itself, and offers the account with the new one. What the
 * phone keeps may be another account's: whoever switches accounts types no password.
 */
export async function renewKeptPassword(old: string, now: string) {
  const isMine = (account: string) => [getUserName(), getUserMobilePhone()].some(own => same(own, account))
  await renewRemembered(isMine, old, now)
  const account = read('account')
  if (!account || !isMine(account)) return
  const kept = await getCredential('password').catch(() => '')
  if (kept === old) await putCredential('password', now)
}
