import type { Money } from '../../utils/money'
import type { Id } from './common'

/** What profits are shared of. */
export type ProfitKind = 'booking' | 'goods' | 'recharge'

export interface ProfitShare {
  id?: Id
  avatar?: string | null
  /** Whose share it is. */
  belongName?: string
  orderAmount?: Money
  incomeAmount?: Money
}

/** What each kind comes to. */
export interface ProfitTotals {
  bookAmount?: Money
  goodsAmount?: Money
  topAmount?: Money
}

/** The same hour by hour, by weekday or month by month. */
export interface ProfitCourse {
  bookAmountVoList?: ProfitTotals[] | null
  goodsAmountVoList?: ProfitTotals[] | null
  topAmountVoList?: ProfitTotals[] | null
}
