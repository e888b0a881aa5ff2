import { serviceTypes, type Type, type TypeTree } from '@/business/catalogue/types/kinds'
import type { PermissionCode } from '@/common/handler/permissions'
import { getProjectAnalysisList, getProjectCardAnalysisList } from '@/common/net/generalApi'
import type { SelfCheckItem, SelfCheckQuery } from '@/common/net/records/labelAnalysis'
import { listOf } from '@/common/utils/listOf'
import type { ListReply } from '@/components/lists/rowsOf'

interface Metric {
  name: string
  text: (item: SelfCheckItem) => string
  tip?: string
}

export interface SelfCheck {
  title: string
  load: (page: number, query: SelfCheckQuery) => Promise<ListReply<SelfCheckItem>>
  types: TypeTree<Type>
  typeKey: 'serviceTypeIdList' | 'typeList'
  sortedBy: string[]
  /** What the server gets for its own order. */
  unsorted?: []
  /** The first three always show. */
  metrics: Metric[]
  /** `key` is what the catalogue calls the word that it is searched by. */
  manage: { name: string; code?: PermissionCode; route: string; key: string }
}

type Amount = 'saleAmount' | 'grossMarginAmount'
type Ratio = 'salesRatio' | 'consumedRatio' | 'consumedCardRatio' | 'grossMarginRatio'
const yuan = (name: string, key: Amount, tip?: string): Metric => ({ name, tip, text: item => `¥${item[key] || 0}` })
const percent = (name: string, key: Ratio, tip: string): Metric => ({ name, tip, text: item => `${item[key] || 0}%` })
const repurchases = (tip: string): Metric => ({
  name: '复购率',
  tip,
  text: ({ repeatPurchasesRatioList }) =>
    listOf(repeatPurchasesRatioList)
      .map(({ fieldOne, fieldTwo }) => `复购${fieldOne || 0}次(${fieldTwo || 0}%)`)
      .join('，'),
})
const penetration = (tip: string): Metric => ({
  name: '普及(普及率/普及人数)',
  tip,
  text: ({ penetrationRatio, customerBuyNum }) => `${penetrationRatio || 0}% (${customerBuyNum || 0}人)`,
})
const profit = yuan('毛利润额', 'grossMarginAmount', '总业绩减销售提成和手工费')
const margin = percent('毛润率', 'grossMarginRatio', '总业绩减销售提成和手工费/总业绩')

const cardTypes: TypeTree<Type> = {
  top: '卡项类型',
  isSearchedWhole: false,
  picker: { title: '选择类型', locked: false, opensBesideName: false },
  load: async () => ({
    code: 0,
    data: [
      { id: 'common', typeName: '普通卡' },
      { id: 'degree', typeName: '次卡' },
      { id: 'time', typeName: '时卡' },
      { id: 'course', typeName: '疗程卡' },
    ],
  }),
}

/** What differs between services and project cards where they are looked at one by one. */
export const selfChecks = {
  services: {
    title: '服务项目自查表',
    load: getProjectAnalysisList,
    types: { ...serviceTypes, top: '服务类型' },
    typeKey: 'serviceTypeIdList',
    sortedBy: [
      'saleAmount',
      'salesRatio',
      'consumedRatio',
      'penetrationRatio',
      'grossMarginRatio',
      'grossMarginAmount',
    ],
    metrics: [
      yuan('销售金额', 'saleAmount'),
      percent('销售占比', 'salesRatio', '该项目占总业绩比例，项目 销售总额/总业'),
      percent('消耗占比', 'consumedRatio', '单品消耗业绩/总消耗业绩'),
      repurchases('购买此项目超过2次的客户数/购买此项目的所有客户'),
      penetration('占总客数比例，购买此项目的客户数/总客户数'),
      profit,
      margin,
    ],
    manage: {
      name: '管理项目',
      code: 'singStoreStagingServiceAnalysisManageSerivce',
      route: 'pages/singStore-staging/serviceProjectManage/serviceProjectManage',
      key: 'keyword',
    },
  },
  cards: {
    title: '卡项自查表',
    load: getProjectCardAnalysisList,
    types: cardTypes,
    typeKey: 'typeList',
    sortedBy: [
      'saleAmount',
      'salesRatio',
      'consumedRatio',
      'penetrationRatio',
      'consumedCardRatio',
      'unconsumedAmount',
      'consumedAmount',
      'saleNum',
      'giftAmount',
      'giftNum',
      'percentOf100ConsumedNum',
      'percentOfUn100ConsumedNum',
    ],
    unsorted: [],
    metrics: [
      yuan('销售金额', 'saleAmount'),
      percent('销售占比', 'salesRatio', '该项目卡销售总额/ 所有项目卡总销售额'),
      percent('消耗占比', 'consumedRatio', '该类项目卡的消耗金额 / 所有项目卡的总消耗金额'),
      repurchases('购买此项目卡超过（定义）次的客户数/购买此项目卡的所有客户'),
      profit,
      penetration('购买该项目卡的客户数 / 总客户数 '),
      percent('耗卡率', 'consumedCardRatio', '该项目卡消耗的总张数（只要消耗过一次就算） / 所有购买的项目卡的总张数'),
      margin,
    ],
    manage: {
      name: '管理卡项',
      route: 'pages/singStore-staging/projectCardManage/projectCardManage',
      key: 'keyWord',
    },
  },
} satisfies Record<string, SelfCheck>
