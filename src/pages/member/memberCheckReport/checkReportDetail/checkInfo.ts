import type { CheckIndicator, CheckInfo, IndicatorDetail } from '@/common/net/records/check'
import { listOf } from '@/common/utils/listOf'
import { exact, type Money, twoDecimals } from '@/common/utils/money'

/** Makers whose devices tell their results in a request of their own. */
export const makers: Record<string, string | undefined> = { mc: '美测', yy: '宜远' }

const hundredfold = (part: Money | undefined) => exact(part).times(100)

/** The indices of a check, of up to 100 each. */
export function radarOf(product: string | undefined, { checkResultList, chartData }: CheckInfo) {
  if (!makers[product ?? '']) {
    const results = listOf(checkResultList)
    return { categories: results.map(({ typeName }) => typeName ?? ''), values: results.map(({ rate }) => rate) }
  }
  const values = listOf([chartData?.series].flat()[0]?.data)
  return {
    categories: listOf(chartData?.categories),
    values: product === 'mc' ? values.map(value => twoDecimals(hundredfold(value))) : values,
  }
}

/** 1 to 3; 0 for what has none. */
export const levelStatus = ({ level }: CheckIndicator) => ['lightly', 'moderately', 'severe'].indexOf(level ?? '') + 1

const share = ({ result }: IndicatorDetail) => `${hundredfold(result)}%`
const counted = ({ categoryName = '', count }: IndicatorDetail) => `${categoryName}数量${count ?? ''}`
const lines: Record<string, (detail: IndicatorDetail) => string> = {
  皱纹: counted,
  痘痘: counted,
  黑头: detail => `区域占比${share(detail)}，数量${detail.count ?? ''}`,
  含水量: detail => `${detail.categoryName ?? ''}占${share(detail)}`,
}

/** What a detail says of its index. */
export function detailLine({ quotaTypeName = '' }: CheckIndicator, detail: IndicatorDetail) {
  const { categoryName = '', score = '', levelName = '' } = detail
  return lines[quotaTypeName]?.(detail) ?? `${categoryName}${score}分,属于${levelName}`
}
