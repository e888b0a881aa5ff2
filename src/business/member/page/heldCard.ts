import type { TreatmentCardDetail, TreatmentCardSource } from '@/common/net/records/item'
import { total, twoDecimals } from '@/common/utils/money'

export const cardSources: Record<TreatmentCardSource, string> = {
  order: '订单购买',
  share: '分享赠送',
  system: '后台赠送',
  convert: '兑换订单',
}

/** What held cards were sold for, and what of it is left and consumed. */
export function worthOf(cards: TreatmentCardDetail[]) {
  const all = (amount: 'salePrice' | 'remainingBalance' | 'verifyPrice') =>
    twoDecimals(total(cards.map(card => card[amount])))
  return `销售${all('salePrice')}｜剩余${all('remainingBalance')}｜消耗${all('verifyPrice')}`
}
