import type { InWorkTechnician } from '@/common/net/records/booking'
import type { Id } from '@/common/net/records/common'
import type { StoreGoods } from '@/common/net/records/item'
import type { Member } from '@/common/net/records/member'

/** Whom or what a booking is for: a customer, a technician or a service item, each with the fields of its kind. */
export interface Chosen
  extends Partial<Omit<StoreGoods, 'id'>>,
    Partial<Pick<Member, 'nickname' | 'mobilePhone' | 'avatar'>>,
    Partial<Pick<InWorkTechnician, 'name' | 'status' | 'seat'>> {
  id: Id
  /** The customer has bought it already, so it has no price. */
  isSelf?: boolean
}
