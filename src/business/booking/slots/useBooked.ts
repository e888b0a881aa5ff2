import { computed, reactive } from 'vue'
import { priced } from '@/business/order/forms/priced'
import { type Choice, offer } from '@/common/handBack'
import { getOrderSource } from '@/common/net/generalApi'
import type { Booking } from '@/common/net/records/booking'
import type { Id } from '@/common/net/records/common'
import type { StoreGoods } from '@/common/net/records/item'
import type { Member } from '@/common/net/records/member'
import type { CompanyUser } from '@/common/net/records/staff'
import { same } from '@/common/utils/same'
import { byDictCode } from '@/components/forms/options'
import { useRecord } from '@/components/loading/useRecord'
import { openPage } from '@/shell'

export interface Booked {
  member: Choice<Pick<Member, 'id' | 'nickname' | 'mobilePhone'>>
  /** A booking knows the service item, but not its listing. */
  service: Choice<Pick<StoreGoods, 'goodsId' | 'goodsName' | 'price'> & { id?: Id }>
  technician: Choice<Pick<CompanyUser, 'id' | 'name'>>
  source: string
  remark: string
}

function bookedIn(booking: Partial<Booking>): Booked {
  const { customerId, customerName, customerPhone: mobilePhone } = booking
  const { goodsId, goodsName, goodsPrice: price, techId, techName } = booking
  return {
    member: customerId ? { id: customerId, nickname: customerName ?? '', mobilePhone } : {},
    service: goodsId ? { goodsId, goodsName: goodsName ?? '', price } : {},
    technician: techId ? { id: techId, name: techName ?? '' } : {},
    source: booking.source ?? '',
    remark: booking.remark ?? '',
  }
}

/** What a booking's forms let choose: who comes, for what, to whom and through whom. It starts with what is booked. */
export function useBooked(booking: Partial<Booking> = {}, storeId: Id = '') {
  const form = reactive(bookedIn(booking))
  offer({
    selectMember: member => void Object.assign(form, { member }),
    selectProject: service => void Object.assign(form, { service }),
    selectTech: technician => void Object.assign(form, { technician }),
  })

  const origins = useRecord(getOrderSource, { fallback: [] })
  /** The booking's own source can be kept, whatever has become of the list. */
  const sources = computed(() => {
    const { source: code, sourceName: name } = booking
    const options = byDictCode(origins.record.value)
    return !code || options.some(option => same(option.code, code))
      ? options
      : [...options, { code, name: name || code }]
  })

  return {
    form,
    origins,
    sources,
    serviceText: computed(() => {
      const { goodsId, goodsName, price } = form.service
      return goodsId ? priced(goodsName, price) : ''
    }),
    chooseMember: (more = {}) =>
      openPage('pages/techSalesOrder/chooseMember/chooseMember', { memberId: form.member.id ?? '', storeId, ...more }),
    chooseService: () =>
      openPage('pages/serverOrder/chooseServerProject/chooseServerProject', {
        projectId: form.service.id ?? '',
        goodsId: form.service.goodsId ?? '',
        storeId,
      }),
    /** Of those on duty at that time; with `isCheck` 2 also who has no free seat. */
    chooseTechnician: (at: { bookDate: string; bookTime: string; isCheck?: 2 }) =>
      openPage('pages/bookTimeBulletinBoard/chooseTechnicianInWork/chooseTechnicianInWork', {
        id: form.technician.id ?? '',
        storeId,
        ...at,
      }),
  }
}
