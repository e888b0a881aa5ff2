import type { BookingTimeSlot } from '@/common/net/records/booking'
import { $day } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'

/** When a booking can be. Days are "YYYY-MM-DD", times "HH:mm". */

/** Strictly later than now: what begins this very minute can't be booked. */
export const isAhead = (date: string, time: string) => $day(`${date} ${time}`).isAfter($day())

export interface SlotCell extends BookingTimeSlot {
  /** It lies ahead. */
  canSelect: boolean
  /** Ahead, and with a free seat. */
  isFree: boolean
  /** Who has the last seat. */
  onlyOneTechName?: string
}

export const slotCells = (date: string, slots: BookingTimeSlot[]): SlotCell[] =>
  slots.map(slot => {
    const canSelect = isAhead(date, slot.timeName)
    const last = same(slot.timeValue, 1) ? listOf(slot.schedulingList).findLast(({ seat }) => same(seat, 1)) : undefined
    return { ...slot, canSelect, isFree: canSelect && slot.timeValue > 0, onlyOneTechName: last?.techName }
  })

/** The time of day in a date-time or a time with seconds: "10:30" of "2026-12-22 10:30:00". */
export const clock = (text?: string | null) => (text ?? '').split(' ').at(-1)!.split(':').slice(0, 2).join(':')

const LAST = '23:30'

/** The half hour that a new booking of the panel starts with: at 14:30 it is 14:30, at 14:00 already 14:30 too. */
export function nextStart(now = $day()) {
  const start = now.minute() > 30 ? now.add(1, 'hour').startOf('hour') : now.minute(30)
  return start.isSame(now, 'day') ? start.format('HH:mm') : LAST
}

/** Half an hour later, or up to half an hour where the start stands at odd minutes. The last one ends at midnight. */
export function endOf(start: string) {
  const [hour = '', minute] = start.split(':')
  if (minute !== '30') return `${hour}:30`
  return `${`${(Number(hour) + 1) % 24}`.padStart(2, '0')}:00`
}

/** The half hour before which nothing can be ordered any more: at 14:30 it is 15:00. */
export const earliestOrder = (now = $day()) =>
  now.minute() < 30 ? now.minute(30).startOf('minute') : now.add(1, 'hour').startOf('hour')

type Time = string | null | undefined

/** From when to when, as in "2026-12-22 16:30 ~ 17:30". An end on another day tells that day. */
export function fromTo(start: Time, end: Time) {
  const isSameDay = start?.slice(0, 10) === end?.slice(0, 10)
  return `${start?.slice(0, 16) ?? ''} ~ ${end?.slice(isSameDay ? 11 : 0, 16) ?? ''}`
}

/** The same as the server tells the time, and an end always without its day: "2026-12-22 16:30:00~17:30:00". */
export const dayTimes = (start: Time, end: Time) => `${start ?? ''}~${end?.slice(end.indexOf(' ') + 1) ?? ''}`

/** How far from now, before or after: "2时5分", and from a day on "1天2时5分". */
export function distance(time: string) {
  const minutes = Math.abs($day().diff(time, 'minute'))
  const days = Math.floor(minutes / 1440)
  return `${days ? `${days}天` : ''}${Math.floor(minutes / 60) % 24}时${minutes % 60}分`
}
