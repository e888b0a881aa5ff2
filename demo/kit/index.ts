import type { Query } from '@/shell/pages'
import { accounts, PASSWORD } from '../people'
import { allAnswer } from './server'
import type { Role } from './sessions'

/** Gathers the areas: whoever imports this has the whole stand-in server, its sample accounts and visits. */

/** How a page is opened to look at it: by whom, and with which values. */
export interface Visit {
  as?: Role
  query?: Query
}

export type Visits = Record<string, Visit>

const areas = import.meta.glob<{ visits?: Visits }>('../*.ts', { eager: true })

allAnswer()

export const visits: Visits = Object.assign({}, ...Object.values(areas).map(area => area.visits))

/** What a newcomer needs to sign in. */
export function greeting() {
  const lines = accounts.rows.map(
    ({ name, type, mobilePhone, realName }) => `    ${name.padEnd(12)}${type.padEnd(16)}${mobilePhone}  ${realName}`,
  )
  return `\n  Sample accounts, password ${PASSWORD}, code 123456:\n${lines.join('\n')}\n`
}

export * from './server'
export { type Role, sessions } from './sessions'
