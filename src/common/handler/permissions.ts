import { readFixed, switchTab, tabBar, tabItems, write } from '@/shell'
import { listOf } from '../utils/listOf'
import type { PermissionCode } from './permissionCodes'
import { isCompanyAdmin, isTechnician } from './userDataHandler'

export type { PermissionCode }

/** What the signed-in user may see: by role, and by the codes that came with the sign-in. */

export function savePermissions(codes?: string[] | null) {
  const held = listOf(codes)
  console.info('permissions', held.join())
  write('Permissions', held)
}

/** A code that is written out must be one of the known; one that comes with data may be any text. */
export function validPermissions<Code extends string>(code: string extends Code ? Code : PermissionCode): boolean {
  return (readFixed<string[]>('Permissions') || []).includes(code)
}

type Role = 'storeAdmin' | 'companyAdmin' | 'technician' | 'operator'

const role = (): Role => (isTechnician() ? 'technician' : isCompanyAdmin() ? 'companyAdmin' : 'storeAdmin')

/** Whose each item of the tab bar is, and the code that it needs. No account has the operators' role. */
const items: [owner: Role, code?: PermissionCode][] = [
  ['storeAdmin', 'singStoreHomeShow'],
  ['storeAdmin', 'singStoreMemberShow'],
  ['storeAdmin', 'singStoreStagingShow'],
  ['storeAdmin'],
  ['companyAdmin', 'appAdminHomeShow'],
  ['companyAdmin', 'appAdminOprShow'],
  ['companyAdmin', 'appAdminMemberShow'],
  ['companyAdmin', 'appAdminStatisticsShow'],
  ['companyAdmin'],
  ['technician', 'beauticianShowHome'],
  ['technician', 'beauticianShowMember'],
  ['technician', 'beauticianShowWorkbench'],
  ['technician'],
  ['operator'],
  ['operator'],
  ['operator'],
  ['operator'],
]

function visible() {
  const own = role()
  return items.map(([owner, code]) => owner === own && (!code || validPermissions(code)))
}

export function checkTabBar() {
  tabBar.shown = visible()
}

/** Sends whoever has just signed in to the first tab page they may see. */
export const checkToHome = () => switchTab(tabItems()[visible().indexOf(true)]!.route)
