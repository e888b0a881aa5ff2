import type { Money } from '../../utils/money'

/** How a member spends, as the server computes it. */
export interface UserStatistics {
  totalConsumeAmount?: Money
  /** Of it, with project cards and with single services. */
  cardConsumeAmount?: Money
  serviceConsumeAmount?: Money
  totalSaleAmount?: Money
  consumeAverage?: Money
  ranking?: number
  /** How many are ranked. */
  maxRanking?: number
  onceBuyMaxAmount?: Money
  distanceLastBuyDay?: number
  consumeCount?: number
  consumeFrequency?: number
  reviewCount?: number
  communicateCount?: number
}

export interface UserRuleMatching {
  timeToLive?: number
  brandAccept?: number
  consumeContinuity?: number
  /** In percent. */
  contributionRate?: number
  /** What was spent on each kind of purchase. */
  series?: { itemName: string; amount?: Money }[]
}

export interface RepurchasePeriod {
  /** "2025年-第1季度" */
  payTime?: string
  consumeTotalAmount?: Money
  serviceConsumeAmount?: Money
  goodsConsumeAmount?: Money
  cardConsumeAmount?: Money
  rechargeAmount?: Money
}
