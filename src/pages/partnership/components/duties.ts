import type { PartnerDuty } from '@/common/net/records/partner'
import { listOf } from '@/common/utils/listOf'
import { duties } from './terms'

/** All eight, with what is stored of them. */
export const dutiesOf = (stored?: PartnerDuty[] | null): PartnerDuty[] =>
  Object.keys(duties).map(type => {
    const { id, configId, value } = listOf(stored).find(duty => duty.type === type) ?? {}
    return { type, value: `${value ?? ''}`, ...(id && { id, configId }) }
  })
