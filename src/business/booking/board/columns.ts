import type { BoardTechnician, Booking, BookingZone } from '@/common/net/records/booking'
import { $day, today } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { isAhead } from '../times'

/** How a store's day lies on the board: a column for each technician, her bookings from their start on. Sizes in px. */

/** A booking that stands beside another one. */
const LANE = 47
/** A column has room for two. */
const COLUMN = 2 * LANE
const ROW = 45
/** So much of a row is the booking's: three lines of text and a rest. */
const FILLED = 44
const REST = 5

export interface Technician extends BoardTechnician {
  /** Places that she has left on the day. */
  seat: number
}

export interface Block {
  booking: Booking
  left: number
  top: number
  width: number
  height: number
  /** Too little for another line of its text, at the bottom. */
  rest: number
}

export interface Column {
  technician: Technician
  left: number
  width: number
  /** The times that can be booked. */
  free: { time: string; top: number }[]
  blocks: Block[]
}

/** On a day that is over nobody has places left, and today only what lies ahead counts, with the present minute. */
export function seatsLeft({ workings }: BoardTechnician, date: string) {
  if (date < today()) return 0
  const from = date === today() ? $day().format('HH:mm') : ''
  return Object.entries(workings ?? {}).reduce((sum, [time, seat]) => (time >= from ? sum + Number(seat) : sum), 0)
}

function blocksOf({ unions }: Technician, zones: BookingZone[], width: number): Block[] {
  return listOf(unions).flatMap(({ bookings }) =>
    listOf(bookings).flatMap((booking, at) => {
      const span = listOf(booking.span)
      const row = zones.findIndex(({ time }) => time === (booking.timeZone || span[0]))
      const rows = Math.max(1, span.length)
      const block = {
        booking,
        left: LANE * at,
        top: ROW * row,
        width: (bookings.length > 1 ? LANE : width) - 1,
        height: FILLED * rows - 1,
        rest: REST * (rows - 1),
      }
      // one whose start is hidden doesn't show at all
      return row < 0 ? [] : [block]
    }),
  )
}

export function columnsOf(technicians: Technician[], zones: BookingZone[], date: string): Column[] {
  const open = zones
    .map(({ time, seat }, row) => ({ time, seat, top: ROW * row }))
    .filter(({ time, seat }) => seat > 0 && isAhead(date, time))
    .map(({ time, top }) => ({ time, top }))
  let next = 0
  return technicians.map(technician => {
    const { workings, unions, seat } = technician
    const abreast = Math.max(0, ...listOf(unions).map(({ bookings }) => listOf(bookings).length))
    const width = Math.max(COLUMN, LANE * abreast)
    const left = next
    next += width + 1
    return {
      technician,
      left,
      width,
      free: seat > 0 ? open.filter(({ time }) => (workings?.[time] ?? 0) > 0) : [],
      blocks: blocksOf(technician, zones, width),
    }
  })
}
