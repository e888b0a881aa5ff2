import { expect, test, vi } from 'vitest'
import type { MemberCardDetail } from '@/common/net/records/memberDetail'
import { asOfNow, cardFace, sharedFrom, untilOf } from './gains'

test.each([
  [1, '2026-12-22 14:00:00', 1, '有效期至2027-01-31'],
  [1, '2026-12-22 15:00:00', 4, '2026-12-22起可用'],
  [3, '2026-12-23 00:00:00', 4, '2026-12-22起可用'],
  ['4', undefined, '4', '2026-12-22起可用'],
  [2, '', 2, '有效期至2027-01-31'],
])('at half past two a coupon of state %s that starts %s has state %s: %s', (status, startTime, state, text) => {
  vi.useFakeTimers({ now: new Date('2026-12-22T14:30:00') })
  const coupon = asOfNow({ id: 1, name: '', status, startTime, startDate: '2026-12-22', expireDate: '2027-01-31' })
  expect([coupon.status, untilOf(coupon)]).toEqual([state, text])
})

test.each<[Partial<MemberCardDetail>, kind: string, state: string | undefined, spent: boolean, source: string]>([
  [{ cardCombo: '0', status: '0', source: 'order' }, '单卡', '未激活', false, '订单购买'],
  [{ cardCombo: 1, status: '1', source: 'share' }, '套卡', '已激活', false, '分享赠送'],
  [{ cardCombo: '1', status: '2', source: 'system' }, '套卡', '已作废', true, '后台赠送'],
  [{ cardCombo: '0', status: '4', source: 'convert' }, '单卡', '已使用', true, ''],
  [{ status: '1' }, '', '已激活', true, ''],
  [{ cardCombo: '0', status: '7' }, '单卡', undefined, true, ''],
  [{ cardCombo: '0', status: '' }, '单卡', undefined, true, ''],
])('the face of %o', (of, kind, state, spent, source) => {
  const card = { cardNo: 'XK1', name: '补水护理套卡', ...of }
  const face = cardFace(card)
  expect([face.kind, face.card.statusName, face.spent, sharedFrom(card)]).toEqual([kind, state, spent, source])
})
