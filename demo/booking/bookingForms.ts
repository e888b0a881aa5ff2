import { addTechOccupied, storeGoodsPost } from '@/common/net/bookingBoardApi'
import { bookingDashboardChange, bookingDashboardCreate } from '@/common/net/generalApi'
import type { BookingOneItemCmd, BookingSaveCmd } from '@/common/net/records/booking'
import type { Id } from '@/common/net/records/common'
import { $day, now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { found, onSale, services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, paged, refuse } from '../kit/server'
import { left } from '../member/memberCards'
import { members } from '../member/members'
import { covers, seatsAt, timesOf } from './bookingSeats'
import { bookings, type SampleBooking } from './bookings'

/** Bookings are made and changed. What is booked takes a place; who comes too late is told. */

type Body = BookingSaveCmd | BookingOneItemCmd

const full = () => refuse('该时段余位不足，请选择其他时间')

function timesIn(
  { bookDate, bookTime, bookOverTime }: Pick<Body, 'bookDate' | 'bookTime' | 'bookOverTime'>,
  minutes = 30,
) {
  const start = $day(`${bookDate} ${bookTime}`)
  const end = bookOverTime ? $day(bookOverTime) : start.add(minutes, 'minute')
  return { bookingDateTime: start.format('YYYY-MM-DD HH:mm:ss'), bookingOverTime: end.format('YYYY-MM-DD HH:mm:ss') }
}

/** Who is free for as long as it takes, and how many seats the store has left. */
function roomFor(storeId: Id, date: string, times: ReturnType<typeof timesIn>, except?: Id) {
  const covered = timesOf(date).filter(time => covers({ ...times } as SampleBooking, date, time))
  const seats = covered.map(time => seatsAt(storeId, date, time, 30, except))
  if (!seats.length) full()
  const [first] = seats
  return {
    seat: Math.min(...seats.map(({ seat }) => seat)),
    free: first!.technicians
      .map(({ technician }) => technician.id)
      .filter(id => seats.every(({ technicians }) => technicians.some(one => one.seat && one.technician.id === id))),
  }
}

function check(body: Body, times: ReturnType<typeof timesIn>, people: number) {
  const room = roomFor(body.storeId, body.bookDate, times, body.id)
  if (room.seat < people) full()
  if (body.techId && !room.free.some(id => same(id, body.techId))) refuse('该技师在所选时间已约满，请重新选择')
  return room
}

const itemOf = (body: Body) => Number('itemIds' in body ? body.itemIds.split(',')[0] : body.goodsId) || undefined

const common = (body: Body) => ({
  storeId: Number(body.storeId),
  goodsId: itemOf(body),
  remark: body.remark,
  source: body.source || undefined,
  supportStaffNo: ('supportStaffNo' in body && body.supportStaffNo) || undefined,
})

answer(bookingDashboardCreate, body => {
  const times = timesIn(body)
  const guests = body.customerIds ?? [body.customerId]
  const people = Math.max(1, guests.length, Number(body.customerCount ?? 1))
  const { free } = check(body, times, people)
  for (let at = 0; at < people; at++)
    bookings.add({
      ...common(body),
      ...times,
      status: '0',
      customerId: Number(guests[at]) || undefined,
      // several people get whoever is free
      techId: people > 1 ? free[at] : Number(body.techId) || undefined,
      createTime: now(),
    })
})

answer(bookingDashboardChange, body => {
  const booking = bookings.find(body.id) ?? refuse('预约不存在或已取消')
  const times = timesIn(body, $day(booking.bookingOverTime).diff(booking.bookingDateTime, 'minute'))
  const isMoved =
    times.bookingDateTime !== booking.bookingDateTime ||
    times.bookingOverTime > booking.bookingOverTime ||
    !same(body.techId || '', booking.techId ?? '') ||
    !same(body.storeId, booking.storeId)
  if (isMoved) check(body, times, 1)
  Object.assign(booking, common(body), times, {
    // who stayed away and comes after all
    status: isMoved && booking.status === '2' ? '0' : booking.status,
    customerId: Number(body.customerId) || undefined,
    techId: Number(body.techId) || undefined,
  })
})

answer(addTechOccupied, ({ id, techId, remark, storeId, ...body }) => {
  const times = timesIn(body)
  const isBusy = bookings.rows.some(
    one =>
      same(one.techId, techId) &&
      !same(one.id, id) &&
      one.status !== '2' &&
      one.bookingDateTime < times.bookingOverTime &&
      one.bookingOverTime > times.bookingDateTime,
  )
  if (isBusy) refuse('该技师在所选时间已有预约')
  const occupied = { ...times, techId: Number(techId), remark, storeId: Number(storeId) }
  const old = bookings.find(id)
  if (old) Object.assign(old, occupied)
  else bookings.add({ ...occupied, status: '7', createTime: now() })
})

/** Of the store, or only what these customers have bought and not had yet. */
answer(storeGoodsPost, ({ mySelfService, customerIds = [], ...query }) => {
  const isHeld = (name: string) =>
    left.value.some(one => one.serviceName === name && customerIds.some(id => same(id, one.userId)))
  const offered = onSale(services.rows).filter(({ goodsName }) => !mySelfService || isHeld(goodsName))
  return paged(found(offered, query), query)
})

export const visits: Visits = {
  'pages/subscribe/addSub/addSub': { query: { id: 6604 } },
  'pages/bookPanel/create/create': {
    query: { storeId: 34, bookTime: '15:00', tech: { id: 3002, name: '周敏' } },
    picked: { upDateMember: [members.find(505)!] },
  },
  'pages/bookPanel/details/details': { query: { storeId: 34, bookingItem: { id: 6619, status: '5' } } },
}
