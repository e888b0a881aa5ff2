import type { PartnerConfig, PartnerProduct, PartnerRightsItem } from '@/common/net/records/partner'
import { isOn, same } from '@/common/utils/same'

/** The fixed terms of a partner's identity. Duties and rights are known by their names. */

export const partnerTypes = ['普通合伙', '机构合伙', '自媒体合伙']
export const costWays = ['到客户账号余额', '到平台账户', '到运营商账户']

/** With the unit of its target. */
export const duties: Record<string, string> = {
  每月新客人数最低标准: '人',
  每月的客户成交额最低标准: '元',
  每月客流量必须满足: '人',
  每月客流量应满足: '人',
  每月大单金额客户数需达到: '人以上',
  合伙期间留存客户数需达到: '人以上',
  合伙期间内升单客户数需要满足: '人以上',
  合伙期间内升单金额需要满足: '以上',
}

/** One way to state a single value; `note` follows on a line of its own. */
export interface Amount {
  orderCommissionType: 0 | 1
  says: string
  unit: string
  note?: string
  /** What it says once it is settled, where that is something else. */
  reads?: string
}

/** In which of the ways an item states its value. */
export const wayOf = (ways: Amount[], { orderCommissionType }: PartnerRightsItem) =>
  ways.find(way => same(way.orderCommissionType, orderCommissionType)) ?? ways[0]!

/** What a right holds: bands with a share each, products with a value each, or a single value. */
export type Terms = { name: string; unit: '元' | '人' } | { txt: ForRight; tips: string } | { amounts: Amount[] }

export const rights: Record<string, Terms> = {
  每月营业额阶梯分成: { name: '营业额满足', unit: '元' },
  按照产品分成: { txt: '指定产品分成', tips: '' },
  根据客流量阶梯分成: { name: '客流量满足', unit: '人' },
  根据新客数量分成: { amounts: [{ orderCommissionType: 1, says: '一个新客对应给予', unit: '元。' }] },
  根据留存客户数量分成: {
    amounts: [{ orderCommissionType: 1, says: '一个留存客户对应给予', unit: '元。', reads: '根据留存客户数量分成' }],
  },
  根据订单分成: {
    amounts: [
      { orderCommissionType: 1, says: '每笔订单收费', unit: '元。' },
      { orderCommissionType: 0, says: '按照订单金额百分比', unit: '%' },
    ],
  },
  按照月升单金额阶梯分成: { name: '升单金额满足', unit: '元' },
  优惠折扣: {
    amounts: [
      { orderCommissionType: 0, says: '项目优惠折扣最低可以给', unit: '折，超出', note: '部分金额直接给到合伙人。' },
    ],
  },
  指定项目折扣优惠: { txt: '指定产品', tips: '超出部分金额直接给到合伙人。' },
  按照人员阶梯计算: { name: '人员满足', unit: '人' },
}

/** What products are picked for, and what each of them gets. */
export const purposes = {
  自选合伙产品: { label: '最低可享折扣', unit: '折', key: 'minDiscount' },
  指定产品分成: { label: '分成比例', unit: '%', key: 'incomeData' },
  指定产品: { label: '优惠折扣', unit: '折', key: 'incomeData' },
} as const
export type Purpose = keyof typeof purposes
type ForRight = Exclude<Purpose, '自选合伙产品'>

export const kinds: Record<string, { name: string; color: string }> = {
  service: { name: '服务项目', color: '#3B5BF9' },
  card: { name: '项目卡', color: '#F9A13B' },
  goods: { name: '商品', color: '#3B5BF9' },
  suit: { name: '套装', color: '#3B9BF9' },
}

/** Two kinds may share an id. */
export const keyOf = ({ type, id }: Pick<PartnerProduct, 'id' | 'type'>) => `${type} ${id}`
export const isProduct = (one: Pick<PartnerProduct, 'id' | 'type'>, type?: string, id?: unknown) =>
  one.type === type && same(one.id, id)

export const titleOf = ({ type }: Pick<PartnerConfig, 'type'>) =>
  `超级合伙人${partnerTypes[Number(type)] ?? partnerTypes.at(-1)}`
export const cycleText = ({ cycle }: Pick<PartnerConfig, 'cycle'>) => (Number(cycle) > 0 ? `${cycle}个月` : '--')
export const costText = ({ needCostFlag, cost, costWay }: Pick<PartnerConfig, 'needCostFlag' | 'cost' | 'costWay'>) =>
  isOn(needCostFlag) ? `¥${cost ?? 0}${costWays[Number(costWay)] ?? costWays.at(-1)}` : '¥0'

/** Asked before an identity is deleted. */
export const removal = { content: '确定要删除该用户的合伙申请' }
