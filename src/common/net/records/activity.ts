import type { Flag, Id } from './common'

/** What customers get for signing up, examined before it is online. */
export interface Promotion {
  id: Id
  promotionsName?: string
  mainImage?: string | null
  startTime?: string
  endTime?: string
  /** 0 not online yet, 1 to be examined, 2 online, 3 refused, 4 ended, 5 revoked. */
  status?: Flag
  /** Whether it can be combined with others. */
  promotionsSuperposition?: Flag
  /** So often a customer may take part again. */
  repeatCount?: number
  weight?: number
}

export interface PromotionQuery {
  promotionsType: 'register'
  pageNum: number
  promotionsName: string
}

/** What customers are rewarded for: a visit, a good review, being new, or buying together. */
export interface RewardActivity {
  id: Id
  name?: string
  type?: string
  /** 0 not started, 1 running, else ended. */
  status?: Flag
  isEnable?: Flag
  /** 0: only some customers, or stores. */
  isAllCustomer?: Flag
  isAllStore?: Flag
  /** The rewards; their kinds stand in it as "coupon", "card", "goods" and "service". */
  itemString?: string | null
  startTime?: string | null
  endTime?: string | null
  /** As HTML, as the next one. */
  content?: string | null
  /** Its rules. */
  remark?: string | null
  resList?: { resType: string; resUrl: string }[] | null
}

export interface RewardActivityQuery {
  current: number
  size: number
  keyWord: string
  type?: string
  status?: string
  isEnable?: string
}
