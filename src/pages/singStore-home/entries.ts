import { gridOf } from '@/business/home/layouts'

/** The store home's grid; the first-use guide goes along the first five. */
export const entries = gridOf(
  [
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
  ],
  [
    ['角色管理', 'singStoreStagingRoleManage'],
    ['服务日志', 'singStoreStagingServiceLog'],
    ['转卡', 'singStoreStagingChangeCard'],
    ['转卡列表', 'singStoreStagingChangeCardList'],
    ['商品', 'singStoreStagingGoods'],
    ['套装', 'singStoreStagingSuit'],
  ],
)
