import type { StoreBaseData, StoreStatistics } from '@/common/net/records/store'

/** What a store has and does, in figures. */

type Lines<Data> = [label: string, key: keyof Data][]

export const dataTypeList = [
  { code: 1, name: '基本数据' },
  { code: 2, name: '会员统计' },
  { code: 3, name: '销售统计' },
  { code: 4, name: '营收统计' },
  { code: 5, name: '其他统计' },
]

const statistics: Record<number, Lines<StoreStatistics>> = {
  2: [
    ['会员总数', 'allCustomerCount'],
    ['今日新增会员', 'todayNewCustomerCount'],
    ['今日新增访客', 'todayNewVisitCustomerCount'],
  ],
  3: [
    ['销售商品数量', 'goodsOrderCount'],
    ['充值订单数量', 'rechargeOrderCount'],
    ['服务订单数量', 'serviceOrderCount'],
    ['项目卡订单数量', 'treatmentOrderCount'],
  ],
  4: [
    ['营收总金额', 'allIncome'],
    ['商品销售营收', 'goodsIncome'],
    ['充值营收', 'rechargeIncome'],
    ['服务营收', 'serviceIncome'],
    ['项目卡营收', 'treatmentIncome'],
  ],
  5: [['设备数量', 'devicesTotal']],
}

/** As they come; 0 as long as none have. */
export const statisticsFigures = (type: number, data?: StoreStatistics) =>
  (statistics[type] ?? []).map(([label, key]) => [label, data ? (data[key] ?? '') : 0] as const)

/** Rooms are counted; of the rest nobody knows where the store has never told it. */
const base: [...Lines<StoreBaseData>[number], none: '0' | '-'][] = [
  ['房间数', 'roomNum', '0'],
  ['床位数', 'bedNum', '0'],
  ['折旧年限', 'depreciableLife', '-'],
  ['年房租金', 'yearlyRental', '-'],
  ['装修费用', 'fitmentFee', '-'],
]
export const baseFigures = (data?: StoreBaseData) =>
  base.map(([label, key, none]) => [label, data ? (Number(data[key] ?? 0) === 0 ? none : data[key]) : 0] as const)
