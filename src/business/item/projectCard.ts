import type { TreatmentCardDetail, TreatmentCardService, TreatmentCardSource } from '@/common/net/records/item'
import { getProjectCardType } from '@/common/utils/commonUtils'
import { listOf } from '@/common/utils/listOf'
import { cardSources } from '../member/page/heldCard'

/** What the pages about project cards call them. */

const sources: Partial<Record<string, string>> = {
  ...cardSources,
  convert: '转卡订单',
} satisfies Record<TreatmentCardSource, string>
/** How a member came by a card. */
export const sourceOf = ({ source }: Pick<TreatmentCardDetail, 'source'>) => sources[source ?? ''] ?? ''

/** For the pages that know three kinds; the others say `getProjectCardType`. */
export const kindOf = ({ type }: { type?: string }) =>
  ['common', 'time', 'degree'].includes(type ?? '') ? getProjectCardType(type) : '暂 无'

/** What a card is good for. Only one with services of its own counts each of them. */
export const servicesOf = (
  type: string | undefined,
  services: Pick<TreatmentCardService, 'goodName' | 'itemCount' | 'sendCount'>[] | null | undefined,
) =>
  listOf(services).map(({ goodName, itemCount, sendCount }) => {
    const name = goodName ?? ''
    if (type !== 'common') return name
    const given = Number(sendCount) ? ` - 赠送次数 * ${sendCount}次` : ''
    return `${name} * ${itemCount ?? 0}次${given}`
  })
