import type { Chosen } from '@/business/booking/form/chosen'
import { getUserInfo, isTechnician } from '@/common/handler/userDataHandler'
import type { BookingDetail, BookingSaveCmd, TechOccupiedCmd } from '@/common/net/records/booking'
import type { DictItem, Id } from '@/common/net/records/common'
import { $day } from '@/common/utils/day'

/** What the two tabs hold, and what they send. */

export const SEVERAL = '选择多个客户技师将自动分配'

export interface BookingForm {
  customer: Chosen[]
  /** "YYYY-MM-DD HH:mm" */
  subscribeTime: string
  subscribeTimeEnd: string
  /** How many people come. */
  overbook: number
  beautician?: Chosen
  service: Chosen[]
  /** The order source that the items were chosen from. */
  typeData?: DictItem
  remark: string
  /** Unfolded. */
  showBeautician: boolean
  showService: boolean
}

export interface OccupyForm {
  techData?: Chosen
  /** Start and end; none yet, and those of a saved time have seconds. */
  dateTime: string[]
  remark: string
}

export const emptyForm = (): BookingForm => ({
  customer: [],
  subscribeTime: '',
  subscribeTimeEnd: '',
  overbook: 1,
  beautician: undefined,
  service: [],
  typeData: undefined,
  remark: '',
  showBeautician: true,
  showService: true,
})

export const emptyOccupyForm = (): OccupyForm => ({ techData: undefined, dateTime: [], remark: '' })

const technicianOf = ({ techId, techName, techAvatar }: BookingDetail): Chosen | undefined =>
  techId ? { id: techId, name: techName, avatar: techAvatar } : undefined

const toMinute = (time?: string | null) => time?.slice(0, 16) ?? ''

export const formOf = (detail: BookingDetail): BookingForm => ({
  ...emptyForm(),
  customer: detail.customerId
    ? [
        {
          id: detail.customerId,
          nickname: detail.customerName,
          mobilePhone: detail.customerPhone,
          avatar: detail.customerAvatar,
        },
      ]
    : [],
  subscribeTime: toMinute(detail.bookingBeginTime),
  subscribeTimeEnd: toMinute(detail.bookingEndTime),
  beautician: technicianOf(detail),
  service: detail.goodsId
    ? [
        {
          id: detail.goodsId,
          goodsId: detail.goodsId,
          goodsName: detail.goodsName,
          mainUrl: detail.itemImage,
          price: detail.itemPrice,
        },
      ]
    : [],
  typeData: detail.source ? { dictCode: detail.source, dictName: detail.sourceName } : undefined,
  remark: detail.remark ?? '',
})

export const occupyFormOf = (detail: BookingDetail): OccupyForm => ({
  techData: technicianOf(detail),
  dateTime: [detail.bookingBeginTime ?? '', detail.bookingEndTime ?? ''],
  remark: detail.remark ?? '',
})

interface Entry {
  /** Only of one that is changed. */
  id?: Id
  storeId: Id
}

export function bookingOf(form: BookingForm, { id, storeId }: Entry): BookingSaveCmd {
  const { subscribeTime, subscribeTimeEnd, customer, overbook, beautician, service, typeData, remark } = form
  return {
    ...(id === undefined ? { customerIds: customer.map(one => one.id) } : { id, customerId: customer[0]?.id }),
    bookDate: subscribeTime.slice(0, 10),
    bookTime: subscribeTime.slice(11),
    bookingTime: subscribeTime,
    bookOverTime: subscribeTimeEnd,
    customerCount: overbook,
    itemIds: service.map(({ goodsId }) => goodsId).join(','),
    remark,
    techId: beautician?.id ?? '',
    storeId,
    source: typeData?.dictCode,
    $source: typeData?.dictName ?? undefined,
  }
}

export function occupiedOf({ techData, dateTime, remark }: OccupyForm, { id, storeId }: Entry): TechOccupiedCmd {
  const [start = '', end = ''] = dateTime
  return {
    id,
    bookDate: $day(start).format('YYYY-MM-DD'),
    bookTime: $day(start).format('HH:mm:ss'),
    bookingTime: start,
    bookOverTime: end,
    techId: (isTechnician() ? getUserInfo() || undefined : techData)?.id ?? '',
    remark,
    storeId,
  }
}

export function faultOf({ bookingTime, bookOverTime, techId }: TechOccupiedCmd) {
  if ($day(bookingTime).isBefore($day(), 'second')) return '占用开始日期时间必须大于今天时间！'
  if ($day(bookingTime).isSame(bookOverTime, 'second')) return '占用开始日期时间不能等于结束日期时间！'
  if (!techId) return '请选择美容师！'
}
