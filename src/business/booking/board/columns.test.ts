import { beforeEach, expect, test, vi } from 'vitest'
import type { Booking } from '@/common/net/records/booking'
import { columnsOf, seatsLeft, type Technician } from './columns'
import { dayParts, zonesWithin } from './ranges'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-12-22T10:30:20+08:00') })
})

const zones = ['10:00', '10:30', '11:00', '11:30'].map(time => ({ time, seat: 2 }))
const workings = { '10:00': 1, '10:30': 1, '11:00': 2, '11:30': 0 }
const booking = (id: number, ...span: string[]) => ({ id, span, timeZone: span[0] }) as unknown as Booking
const technician = (unions: Booking[][], more?: Partial<Technician>): Technician => ({
  techId: 1,
  seat: 4,
  workings,
  unions: unions.map(bookings => ({ bookings })),
  ...more,
})

test.for([
  ['2026-12-21', 0],
  ['2026-12-22', 3],
  ['2026-12-23', 4],
] as const)('on %s a technician has %i places left', ([date, seats], { expect }) => {
  expect(seatsLeft({ techId: 1, workings }, date)).toBe(seats)
})

test('bookings side by side widen their column, and the next one makes room', () => {
  const abreast = ['10:00', '10:30', '10:00'].map((time, id) => booking(id, time))
  const alone = booking(3, '11:00', '11:30')
  const pair = [booking(4, '10:00'), booking(5, '10:00')]
  const columns = columnsOf([technician([abreast, [alone]]), technician([pair]), technician([])], zones, '2026-12-23')
  expect(columns.map(({ left, width }) => [left, width])).toEqual([
    [0, 141],
    [142, 94],
    [237, 94],
  ])
  expect(columns[0]!.blocks.map(({ left, top, width, height }) => [left, top, width, height])).toEqual([
    [0, 0, 46, 43],
    [47, 45, 46, 43],
    [94, 0, 46, 43],
    [0, 90, 140, 87],
  ])
})

test('a booking stands where it starts, or nowhere', () => {
  const [, ...later] = zones
  const blocksOf = (one: Booking) => columnsOf([technician([[one]])], later, '2026-12-23')[0]!.blocks
  expect(blocksOf(booking(1, '10:00', '10:30'))).toEqual([])
  expect(blocksOf({ ...booking(2, '11:00'), timeZone: '' })).toMatchObject([{ top: 45 }])
})

test.for([
  ['a later day', '2026-12-23', {}, ['10:00', '10:30', '11:00']],
  ['today, when 10:30 has begun', '2026-12-22', {}, ['11:00']],
  ['yesterday', '2026-12-21', {}, []],
  ['somebody whose day is full', '2026-12-23', { seat: 0 }, []],
] as const)('%s: what can be booked', ([, date, more, times], { expect }) => {
  const [column] = columnsOf([technician([], more)], zones, date)
  expect(column!.free.map(({ time }) => time)).toEqual(times)
})

test('a time at which the store is full can’t be booked, whoever is free', () => {
  const full = zones.map(zone => ({ ...zone, seat: zone.time === '10:30' ? 0 : 1 }))
  expect(columnsOf([technician([])], full, '2026-12-23')[0]!.free.map(({ time }) => time)).toEqual(['10:00', '11:00'])
})

test('parts of the day share the time at which they meet', () => {
  const day = ['09:00', '12:00', '18:00', '23:30'].map(time => ({ time, seat: 1 }))
  const within = (...chosen: number[]) =>
    zonesWithin(
      day,
      dayParts().map((part, at) => ({ ...part, isSelect: chosen.includes(at) })),
    ).map(({ time }) => time)
  expect(within(0)).toEqual(['09:00', '12:00'])
  expect(within(0, 1)).toEqual(['09:00', '12:00', '18:00'])
  expect(within(2)).toEqual(['18:00', '23:30'])
  expect(within()).toEqual([])
  expect(zonesWithin(day)).toEqual(day)
})
