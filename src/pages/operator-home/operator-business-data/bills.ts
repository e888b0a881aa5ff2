import { specText } from '@/business/item/specText'
import { type OrderLine, linesOf as soldLines } from '@/business/order/orderLines'
import type { RowsOf } from '@/business/statistics/operator/figures'
import { dateRange, shortFields } from '@/business/statistics/operator/period'
import { getOrderBillRevenue, orderSourcePage, payModeItemPageList, verifyPage } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { StoreBill } from '@/common/net/records/operatorRankings'
import { listOf } from '@/common/utils/listOf'
import { twoDecimals } from '@/common/utils/money'
import projectCard from '@/static/projectCard.svg'
import type { BusinessFigure } from './business'

/** What one store's figures are made of. */

export const billsOf =
  (storeId: Id | undefined): RowsOf<StoreBill, BusinessFigure, undefined> =>
  ({ tab, period, figure: { label, code, narrowed } }, { page, size, keyword }) => {
    const query = { ...shortFields(period), storeId, pageNum: page, size }
    const found = { ...query, keyword, keyWord: keyword, current: page }
    if (tab === 1) return verifyPage({ ...query, padKeyWord: keyword, ...narrowed })
    if (tab === 2) {
      const isLong = period.type === 'month' || period.type === 'year'
      return orderSourcePage({ ...found, orderSource: `${code}`, ...(isLong && dateRange(period)) })
    }
    if (tab === 3) return payModeItemPageList({ ...found, payMode: `${code}`, endDate: period.endDate })
    return getOrderBillRevenue({ ...query, keyword, ...(label === '客单价' ? { otherScenes: 1 } : narrowed) })
  }

const kinds: Record<string, { tag: string; colour: string }> = {
  suit: { tag: '套装', colour: 'var(--series-2)' },
  service: { tag: '服务项目', colour: 'var(--series-1)' },
  card: { tag: '项目卡', colour: 'var(--series-4)' },
  goods: { tag: '商品', colour: 'var(--series-3)' },
}

/** What was sold or charged off: item by item, or the one that the row itself names. */
export function linesOf(bill: StoreBill): OrderLine[] {
  const { orderType = '', businessType = '', itemImages, itemName, goodsCount, payPrice, sendPrice } = bill
  if ([businessType, orderType].includes('recharge')) return rechargeLines({ totalPrice: payPrice, sendPrice })
  const items = listOf(bill.orderItemList)
  if (!items.length) {
    const picture = itemImages?.split(',')[0] || (businessType === 'card' ? projectCard : undefined)
    return [{ ...kinds[businessType], picture, name: itemName ?? '', count: `x${goodsCount ?? ''}` }]
  }
  return items.map(({ goodsImg, goodsName, goodsNum, goodsSpec, goodsPrice }) => ({
    ...kinds[orderType],
    picture: goodsImg || (orderType === 'card' ? projectCard : undefined),
    name: goodsName,
    note: orderType === 'goods' ? `规格：${specText(goodsSpec, '/')}` : undefined,
    price: `¥${twoDecimals(goodsPrice)}`,
    count: `x${goodsNum ?? ''}`,
  }))
}

/** "总价：¥300，优惠¥：20，实付：¥280" */
export function sumsOf({ totalPrice, discountsPrice, presentPrice, payPrice }: StoreBill) {
  const off = [discountsPrice, presentPrice].filter(Number).map(amount => `优惠¥：${amount}，`)
  return `总价：¥${totalPrice ?? 0}，${off.join('')}实付：¥${payPrice ?? 0}`
}

export const rechargeLines = ({ totalPrice, sendPrice }: Pick<StoreBill, 'totalPrice' | 'sendPrice'>) =>
  soldLines({ orderType: 'recharge', totalPrice: totalPrice ?? 0, sendPrice, payPrice: 0, items: [] }, 'recharge')
