/*
 * Books the last seat at a late hour, tries to book it again, then cancels, and compares three
 * views of that seat after each change. The steps build on one another: the cancellation needs the
 * id of the booking that the first request made.
 */
import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'
import {
  bookingDashboardCancel,
  bookingDashboardCreate,
  bookingDashboardTechView,
  getAppointmentTime,
  getBookingDashboard,
  getInWorkTech,
} from '@/common/net/generalApi'

/** Boards, slots and pickers tell of one world: who books the last place takes it everywhere. */

const bookDate = '2026-12-22'
/**
 * At 21:30 one technician is still on shift in this store, so a single booking fills it.
 */
const late = { bookDate, bookTime: '21:30', storeId: 34 }

/**
 * Reads the same half hour from the board, the slot list and the technician picker, keeping just
 * the names with a free seat.
 */
async function room() {
  const board = await bookingDashboardTechView({ bookingDate: bookDate, storeId: 34, statusList: [0], timeType: 30 })
  const slots = await getAppointmentTime({ bookDate, storeId: 34 })
  const onDuty = await getInWorkTech(late)
  return {
    zone: board.data!.zones!.find(({ time }) => time === '21:30')!.seat,
    slot: slots.data!.find(({ timeName }) => timeName === '21:30')!.timeValue,
    onDuty: onDuty.data!.filter(({ seat }) => seat).map(({ name }) => name),
  }
}

test('the last place goes to the first who books it, and is free again once that is cancelled', async () => {
  await open('pages/singStore-home/change-account')
  const body = { ...late, goodsId: 7001, remark: '', customerIds: [501] }
  expect(await room()).toEqual({ zone: 1, slot: 1, onDuty: ['刘洋'] })
  expect(await bookingDashboardCreate({ ...body, techId: 3105 })).toMatchObject({ code: 0 })
  expect(await room()).toEqual({ zone: 0, slot: 0, onDuty: [] })
  // No technician is named this time, and the store as a whole still has to refuse.
  expect(await bookingDashboardCreate(body)).toMatchObject({ code: 500, msg: '该时段余位不足，请选择其他时间' })

  // Without `current` in the query the reply comes unpaged under `values`.
  const { data } = await getBookingDashboard({ storeId: 34, bookingDate: bookDate, bookingTime: '21:30' })
  expect(data!.values).toMatchObject([{ customerName: '林晓燕', techName: '刘洋', timeZone: '21:30-22:00' }])
  await bookingDashboardCancel(data!.values![0]!.id)
  expect(await room()).toMatchObject({ zone: 1, slot: 1 })
})
