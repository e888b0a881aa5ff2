import { gridOf } from '@/business/home/layouts'

/** The operators' grid; the first-use guide goes along the first five. */
export const entries = gridOf(
  [
    ['预约', 'operatorStagingBook'],
    ['消耗', 'operatorStagingWriteOff'],
    ['开单', 'operatorStagingOpenOrder'],
    ['项目卡', 'operatorStagingCard'],
    ['服务项目', 'operatorStagingService'],
    ['预约管理', 'operatorStagingBookManage'],
    ['订单列表', 'operatorStagingOrderList'],
    ['消耗列表', 'operatorStagingWriteOffList'],
    ['服务日志', 'operatorStagingServiceLog'],
    ['商品', 'operatorStagingGoods'],
  ],
  [['套装', 'operatorStagingSuit']],
)
