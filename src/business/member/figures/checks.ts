import type { CheckRecord } from '@/common/net/records/check'
import { exact, type Money } from '@/common/utils/money'

/** How good something is: well, passably, badly. */
export const grades = ['#1EB05F', '#EC6D46', '#F90000'] as const

export function scoreColor(score: Money | null | undefined) {
  const points = exact(score)
  return grades[points.gte(80) ? 0 : points.lt(60) ? 2 : 1]
}

const types: Record<string, string> = { 0: '皮肤', 1: '体脂', 2: '私密' }

/** A check as the timeline tells it: its date without leading zeros. */
function told(check: CheckRecord) {
  const text = `${check.createTime ?? ''}`
  const [year, month, day] = text.split(/\D+0?/)
  return { ...check, year, month, day, hour: text.slice(11, 19), type: types[check.checkType ?? ''] ?? '皮肤' }
}

/** Years and checks stand as the server has them. */
export function yearsOf(checks: CheckRecord[]) {
  const years = new Map<string | undefined, ReturnType<typeof told>[]>()
  for (const check of checks.map(told)) years.set(check.year, [...(years.get(check.year) ?? []), check])
  return [...years].map(([time, dataList]) => ({ time, dataList }))
}
