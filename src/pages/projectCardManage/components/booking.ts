import type { HeldCard } from '@/common/net/records/heldCard'
import type { CompanyUser } from '@/common/net/records/staff'

/** A service of a member's card that can be booked. */
export type CardServiceChoice = NonNullable<HeldCard['serviceGoods']>[number] & {
  isSelect: boolean
  /** Whoever was chosen stays, also while it isn't ticked. */
  technician?: Pick<CompanyUser, 'id' | 'name'>
}
