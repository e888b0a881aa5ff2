import { openPage } from '@/shell'
import type { Id } from '../net/records/common'
import { exact, type Money, sum, twoDecimals } from './money'

/** What every template can call by name. */

const cardTypes: Record<string, string> = { time: '时 卡', degree: '次 卡', course: '疗程卡' }

export const getProjectCardType = (type?: string | null) => cardTypes[type ?? ''] ?? '套 卡'

const withCommas = (text: string) => text.replace(/\d+/, whole => whole.replace(/\B(?=(\d{3})+$)/g, ','))

export const commonToThousands = (value?: Money | null) => withCommas(Number(value).toFixed(2))
export const commonToThousandsCount = (value?: Money | null) => withCommas(`${Number(value)}`)

interface Discounts {
  vipDiscountPrice?: Money | null
  presentPrice?: Money | null
  paymentPointsPrice?: Money | null
}

/** "0.00" also when one of the parts isn't known. */
export function getOrderDiscount(order?: Discounts | null) {
  const parts = [order?.vipDiscountPrice, order?.presentPrice, order?.paymentPointsPrice].map(Number)
  return parts.some(Number.isNaN) ? '0.00' : twoDecimals(sum(parts))
}

export function validatenull(value: unknown) {
  if (Array.isArray(value)) return value.length === 0
  if (typeof value === 'object' && value !== null) return JSON.stringify(value) === '{}'
  return value === undefined || value === null || value === '' || value === 'null' || value === 'undefined'
}

/** Tidies a money or count field that is left: a whole number stays one, an amount with a point gets its decimals. */
export function handleBlurFormatPrice<Form extends object>(
  record: Form,
  key: keyof Form,
  maximum = 99999999.99,
  decimals = true,
  places = 2,
) {
  const typed = record[key]
  if (!typed) return
  const amount = exact(typed as Money).abs()
  let tidy: Money = amount.toNumber()
  if (`${typed}`.includes('.')) tidy = decimals ? amount.toFixed(places) : Math.trunc(tidy)
  record[key] = (Number(tidy) > maximum ? maximum : tidy) as Form[keyof Form]
}

/** Keeps digits and points while a field is typed in. */
export function handleInputFormatPrice<Form extends object>(record: Form, key: keyof Form, wholeNumber = false) {
  const typed = `${record[key] ?? ''}`.replace(/[^\d.]/g, '')
  const whole = Math.floor(Number(typed))
  record[key] = (wholeNumber && typed && !Number.isNaN(whole) ? whole : typed) as Form[keyof Form]
}

export const toSingleStoreMemberDetail = (memberId: Id) =>
  openPage('pages/singStore-member/memberDetails/memberDetails', { memberId })

const fileKinds = {
  image: /\.(bmp|BMP|png|PNG|gif|GIF|jpg|JPG|jpeg|JPEG)$/,
  video: /\.mp4$/,
  word: /\.docx?$/,
  excle: /\.xlsx?$/,
  pdf: /\.pdf$/,
}
type FileKind = keyof typeof fileKinds

/** Tells a file's kind from the end of its name or address; the empty text for any other ending. */
export function filetype(name?: string | null): FileKind | '' | undefined {
  if (name === undefined || name === null) return
  const kinds = Object.keys(fileKinds) as FileKind[]
  return kinds.find(kind => fileKinds[kind].test(name)) ?? ''
}
