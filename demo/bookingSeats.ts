import type { Id } from '@/common/net/records/common'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { bookings, type SampleBooking } from './bookings'
import { type Account, accounts } from './people'

/** Who works when, and what room the bookings leave. */

/** From and to, in hours. The others work from 9 to 18; one is on leave. */
const shifts: Record<number, [from: number, to: number]> = {
  3002: [9, 21],
  3102: [10, 19],
  3103: [0, 0],
  3105: [13, 24],
  3107: [10, 20],
  3109: [13, 21],
  3309: [9, 21],
}
const OPENS = 9
const CLOSES = 24
/** Nobody works at noon. */
const BREAK = [12, 13] as const

/** The day that nobody has been scheduled for yet. */
const isOpen = (date: string) => date !== $day().add(5, 'day').format('YYYY-MM-DD')

const hourOf = (time: string) => Number(time.slice(0, 2)) + Number(time.slice(3, 5)) / 60
const timeOf = (hour: number) => `${Math.floor(hour)}`.padStart(2, '0') + (hour % 1 ? ':30' : ':00')
export const later = (time: string, minutes: number) => timeOf(hourOf(time) + minutes / 60)

/** The times at which a booking can start; a board ends them with "24:00". */
export const timesOf = (date: string, minutes = 30) =>
  isOpen(date)
    ? Array.from({ length: ((CLOSES - OPENS) * 60) / minutes }, (_, at) => timeOf(OPENS + (at * minutes) / 60))
    : []

export const techniciansOf = (storeId: unknown) =>
  accounts.rows.filter(({ type, companyId }) => type === 'technician' && same(companyId, storeId))

export const isOnLeave = ({ id }: Account) => shifts[id]?.[1] === 0

export function worksAt({ id }: Account, date: string, time: string) {
  const [from, to] = shifts[id] ?? [9, 18]
  const hour = hourOf(time)
  return isOpen(date) && hour >= from && hour < to && !(hour >= BREAK[0] && hour < BREAK[1])
}

/** Texts compare as the times do, "24:00" included. */
export function covers(booking: SampleBooking, date: string, time: string, minutes = 30) {
  const [start, end] = [booking.bookingDateTime.slice(0, 16), booking.bookingOverTime.slice(0, 16)]
  const from = `${date} ${time}`
  return start < `${date} ${later(time, minutes)}` && (end > from || start >= from)
}

/** The free seats at a time, of each technician and of the store. Bookings without a technician take one of somebody. */
export function seatsAt(storeId: unknown, date: string, time: string, minutes = 30, except?: Id) {
  const there = bookings.rows.filter(
    one =>
      same(one.storeId, storeId) && one.status !== '2' && !same(one.id, except) && covers(one, date, time, minutes),
  )
  const technicians = techniciansOf(storeId).map(technician => ({
    technician,
    seat: worksAt(technician, date, time) && !there.some(({ techId }) => same(techId, technician.id)) ? 1 : 0,
  }))
  const free = technicians.filter(({ seat }) => seat).length
  const guests = there.filter(({ status }) => status !== '7')
  return { technicians, seat: Math.max(0, free - guests.filter(one => !one.techId).length), count: guests.length }
}
