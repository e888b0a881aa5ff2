import type { VerifyConsume, VerifyType } from '@/common/net/records/verify'
import { listOf } from '@/common/utils/listOf'
import { sum } from '@/common/utils/money'

/** What became of a consumption, and what it came to. */

type Facts = Partial<VerifyConsume>

export const isIn = ({ verifyStatus }: Facts, ...states: string[]) => states.includes(`${verifyStatus}`)

/** What is taken back, or about to be, needs no signature any more. */
export const waitsForSignature = (record: Facts) => !record.autograph && !isIn(record, '1', '2')

const apprised: Record<string, string> = { 0: '待评价', 1: '已评价' }

/** As the store's list, its detail and the service logs say it. */
export function stateText(record: Facts): string {
  if (isIn(record, '1')) return '回撤中'
  if (isIn(record, '2')) return '已回撤'
  return record.autograph ? (apprised[`${record.appriseStatus}`] ?? '') : '待签名'
}

const rollbacks: Record<string, string> = { 1: '待审核', 2: '回撤完成', 3: '回撤拒绝' }

/** As the company's records and their detail say it. */
export const rollbackText = ({ verifyStatus }: Facts): string => rollbacks[`${verifyStatus}`] ?? ''

export const ways: Record<VerifyType, string> = { service: '自购项目', card: '项目卡', meituan: '消耗券码' }
/** What it was paid with. */
export const wayOf = ({ verifyType }: Pick<VerifyConsume, 'verifyType'>) => (verifyType ? ways[verifyType] : '--')

export const totalOf = ({ itemList }: Facts) => sum(listOf(itemList).map(({ servicePrice }) => servicePrice))

/** The class of a `state` where somebody has to act: the customer signs, or staff decide whether it is taken back. */
export const toneOf = (record: Facts) => (waitsForSignature(record) || isIn(record, '1') ? 'wait' : undefined)
