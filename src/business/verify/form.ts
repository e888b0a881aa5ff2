import { giftsOf, lostGiftsOf, rewardOf } from '@/business/gift/gift'
import { getUserCompanyId, isCompanyAdmin } from '@/common/handler/userDataHandler'
import { verifyConsumeNoOrderOperation, verifyConsumeOperation, verifyConsumeUpdate } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { GiftEntry } from '@/common/net/records/gift'
import type { BillingCustomer } from '@/common/net/records/member'
import type { GoodsStore } from '@/common/net/records/store'
import type { LogPicture, VerifyConsume, VerifyConsumeCmd, VerifyType } from '@/common/net/records/verify'
import type { UploadItem } from '@/common/net/upload'
import { now } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { send } from '@/components/forms/useSubmit'
import type { VerifyLine, VerifyLines } from './lines'
import { linesOf } from './recordLines'

/** The verification form: what it starts with, and what is sent of it. */

/** "1": the customer has bought it, "2": has not, "3": brings a voucher. Empty until it is chosen. */
export type PurchaseMode = '' | '1' | '2' | '3'

export interface VerifyForm {
  verifyType: VerifyType
  storeId: Id
  /** An empty record until somebody is chosen. A walk-in customer has no `id`, but a `freeFlag`. */
  customer: Partial<BillingCustomer>
  verifyTime: string
  serviceList: VerifyLines
  /** The voucher as typed. */
  receiptCode: string
  /** The vouchers that were looked up. */
  meituanList: VerifyLine[]
  serviceLogs: string
  /** The booking or order that it settles. */
  bookingId?: Id
  /** Only of a record that is changed, as the next two: whose it was, and what. */
  verifyId?: Id
  originCustomerId?: Id | null
  originServiceList?: VerifyLines
}

/** All that the user fills in. */
export interface VerifyEntry {
  type: PurchaseMode
  form: VerifyForm
  /** A voucher was looked up. */
  meituanHasValid: boolean
  /** The customer's card is unfolded. */
  showService: boolean
  /** The store that a company administrator chose. */
  storeData?: Pick<GoodsStore, 'id' | 'name' | 'storeLogo'>
  gifts: GiftEntry[]
  pictures: UploadItem[]
}

/** What is kept of a form that was left, under the names that a draft has always been kept with. */
export type VerifyDraft = Omit<VerifyEntry, 'form' | 'gifts' | 'pictures'> & { form: Omit<VerifyForm, 'bookingId'> }

/** What bookings and billing fill in. */
export type VerifyHandOff = Partial<
  Pick<VerifyForm, 'verifyType' | 'customer' | 'verifyTime' | 'bookingId' | 'serviceList'>
>

export const newEntry = (): VerifyEntry => ({
  type: '',
  form: {
    verifyType: 'service',
    storeId: getUserCompanyId(),
    customer: {},
    verifyTime: now(),
    serviceList: {},
    receiptCode: '',
    meituanList: [],
    serviceLogs: '',
  },
  meituanHasValid: false,
  showService: true,
  gifts: [],
  pictures: [],
})

export function handedOver(handOff: VerifyHandOff): VerifyEntry {
  const entry = newEntry()
  const given = Object.entries(handOff).filter(([, value]) => value !== undefined && value !== null)
  return { ...entry, type: '1', form: { ...entry.form, ...Object.fromEntries(given) } }
}

export function draftOf({ gifts, pictures, form: { bookingId, ...form }, ...entry }: VerifyEntry): VerifyDraft {
  return { ...entry, form }
}

export function drafted(draft: VerifyDraft): VerifyEntry {
  const entry = newEntry()
  const form = { ...entry.form, ...draft.form }
  // a ticked voucher is one line again: what is typed on the one that shows is what is sent
  const meituanList = form.meituanList.map(line => form.serviceList[line.serviceId] ?? line)
  return { ...entry, ...draft, form: { ...form, meituanList } }
}

/** How a record was bought. */
export const modeOf = ({ verifyType, verifyConsumeType }: Partial<VerifyConsume>): PurchaseMode =>
  verifyType === 'meituan' ? '3' : verifyConsumeType === 'has_service' ? '1' : '2'

/** A record to be changed, at its own store until another one is chosen. */
export function entryOf(record: VerifyConsume): VerifyEntry {
  const { id: verifyId, verifyType = 'service', storeId = getUserCompanyId(), storeName, rewards } = record
  const { customerId, customerName = '', customerPhone, customerAvatar, freeFlag } = record
  const serviceList = linesOf(record)
  const isVoucher = verifyType === 'meituan'
  return {
    ...newEntry(),
    type: modeOf(record),
    form: {
      verifyId,
      verifyType,
      storeId,
      customer: { id: customerId ?? '', customerName, customerPhone, customerAvatar, freeFlag },
      verifyTime: record.createTime ?? now(),
      serviceLogs: record.serviceLogs ?? '',
      originCustomerId: customerId,
      serviceList,
      // what the user changes stays out of it
      originServiceList: structuredClone(serviceList),
      receiptCode: (isVoucher && listOf(record.itemList)[0]?.verifyCode) || '',
      meituanList: isVoucher ? Object.values(serviceList) : [],
    },
    storeData: { id: storeId, name: storeName },
    gifts: [...giftsOf(rewards), ...lostGiftsOf(rewards)],
    pictures: listOf(record.serviceLogsResList).map(({ url }) => ({ resType: 'img', url })),
  }
}

/** What stays for the next consumption: gifts, pictures and vouchers. */
export function nextEntry({ gifts, pictures, meituanHasValid, showService, form }: VerifyEntry): VerifyEntry {
  const { receiptCode, meituanList } = form
  const entry = newEntry()
  return {
    ...entry,
    gifts,
    pictures,
    meituanHasValid,
    showService,
    form: { ...entry.form, receiptCode, meituanList, bookingId: '' },
  }
}

export const isComplete = ({ form: { customer, verifyTime, serviceList }, storeData }: VerifyEntry) =>
  Boolean(
    (!isCompanyAdmin() || storeData?.id) &&
      Object.keys(customer).length &&
      verifyTime &&
      Object.keys(serviceList).length,
  )

export const logPictures = (pictures: UploadItem[]): LogPicture[] => pictures.map(({ url }) => ({ type: 1, url }))

export function bodyOf({ form, gifts, pictures }: VerifyEntry): VerifyConsumeCmd {
  const { verifyId, verifyType, storeId, customer, bookingId, verifyTime, serviceLogs, serviceList } = form
  const isVoucher = verifyType === 'meituan'
  return {
    verifyId,
    verifyType,
    storeId,
    customerId: customer.id ?? '',
    bookingId,
    verifyTime,
    serviceLogs,
    serviceLogsResList: logPictures(pictures),
    sendRewardList: gifts.map(rewardOf),
    isAverageMode: '0',
    serviceList: Object.values(serviceList).map(line => ({
      computeType: line.computeType,
      num: line.num,
      serviceId: isVoucher && !verifyId ? null : line.serviceId,
      servicePrice: line.servicePrice,
      verifyCode: (isVoucher && line.receiptCode) || line.verifyCode || null,
      techList: line.sellers.map(({ id: techId, amount: serviceFee }) => ({ techId, serviceFee })),
    })),
  }
}

export function sendEntry(entry: VerifyEntry) {
  const endpoint = entry.form.verifyId
    ? verifyConsumeUpdate
    : entry.type === '2'
      ? verifyConsumeNoOrderOperation
      : verifyConsumeOperation
  return send(endpoint, bodyOf(entry))
}
