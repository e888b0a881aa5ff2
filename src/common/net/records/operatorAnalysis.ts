import type { Money } from '../../utils/money'
import type { Id } from './common'
import type { RankedServicesQuery } from './itemRankings'

/** Who is behind an operator's analyses: stores, or the goods that they sold. The first has most. */

export interface AnalysedQuery {
  beginDate: string
  endDate: string
  current: number
  size: number
  /** Left out where there is no search. */
  keyWord?: string
  /** 1 arrived, 0 not arrived, 2 both. */
  status?: Id
  /** What goods are ranked by; lists of arrivals with a search take the status here, too. */
  type?: Id
}

/** Stores by the services that they sold. */
export interface SellingStoresQuery extends Pick<AnalysedQuery, 'beginDate' | 'endDate' | 'current' | 'size'> {
  listType: RankedServicesQuery['listType']
  pageNum?: number
  storeName?: string
}

/** Each list names the fields in its own way. */
export interface AnalysedOwner {
  id?: Id
  /** The store: of arrivals, of those by booking, and of services. */
  storeId?: Id
  shopId?: Id
  companyId?: Id
  /** The goods. */
  objectId?: Id
  objectName?: string | null
  storeName?: string | null
  objectAvatar?: string | null
  storeLogo?: string | null
  /** How many customers came, or should have. */
  customerCount?: number
  count?: number
  /** How many orders. */
  orderAmount?: number | null
  amount?: Money | null
  payPrice?: Money
}
