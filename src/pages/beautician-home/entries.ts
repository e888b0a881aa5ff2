import { gridOf } from '@/business/home/layouts'

/** The technicians' grid; the first-use guide goes along the first five. */
export const entries = gridOf(
  [
    ['预约', 'beauticianWorkbenchBook'],
    ['消耗', 'beauticianWorkbenchWriteOff'],
    ['开单', 'beauticianWorkbenchOpenOrder'],
    ['项目卡', 'beauticianWorkbenchCard'],
    ['服务项目', 'beauticianWorkbenchservice'],
    ['预约列表', 'beauticianWorkbenchBook'],
    ['订单列表', 'beauticianWorkbenchOrderList'],
    ['写日报', 'beauticianWorkbenchDailyReport'],
    ['回访任务', 'beauticianWorkbenchCustomerInterview'],
    ['关怀问候', 'beauticianWorkbenchRegardsConcerns'],
  ],
  [
    ['消耗列表', 'beauticianWorkbenchWriteOffList'],
    ['服务日志', 'beauticianWorkbenchServiceLog'],
  ],
)
