import { cardSources } from '@/business/member/page/heldCard'
import type { MemberCardDetail } from '@/common/net/records/memberDetail'
import { getProjectCardType } from '@/common/utils/commonUtils'
import { listOf } from '@/common/utils/listOf'

/** How these pages name a member's cards. */

const sources: Record<string, string> = { ...cardSources, convert: '转卡订单' }
export const sourceOf = ({ source }: MemberCardDetail) => `卡来源：${sources[source ?? ''] ?? ''}`

/** The list knows no other kinds. */
export const kindOf = ({ type }: MemberCardDetail) =>
  ['common', 'time', 'degree'].includes(type ?? '') ? getProjectCardType(type) : '暂 无'

/** What a card is still good for. Only one with services of its own counts each of them. */
export const servicesOf = ({ type, serviceGoods }: MemberCardDetail) =>
  listOf(serviceGoods).map(({ goodName, itemCount, sendCount }) => {
    const name = goodName ?? ''
    if (type !== 'common') return name
    const given = Number(sendCount) ? ` - 赠送次数 * ${sendCount}次` : ''
    return `${name} * ${itemCount ?? 0}次${given}`
  })
