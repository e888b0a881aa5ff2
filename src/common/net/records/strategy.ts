import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'

interface Share {
  id: Id
  itemName?: string | null
  count?: number | null
  /** In percent. */
  rate?: Money | null
}

/** A plan that would reach a revenue: what to sell, where it comes from and who buys. */
export interface BusinessProject {
  id: Id
  projectName?: string | null
  targetRevenue?: Money | null
  /** The one that its strategy uses. */
  isOpen?: Flag | null
  startTime?: string | null
  /** Its consumers are a customer group already. */
  indexGroupId?: Id | null
  /** By kinds of items, in the order in which they come. */
  recommend?: Record<string, Share[] | null> | null
  sourceAndWay?: { source?: Share[] | null } | null
  /** By groups; all of one group name it. */
  crowd?: Record<string, (Share & { typeName?: string | null })[] | null> | null
}

export interface ProjectGroupBody {
  targetId: Id
  groupName: string
  projectItemList: Share[]
}

/** What a strategy or a report aims at. */
export interface Condition {
  name?: string | null
  /** See `operators`. */
  operator?: Id | null
  value?: Money | null
  unit?: string | null
}

export interface BusinessReportTarget {
  targetName?: string | null
  startTime?: string | null
  endTime?: string | null
  itemList?: Condition[] | null
}

/** How far an item, or a source of orders, has come. */
export interface CompletionItem {
  itemId?: Id | null
  itemName?: string | null
  finishOrderCount?: number | null
  /** In percent. */
  finishRate?: Money | null
}

/** A company's plan for a period. Once one of its projects is in use it tells how far that has come. */
export interface StrategyScheme {
  id: Id
  name?: string | null
  startTime?: string | null
  endTime?: string | null
  /** The business report that it was made from. */
  reportId?: Id | null
  reportName?: string | null
  creatorName?: string | null
  companyCode?: string | null
  indicatorList?: Condition[] | null
  useProjectId?: Id | null
  projectName?: string | null
  /** In percent, as all that ends so. */
  finishedRate?: Money | null
  targetRevenue?: Money | null
  totalRevenueAmount?: Money | null
  cardDetail?: CompletionItem[] | null
  goodsDetail?: CompletionItem[] | null
  serviceDetail?: CompletionItem[] | null
  suitDetail?: CompletionItem[] | null
  cardFinishCondition?: Money | null
  goodsFinishCondition?: Money | null
  serviceFinishCondition?: Money | null
  suitFinishCondition?: Money | null
  source?: CompletionItem[] | null
  totalCost?: Money | null
  serviceFee?: Money | null
  saleFee?: Money | null
  productCost?: Money | null
  fixedCost?: Money | null
}

/** Indicators that belong together: strategies are looked for by one of them. */
export interface SchemeIndicator {
  indicatorType: string
  indicatorName?: string | null
  indicatorEnums?: { code: string; name?: string | null }[] | null
}

/** What a strategy that is looked for aims at. */
export interface IndicatorCondition {
  indicatorCode: string
  indicatorValue: string
  operator: string
  symbol: string
  name: string
}

export interface StrategyQuery {
  current: number
  size: number
  /** The bound goes under both of its names. */
  indicatorList: (IndicatorCondition & { value: string })[]
  name?: string
}
