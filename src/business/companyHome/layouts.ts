import { type HomeFunctionEntry, layoutOf } from '../home/layouts'

/** What a company's home starts with. Entries have no code of their own: a panel asks for its code where it is drawn. */

export const FUNCTIONS = 'home_function_Operator_list'
export const PANELS = 'home_OAS_statistics_list'
const OTHER_PANELS = 'home_OAS_otherStatistics_list'

const entries = (names: string): HomeFunctionEntry[] => names.split(' ').map(name => ({ src: '', name }))

export const functions = entries(
  '预约订单 服务订单 私人卡订单 项目卡订单 化妆品订单 充值订单 设备管理 门店管理 库存管理 优惠券管理 关怀问候 会员数据 预约看板 预约管理 分享提成',
)
export const panels = entries(
  '目标营收 营收统计 消耗统计 平台营收统计 收款方式统计 赠送统计 转换率 到店率 预约到店率 服务项目统计 商品统计',
)
const otherPanels = entries('未消耗统计')

/** All tiles wait to be added, all panels are there until somebody takes them away. */
export const shownFunctions = () => layoutOf(FUNCTIONS, { shown: [], pool: functions }).shown
export const shownPanels = () => layoutOf(PANELS, { shown: panels, pool: [] }).shown
export const shownOtherPanels = () => layoutOf(OTHER_PANELS, { shown: otherPanels, pool: [] }).shown
