import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'
import type { Goods, GoodsSpecPrice } from './item'

/** Goods as the company manages them. */

export interface Cosmetics extends Pick<Goods, 'id' | 'name' | 'imageUrl' | 'isSale' | 'categoryName' | 'goodsImages'> {
  /** "1" waits for review, "2" has passed, "3" was refused. */
  examineStatus?: Id
  isMiniAppShow?: Flag
  /** Over its specs, as are the commissions. */
  lowestPrice?: Money | null
  highestPrice?: Money | null
  lowestCommission?: Money | null
  highestCommission?: Money | null
  remainingStock?: number | null
  goodsSaleNum?: number | null
}

export interface CosmeticsDetail extends Cosmetics {
  brandName?: string | null
  subName?: string | null
  /** "0": `appDetail`, 1: `appDetailText`. */
  appDetailShowWay?: Id
  goodsDetail?: {
    /** Addresses of pictures and films, joined by ";". */
    appDetail?: string | null
    /** Marked up. */
    appDetailText?: string | null
  } | null
  goodsSpecPrices?:
    | (Omit<GoodsSpecPrice, 'goodsPrice'> & { goodsPrice?: Money | null; specStock?: Money | null })[]
    | null
}

/** Either those on the shelf or off it, or those that wait for review. */
export type CosmeticsQuery = { pageNo: number; pageSize: number; name: string } & (
  | { isSale: '0' | '1' }
  | { examineStatus: 1 }
)

export interface SpecPriceBody {
  id: Id
  goodsPrice: Money
  specStock: Money
}
