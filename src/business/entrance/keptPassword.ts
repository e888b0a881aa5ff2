import { getUserMobilePhone, getUserName } from '@/common/handler/userDataHandler'
import { same } from '@/common/utils/same'
import { read } from '@/shell'
import { getCredential, putCredential } from '@/shell/phone/credentials'

/**
 * The app goes on signing in by itself after a change of the password. What the phone keeps for that may be another
 * account's: whoever switches accounts types no password.
 */
export async function renewKeptPassword(old: string, now: string) {
  const account = read('account')
  if (!account || ![getUserName(), getUserMobilePhone()].some(own => same(own, account))) return
  const kept = await getCredential('password').catch(() => '')
  if (kept === old) await putCredential('password', now)
}
