import type { Id } from '@/common/net/records/common'
import type { ConsumptionCmd, CustomerService, PayingCard } from '@/common/net/records/verify'
import { same } from '@/common/utils/same'

/** What is to be consumed, by its place among what the customer has. */
export interface Marks {
  services: number[]
  /** The cards that pay. */
  cards: Record<number, PayingCard>
}

export const noMarks = (): Marks => ({ services: [], cards: {} })

/** Each technician has marks of her own; those without an id are of all together. */
export type Served = Marks & { id?: Id; name?: string }

/** Each technician who serves it uses it once. */
export function isServiceLeft({ serviceId, residueCount }: CustomerService, lines: CustomerService[], all: Marks[]) {
  const used = all.flatMap(({ services }) => services).filter(at => same(lines[at]?.serviceId, serviceId)).length
  return !(Number(residueCount) <= used)
}

/** Time cards and courses pay as often as one likes. */
export function isCardLeft({ cardNo, type, itemCount, availableTimes }: PayingCard, all: Marks[]) {
  const uses = type === 'common' ? itemCount : type === 'degree' ? availableTimes : undefined
  const used = all.flatMap(({ cards }) => Object.values(cards)).filter(card => same(card.cardNo, cardNo)).length
  return !(Number(uses) <= used)
}

export function linesOf(
  kind: 'service' | 'card',
  lines: CustomerService[],
  all: Served[],
): ConsumptionCmd['serviceList'] {
  return all.flatMap(({ id, services, cards }) =>
    lines.flatMap(({ serviceId }, at) => {
      if (!(kind === 'card' ? cards[at] : services.includes(at))) return []
      const verifyCode = (kind === 'card' && cards[at]?.cardNo) || null
      return [{ serviceId, verifyCode, ...(id !== undefined && { verifyTechId: id }) }]
    }),
  )
}
