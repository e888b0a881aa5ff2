import { isStoreAdmin, isTechnician } from '@/common/handler/userDataHandler'
import { remove } from '@/shell'

/** What staff may want to see on their home tab, each role its own. The phone keeps their choice, and whole entries. */

export interface HomeEntry {
  id: number
  name: string
  icon: string
  isCheck: boolean
  image?: string
  isDisabled?: boolean
}

export interface HomeList {
  /** Where the choice is kept. */
  key: string
  entries: HomeEntry[]
}

type Role = 'company' | 'store' | 'tech'
const ownRole = (): Role => (isStoreAdmin() ? 'store' : isTechnician() ? 'tech' : 'company')

/** Entries are written as their number and name. */
const listed = (key: string, texts: string, more?: Partial<HomeEntry>): HomeList => ({
  key,
  entries: texts.split(' ').map(text => {
    const [, id, name = ''] = /^(\d+)(.+)$/.exec(text)!
    return { id: Number(id), name, icon: '', isCheck: true, ...more }
  }),
})
const functionsOf = (key: string, texts: string) => listed(key, texts, { image: '', isDisabled: false })

const functions: Record<Role, HomeList> = {
  company: functionsOf(
    'home_function_list',
    '2门店管理 3库存管理 4活动管理 5服务项目 6优惠券管理 7项目卡管理 8分润管理 9年卡订单 10充值订单 11项目卡订单 12关怀问候 13会员数据 14分享提成 15预约看板 16预约管理',
  ),
  store: functionsOf(
    'home_function_list_store',
    '0预约订单 9项目卡订单 13私人卡订单 14化妆品订单 8充值订单 5技师管理 15回访管理 1设备管理 4项目卡管理 16财务管理 11库存管理 17日报管理 18评价管理 19会员签名 2服务项目 3检测管理 12工单管理 20关怀问候 21会员数据 23分享提成 24消耗订单 25预约看板 26预约管理',
  ),
  tech: functionsOf(
    'home_function_list_tech',
    '0预约订单 1日报管理 6工单管理 7化妆品订单 8充值订单 9考核 10项目卡订单 11回访任务 12耗材申请 13项目卡管理 14私人卡订单 15关怀问候 16消耗订单 17我的预约',
  ),
}

const summaries: Record<Role, HomeList> = {
  company: listed('home_statistics_list', '0订单汇总 1设备汇总 2会员汇总 3门店营收汇总 4门店汇总'),
  store: listed(
    'home_statistics_list_store',
    '3门店营收汇总 4会员汇总 7技师提成汇总 11耗材出入库汇总 0订单汇总 10技师数据汇总 8项目卡汇总 9回访汇总',
  ),
  tech: listed('home_statistics_list_tech', '1今日提成汇总 0回访汇总 2会员汇总 3今日客户汇总'),
}

export const ownFunctions = () => functions[ownRole()]
export const ownSummaries = () => summaries[ownRole()]

export function forgetChoices() {
  for (const { key } of [ownFunctions(), ownSummaries()]) remove(key)
}
