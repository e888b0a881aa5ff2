import type { HandBack } from '@/common/handBack'
import type { Query } from '@/shell'
import { accounts, PASSWORD } from '../staff/people'
import { answered } from './areas'
import { announce } from './server'
import type { Role } from './sessions'

/** The whole stand-in server. An area's file is loaded when an endpoint that it answers is first asked. */

/** How a page is opened to look at it: by whom, with which values, and what is on it then. */
export interface Visit {
  as?: Role
  query?: Query
  /** What the phone keeps beside the sign-in. */
  kept?: Record<string, unknown>
  /** What pickers hand back once the page has come, one after the other. */
  picked?: { [Name in keyof HandBack]?: Parameters<HandBack[Name]> }
  /** What is tapped then: what reads so or, where it is an icon, is called so. */
  taps?: string[]
}

export type Visits = Record<string, Visit>

const areas = import.meta.glob<{ visits?: Visits }>(['../*/*.ts', '!../{kit,gallery}/*', '!../*/*.test.ts'])

const takenBy = new Map<string, string>()
for (const { endpoint, file } of answered()) {
  if (!endpoint) continue
  const address = `${endpoint.method} ${endpoint.service}${endpoint.path.replace(/\?.*/, '').replace(/\{\w+\}/g, '{}')}`
  // else the file that is loaded last would win, another one here than there
  if (takenBy.has(address)) throw new Error(`${takenBy.get(address)} and ${file} both answer ${address}`)
  takenBy.set(address, file)
  announce(endpoint, areas[`../${file}`]!)
}

/** The sample visits of all areas. */
export async function allVisits(): Promise<Visits> {
  const loaded = await Promise.all(Object.values(areas).map(load => load()))
  return Object.assign({}, ...loaded.map(area => area.visits))
}

/** What a newcomer needs to sign in. */
export function greeting() {
  const lines = accounts.rows
    .slice(0, 5)
    .map(
      ({ name, type, mobilePhone, realName }) => `    ${name.padEnd(12)}${type.padEnd(16)}${mobilePhone}  ${realName}`,
    )
  return `\n  Sample accounts, password ${PASSWORD}, code 123456:\n${lines.join('\n')}\n`
}

export * from './server'
export { answerInstead as answer } from './server'
export { type Role, sessions } from './sessions'
