/*
 * Answers the requests of the booking pages for open days, start times, free seats and
 * technicians. Nothing is stored here: each answer works out its result from the shifts and
 * bookings behind `seatsAt`, so a booking made or cancelled elsewhere shows in the next reply.
 * `room` narrows the store's seats to one technician for both the time list and the final check,
 * which keeps the two in agreement.
 */
import {
  bookingDashboardStoreTimes,
  bookingVerify,
  getAppointmentDay,
  getAppointmentTime,
  getInWorkTech,
} from '@/common/net/generalApi'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { isOnLeave, later, seatsAt, timesOf, worksAt } from './bookingSeats'

/** The days and times that are open for bookings, and who is there. */

const period = (timeName: string) => ({ timeName, timeZone: `${timeName}-${later(timeName, 30)}` })

// Looks at nine days starting with today and drops those without start times. `timesOf` is empty
// for the day five days ahead, so eight days remain.
answer(getAppointmentDay, () =>
  Array.from({ length: 9 }, (_, at) => $day().add(at, 'day'))
    .filter(day => timesOf(day.format('YYYY-MM-DD')).length)
    .map(day => ({
      weekName: `周${'日一二三四五六'[day.day()]}`,
      bookingDate: day.format('MM-DD'),
      appBookingDate: day.format('YYYY-MM-DD'),
    })),
)
answer(bookingDashboardStoreTimes, () => timesOf($day().format('YYYY-MM-DD')).map(period))

/** Of one technician, or of the whole store. */
function room(storeId: unknown, date: string, time: string, techId?: unknown) {
  // The store's seats also cap a single technician's. If two technicians are free and two guests
  // have named nobody, the store has 0 seats left, so either technician gets min(0, 1) = 0. A
  // technician who is not in this store counts as 0.
  const { technicians, seat, count } = seatsAt(storeId, date, time)
  const own = technicians.find(({ technician }) => same(technician.id, techId))
  return { technicians, count, seat: techId ? Math.min(seat, own?.seat ?? 0) : seat }
}

answer(getAppointmentTime, ({ bookDate, storeId, techId }) =>
  timesOf(bookDate).map(time => {
    const { technicians, seat, count } = room(storeId, bookDate, time, techId)
    return {
      ...period(time),
      timeValue: seat,
      timeAllCount: count,
      schedulingList: technicians
        .filter(({ technician }) => worksAt(technician, bookDate, time))
        .map(one => ({ techName: one.technician.realName, seat: one.seat })),
    }
  }),
)
answer(
  bookingVerify,
  ({ bookDate, bookTime, storeId, techId }) => room(storeId, bookDate, bookTime.slice(0, 5), techId).seat > 0,
)

const states = { free: ['0', '空闲'], busy: ['1', '服务中'], away: ['3', '休息'] } as const

answer(getInWorkTech, ({ bookDate, bookTime, storeId, keyWord, keyword }) =>
  seatsAt(storeId, bookDate, bookTime.slice(0, 5))
    .technicians.filter(
      ({ technician }) =>
        (worksAt(technician, bookDate, bookTime) || isOnLeave(technician, bookDate)) &&
        technician.realName.includes(keyWord || keyword || ''),
    )
    .map(({ technician, seat }) => {
      // Leave is tested first because somebody on leave has no seat either and would otherwise
      // read as busy.
      const [status, statusName] = states[isOnLeave(technician, bookDate) ? 'away' : seat ? 'free' : 'busy']
      return { id: technician.id, name: technician.realName, avatar: technician.avatar, status, statusName, seat }
    }),
)

/**
 * Worked out once when the module loads, while the answers above take the day anew at each call.
 */
const today = $day().format('YYYY-MM-DD')
const slot = { bookingDate: today, bookingTime: '16:30', timeZone: '16:30-17:00' }
/** As the management's list hands it over. */
const booking = {
  id: 6604,
  status: '0',
  customerId: 501,
  customerName: '林晓燕',
  customerPhone: '13857126604',
  goodsId: 7001,
  goodsName: '深层补水护理',
  goodsPrice: 398,
  techId: 3002,
  techName: '周敏',
  source: 'meituan',
  sourceName: '美团',
  remark: '对香味过敏 & 怕冷，空调调到 26°#2 号房',
  ...slot,
  bookingTime: '16:30:00',
}

/**
 * The sample booking repeats the row with id 6604 in `bookings.ts`, so its id can be looked up
 * there.
 */
export const visits: Visits = {
  'pages/bookTimeBulletinBoard/bookTimeBulletinBoard': { as: 'companyAdmin' },
  'pages/bookTimeBulletinBoard/addBookTime/addBookTime': { query: { bookingTimeItem: booking } },
  'pages/bookTimeBulletinBoard/chooseTechnicianInWork/chooseTechnicianInWork': {
    query: { id: 3105, bookDate: today, bookTime: '16:30' },
  },
  'pages/bookingManagement/bookingManagement': {},
  'pages/bookingManagement/changeOrder/changeOrder': { query: { bookingTimeItem: booking } },
}
