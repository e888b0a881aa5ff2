import { beforeEach, expect, test } from 'vitest'
import { type Role, signInAs } from '#demo/kit/sessions'
import type { BookingDetail } from '@/common/net/records/booking'
import { write } from '@/shell'
import { actionsOf } from './actions'

type Case = [booking: Partial<BookingDetail>, actions: string]
const allowed = (screen: Parameters<typeof actionsOf>[0], booking: Partial<BookingDetail>) =>
  actionsOf(screen, booking).join(' ')

test.each<Case>([
  [{ status: '0' }, 'edit cancel consume bill missed'],
  [{ status: 0 as never }, 'edit cancel consume bill missed'],
  [{ status: '0', orderId: 5 }, 'cancel missed'],
  [{ status: '0', orderId: 5, verifyId: 6 }, 'missed'],
  [{ status: '1' }, 'cancel'],
  [{ status: '2' }, 'edit cancel consume bill'],
  [{ status: '2', orderId: 5 }, 'edit cancel'],
  [{ status: '2', verifyId: 6 }, 'edit consume bill'],
  [{ status: '4' }, 'cancel'],
  [{ status: '5', verifyId: 6 }, ''],
  [{ status: '7' }, 'edit cancel'],
  [{}, 'cancel'],
])('in the store %j allows: %s', (booking, actions) => {
  expect(allowed('detail', booking)).toBe(actions)
  expect(allowed('list', booking)).toBe(actions.replace(/ ?missed/, ''))
})

test.each<Case>([
  [{ status: '0' }, 'edit cancel consume bill'],
  [{ status: '0', orderId: 5 }, ''],
  [{ status: '2', orderId: 5 }, 'edit cancel'],
  [{ status: '2', verifyId: 6 }, 'edit consume bill'],
  [{ status: '1' }, ''],
])('on a technician’s home %j allows: %s', (booking, actions) => expect(allowed('home', booking)).toBe(actions))

const onBoard = (...rests: string[]) => rests.map(rest => `appAdminOprStoreOpnsBookingBoard${rest}`)

test.each<[...Case, codes?: string[]]>([
  [{ status: '0', customerId: 501 }, 'cancel edit bill consume'],
  [{ status: '2', customerId: 501 }, 'cancel bill consume'],
  [{ status: '2' }, 'cancel edit bill consume'],
  [{ status: '0', orderCode: 'FW1' }, 'cancel'],
  [{ status: '0', orderId: 5, verifyId: 6 }, ''],
  [{ status: '1' }, 'cancel'],
  [{ status: '1', verifyId: 6 }, ''],
  [{ status: '0', verifyId: 6 }, 'cancel edit bill consume'],
  [{ status: '0' }, 'edit', onBoard('Edit')],
  [{ status: '0' }, 'bill consume', onBoard('ChangeOrder', 'Verify')],
  [{ status: '1' }, '', onBoard('Edit', 'ChangeOrder', 'Verify')],
])('on the panel %j allows: %s', (booking, actions, codes = onBoard('Cancel', 'Edit', 'ChangeOrder', 'Verify')) => {
  write('Permissions', codes)
  expect(allowed('panel', booking)).toBe(actions)
})

test.each<[role: Role, ...Case]>([
  ['companyAdmin', { status: '0', source: 'meituan' }, 'edit cancel'],
  ['storeAdmin', { status: '0', source: 'meituan' }, 'edit cancel consume bill'],
  ['technician', { status: '2', source: 'douyin' }, 'edit cancel bill'],
  ['storeAdmin', { status: '0', source: 'meituan', orderId: 5 }, ''],
  ['companyAdmin', { status: '1' }, ''],
])('in the booking management a %s may with %j: %s', (role, booking, actions) => {
  signInAs(role)
  expect(allowed('management', booking)).toBe(actions)
})

beforeEach(() => localStorage.clear())
