import type { BillingForm } from '@/business/order/billing/form'
import { getUserCompanyId } from '@/common/handler/userDataHandler'
import { bookingDashboardDetail, getCustomerServiceList } from '@/common/net/generalApi'
import type { Booking, BookingDetail } from '@/common/net/records/booking'
import type { Id } from '@/common/net/records/common'
import type { BillingLineItem } from '@/common/net/records/item'
import { succeeded } from '@/common/net/Service'
import { toSingleStoreMemberDetail } from '@/common/utils/commonUtils'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import { openPage } from '@/shell'
import { clock } from './times'

/** The ways on from a booking: each opens its page, filled in. */

/** The store's own price goes before the catalogue's, also where it is 0. */
const priceOf = ({ storeItemPrice, itemPrice }: Partial<BookingDetail>) =>
  (storeItemPrice ?? '') === '' ? itemPrice : storeItemPrice

function bill(booking: Booking, item: BillingLineItem) {
  const { id: bookingId, customerId, customerName = '', goodsId, goodsName, remark } = booking
  const { customerAvatar, customerPhone } = booking
  const form: Partial<BillingForm> = {
    customer: {
      customerName: customerId ? customerName : '散客',
      id: customerId || '',
      freeFlag: customerId ? 0 : 1,
      customerAvatar: customerAvatar || '',
      customerPhone: customerPhone || '',
    },
    billingType: '服务项目',
    remark,
    bookingId,
    ...(goodsId && { service: [{ goodsName, goodsId, buyNum: 1, ...item }] }),
  }
  return openPage('pages/singStore-home/billing/billing', { form, typeContent: '转单' })
}

/** A row of a list. */
export const billFromList = (booking: Booking) =>
  bill(booking, { mainUrl: booking.goodsImage, goodsPrice: booking.goodsPrice })

export function billFromDetail(detail: BookingDetail) {
  const price = priceOf(detail)
  return bill(detail, { mainUrl: detail.itemImage, goodsPrice: price, price })
}

/** What the customer has bought of the booked service, as a line of the consumption. */
async function boughtLine(customerId: Id, goodsId: Id) {
  const { data } = await getCustomerServiceList({ storeId: getUserCompanyId(), customerId })
  const service = listOf(data).find(({ serviceId }) => same(serviceId, goodsId))
  if (!service) return {}
  const servicePriceList = listOf(service.serviceItemList)
  const line = {
    ...service,
    computeType: '1',
    num: 1,
    sellers: [],
    supportCardList: '',
    verifyCode: '',
    price: service.servicePrice,
    servicePrice: servicePriceList.length ? servicePriceList[0]!.costAmount : 0.01,
    servicePriceList,
  }
  return { [goodsId]: line }
}

/** 消耗 of the store's list and detail. It asks the server first: call it inside `useSubmit`. */
export async function consume({ id: bookingId, goodsId, ...booking }: Booking) {
  const { customerId, customerName, customerAvatar, customerPhone } = booking
  const form = {
    verifyType: 'service',
    customer: customerId ? { id: customerId, customerName, customerAvatar, customerPhone } : {},
    bookingId,
    serviceList: goodsId && customerId ? await boughtLine(customerId, goodsId) : {},
  }
  return openPage('pages/singStore-verify/add-verify', { handleType: 'add', form })
}

/** The store's page of the customer. A walk-in has none. */
export const openCustomer = ({ customerId }: Booking) => customerId && toSingleStoreMemberDetail(customerId)

export function openTechnician({ techId, techType }: Booking) {
  if (techId) return openPage('pages/staffManage/staff-detail', { propData: { userType: techType, id: techId } })
}

/** A booking out of a technician's list: its times without seconds. */
export const asSheetRow = (booking: Booking): Booking => ({
  ...booking,
  bookingTime: clock(booking.bookingTime),
  bookingOverTime: clock(booking.bookingOverTime),
})

/** A detail under the names that lists and boards have for what it tells. */
export function asRow(id: Id, detail: Partial<BookingDetail>): Booking {
  const begin = detail.bookingBeginTime ?? ''
  const end = detail.bookingEndTime ?? ''
  return {
    ...detail,
    id,
    status: detail.status ?? '',
    bookingDateTime: begin,
    bookingOverTime: end,
    bookingDate: begin.slice(0, 10),
    bookingTime: begin.slice(11),
    timeZone: `${clock(begin)}-${clock(end)}`,
    goodsPrice: priceOf(detail),
    goodsImage: detail.itemImage,
    goodsType: detail.itemType,
  }
}

/** As the server has it by now: a form that began with an older row would undo what a colleague has changed since. */
export async function storedBooking(id: Id) {
  const reply = await bookingDashboardDetail({ bookingId: id })
  if (!succeeded(reply) || !reply.data) throw reply
  return asRow(id, reply.data)
}

/** The panel's form, inside `useSubmit`. Opened from the detail, it closes that page, too. */
export const editOnPanel = async (id: Id, storeId: Id, fromDetail?: 1) =>
  openPage('pages/bookPanel/create/create', {
    storeId,
    bookingTimeItem: asSheetRow(await storedBooking(id)),
    fromDetail,
  })

/** 转单 of the panel. */
export const openServiceOrder = (bookingTimeItem: Booking, storeId: Id) =>
  openPage('pages/service_order/create/create', { storeId, bookingTimeItem })

/** 消耗 of the panel and the booking management. */
export const openChargeOff = (bookingTimeItem: Booking, storeId: Id) =>
  openPage('pages/chargeOffOrder/chargeOffOrder', { storeId, bookingTimeItem })
