import type { Id } from './common'

/** What staff may see: of all data (1), their department's (2), also those below it (3), or their own (4). */
export type DataScope = 1 | 2 | 3 | 4

export interface Role {
  id: Id
  name: string
  remark?: string
  dataScope?: DataScope | 0
  /** "admininstrator" is the built-in one. */
  code?: string
  createTime?: string
}

/** The record as it was loaded goes back with what the form changes. */
export interface RoleCmd extends Partial<Omit<Role, 'dataScope'>> {
  name: string
  dataScope: DataScope
  /** Joined by commas. */
  menuIds: string
}

export interface RoleQuery {
  pageNo: number
  pageSize: number
  descs: string
  keywords?: string
}

/** A menu that roles open. */
export interface SysResource {
  id: Id
  name: string
  subMenu?: SysResource[] | null
}

export interface MenuQuery {
  isCompanySelect: 1
  isDeleted: 0
  root: '-1'
  status: 1
  /** The form asks by site, the detail by role. */
  siteCode?: 'company-app'
  roleType?: 'company'
}

/** A menu that a role opens, at any depth. */
export interface RoleResource {
  resourceId: Id
}
