import type { Id } from '@/common/net/records/common'
import { same } from '@/common/utils/same'
import { type Account, accounts } from '../staff/people'
import { shiftsOf, techniciansOf } from '../staff/shifts'
import { bookings, type SampleBooking } from './bookings'

/** What room the bookings leave those who work. */

const OPENS = 9
const CLOSES = 24
/** Nobody works at noon. */
const BREAK = [12, 13] as const

const isOpen = (date: string) =>
  accounts.rows.some(account => account.type === 'technician' && shiftsOf(account, date).length)

const hourOf = (time: string) => Number(time.slice(0, 2)) + Number(time.slice(3, 5)) / 60
const timeOf = (hour: number) => `${Math.floor(hour)}`.padStart(2, '0') + (hour % 1 ? ':30' : ':00')
export const later = (time: string, minutes: number) => timeOf(hourOf(time) + minutes / 60)

/** The times at which a booking can start; a board ends them with "24:00". */
export const timesOf = (date: string, minutes = 30) =>
  isOpen(date)
    ? Array.from({ length: ((CLOSES - OPENS) * 60) / minutes }, (_, at) => timeOf(OPENS + (at * minutes) / 60))
    : []

export const isOnLeave = (technician: Account, date: string) => {
  const shifts = shiftsOf(technician, date)
  return shifts.length > 0 && shifts.every(({ status }) => status === 1)
}

export function worksAt(technician: Account, date: string, time: string) {
  const hour = hourOf(time)
  return (
    !(hour >= BREAK[0] && hour < BREAK[1]) &&
    shiftsOf(technician, date).some(
      ({ status, type }) => status === 0 && hour >= hourOf(type.startTimePoint) && hour < hourOf(type.endTimePoint),
    )
  )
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
