import type { EntryName } from '@/business/home/entryIcons'
import type { Layout } from '@/business/home/layouts'
import type { PermissionCode } from '@/common/handler/PermissionsHandler'

type Entry = [name: EntryName, validPermissions: PermissionCode]

// the first-use guide goes along the first five
const shown: Entry[] = [
  ['预约', 'singStoreStagingBook'],
  ['消耗', 'singStoreStagingWriteOff'],
  ['开单', 'singStoreStagingOpenOrder'],
  ['项目卡', 'singStoreStagingCard'],
  ['服务项目', 'singStoreStagingservice'],
  ['预约管理', 'singStoreStagingBookManage'],
  ['订单列表', 'singStoreStagingOrderList'],
  ['消耗列表', 'singStoreStagingWriteOffList'],
  ['排班管理', 'singStoreStagingSchedulingManage'],
  ['员工管理', 'singStoreStagingStaffManage'],
]

const pool: Entry[] = [
  ['角色管理', 'singStoreStagingRoleManage'],
  ['服务日志', 'singStoreStagingServiceLog'],
  ['转卡', 'singStoreStagingChangeCard'],
  ['转卡列表', 'singStoreStagingChangeCardList'],
  ['商品', 'singStoreStagingGoods'],
  ['套装', 'singStoreStagingSuit'],
]

const entry = ([name, validPermissions]: Entry) => ({ src: '', name, validPermissions })

/** The store home's grid before anybody has arranged it. */
export const entries: Layout = { shown: shown.map(entry), pool: pool.map(entry) }
