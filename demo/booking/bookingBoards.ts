import {
  bookingDashboardTechBookings,
  bookingDashboardTechList,
  bookingDashboardTechView,
} from '@/common/net/generalApi'
import type { BoardTechnician } from '@/common/net/records/booking'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { techniciansOf } from '../staff/shifts'
import { covers, seatsAt, timesOf } from './bookingSeats'
import { bookings, isAbout, type SampleBooking, told, withDay } from './bookings'

/** A store's day, by technician and time. */

const onDay = (storeId: unknown, date: string) =>
  bookings.rows
    .filter(one => same(one.storeId, storeId) && one.bookingDateTime.startsWith(date))
    .sort((one, other) => one.bookingDateTime.localeCompare(other.bookingDateTime))

/** Boards know who has come, not how far the service is. */
const arrivalOf = ({ status }: SampleBooking) => (status === '4' || status === '5' ? '1' : status)

/** Bookings that overlap stand side by side. */
function unionsOf(rows: SampleBooking[]) {
  const unions: SampleBooking[][] = []
  for (const row of rows) {
    const last = unions.at(-1)
    if (last?.some(one => one.bookingOverTime > row.bookingDateTime)) last.push(row)
    else unions.push([row])
  }
  return unions
}

answer(bookingDashboardTechView, ({ bookingDate, storeId, statusList, techIds, keyWord, timeType }) => {
  const minutes = Number(timeType)
  const times = timesOf(bookingDate, minutes)
  const seats = times.map(time => ({ time, ...seatsAt(storeId, bookingDate, time, minutes) }))
  const zones = seats.map(({ time, seat }) => ({ time, seat }))
  // midnight is an end, no start: it can be chosen as long as the zone before it can
  if (zones.length) zones.push({ time: '24:00', seat: zones.at(-1)!.seat })
  const rows = onDay(storeId, bookingDate)
  const shown = rows.filter(one => statusList.some(status => same(status, arrivalOf(one))) && isAbout(one, keyWord))

  const column = (of: Omit<BoardTechnician, 'unions'>): BoardTechnician => ({
    ...of,
    unions: unionsOf(shown.filter(({ techId }) => same(techId ?? '', of.techId))).map(union => ({
      bookings: union.map(one => {
        const span = zones.map(({ time }) => time).filter(time => covers(one, bookingDate, time, minutes))
        return { ...told(one), timeZone: span[0] ?? '', span }
      }),
    })),
  })
  const technicians = techniciansOf(storeId).filter(
    ({ id }) => times.length && (!techIds || techIds.some(techId => same(techId, id))),
  )
  return {
    statusMap: Object.fromEntries(
      ['0', '1', '2', '7'].map(status => [status, rows.filter(one => arrivalOf(one) === status).length]),
    ),
    zones,
    techs: [
      ...technicians.map(({ id, realName, avatar }) =>
        column({
          techId: id,
          techName: realName,
          techAvatar: avatar,
          workings: Object.fromEntries(
            seats.map(({ time, technicians }) => [time, technicians.find(one => one.technician.id === id)!.seat]),
          ),
        }),
      ),
      ...(times.length
        ? [column({ techId: '', workings: Object.fromEntries(seats.map(({ time, seat }) => [time, seat])) })]
        : []),
    ],
  }
})
answer(bookingDashboardTechList, ({ date, storeId }) =>
  timesOf(date).length
    ? techniciansOf(storeId).map(({ id, realName }) => ({ scheduleStaff: id, techName: realName }))
    : [],
)
answer(bookingDashboardTechBookings, ({ bookingDate, storeId, techId }) =>
  onDay(storeId, bookingDate)
    .filter(one => same(one.techId ?? '', techId))
    .map(withDay),
)

export const visits: Visits = {
  'pages/bookPanel/bookPanel': { as: 'companyAdmin' },
  'pages/bookPanel/config/config': {
    as: 'companyAdmin',
    query: {
      techList: techniciansOf(34).map(({ id, realName }) => ({
        scheduleStaff: id,
        techName: realName,
        isSelect: id !== 3103,
      })),
      timeType: 30,
      rangeList: '',
    },
  },
}
