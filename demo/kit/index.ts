import type { Query } from '@/shell/pages'
import type { Role } from './sessions'

/** Gathers the areas: whoever imports this has the whole stand-in server, its sample accounts and visits. */

/** How a page is opened to look at it: by whom, and with which values. */
export interface Visit {
  as?: Role
  query?: Query
}

export type Visits = Record<string, Visit>

const areas = import.meta.glob<{ visits?: Visits }>('../*.ts', { eager: true })

export const visits: Visits = Object.assign({}, ...Object.values(areas).map(area => area.visits))

export * from './server'
export { type Role, sessions } from './sessions'
