import { saveData } from '@/common/handler/userDataHandler'
import { write } from '@/shell'
import { accounts, signedIn } from '../staff/people'

/** Roles that sample visits and tests name; the value is the account's type. */
export type Role = 'storeAdmin' | 'companyAdmin' | 'technician' | 'nobody'

/** Leaves on the phone what a finished sign-in leaves there. */
export function signInAs(role: Role) {
  const account = accounts.rows.find(one => one.type === role)
  if (!account) return
  const user = signedIn(account)
  saveData(user)
  write('Permissions', user.permissions)
  write('userId', account.id)
  for (const key of ['promotionCode', 'realName', 'email', 'birthday'] as const) write(key, user.companyUserVo[key])
}

/** What the phone then keeps, by role: a browser check starts with it. */
export function sessions(): Record<Role, Record<string, string>> {
  const kept = (role: Role) => {
    const entries = new Map<string, string>()
    globalThis.localStorage = {
      getItem: (key: string) => entries.get(key) ?? null,
      setItem: (key: string, value: string) => entries.set(key, value),
      removeItem: (key: string) => entries.delete(key),
    } as unknown as Storage
    signInAs(role)
    // first-use hints would cover what a check looks at
    for (const key of [
      'homeFirst',
      'homeFirstHint',
      'billingFirst',
      'memberFirst',
      'serviceFirst',
      'cardFirst',
      'suitFirst',
      'goodsFirst',
      'subscribeFirst',
      'verifyFirst',
      'staffFirst',
      'rolesFirst',
      'scheduling-tips-1',
    ])
      write(key, 1)
    return Object.fromEntries(entries)
  }
  return {
    storeAdmin: kept('storeAdmin'),
    companyAdmin: kept('companyAdmin'),
    technician: kept('technician'),
    nobody: {},
  }
}
