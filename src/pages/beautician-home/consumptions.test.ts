import { expect, test } from 'vitest'
import type { ConsumeKind, ConsumeRecord } from '@/common/net/records/technicianFigures'
import { couponRules, couponWorth, footOf, linesOf } from './consumptions'

const createTime = '2026-12-20 10:00:00'
const payTime = '2026-12-21 11:00:00'

test.each<[ConsumeKind, Partial<ConsumeRecord>, time: string, total: string]>([
  [
    '',
    { itemList: [{ servicePrice: 1100 }, { servicePrice: '50.5' }] },
    `支付时间：${createTime}`,
    '消耗金额：￥1,150.50',
  ],
  ['give', { itemList: null }, `消耗时间：${createTime}`, '消耗金额：￥0.00'],
  ['third', { createTime: undefined }, '支付时间：0.00', '消耗金额：￥0.00'],
  ['balance', { walletPrice: '1234.5' }, `支付时间：${payTime}`, '消耗金额：￥1,234.50'],
  ['coupon', { presentPrice: '20' }, `使用时间：${payTime}`, '价值金额：￥20.00'],
  ['coupon', { presentPrice: 0 }, `使用时间：${payTime}`, '价值金额：0'],
  ['coupon', {}, `使用时间：${payTime}`, '价值金额：'],
])('a record of kind "%s" with %j says when it was and what it came to', (kind, record, time, total) => {
  expect(footOf({ id: 1, createTime, payTime, ...record }, kind)).toEqual({ time, total })
})

test('what was charged off has the tag of its record; one that nobody knows has none', () => {
  const itemList = [{ serviceName: '补水', num: 2 }, { serviceName: '舒缓' }]
  expect(linesOf({ id: 1, verifyType: 'mkt_expansion', storeName: '西湖店', itemList }, '')).toMatchObject([
    { tag: '营销膨胀金', name: '补水', note: '门店：西湖店', count: '×2' },
    { tag: '营销膨胀金', name: '舒缓', count: undefined },
  ])
  expect(linesOf({ id: 1, orderType: 'odd', goodsName: '面霜' }, 'balance')).toMatchObject([
    { tag: undefined, name: '面霜' },
  ])
})

test.each([
  ['1', [50, '元', '直降']],
  [2, [8.5, '折', '折扣券']],
  ['3', [50, '元', '满减劵']],
])('a coupon with rule %s is worth %j', (useRule, worth) => {
  expect(Object.values(couponWorth({ id: 1, useRule, reductionPrice: 50, reductionRate: 8.5 }))).toEqual(worth)
})

test('a coupon tells only limits that it has', () => {
  const id = 1
  expect(couponRules({ id, startDate: '2026-12-01', startHour: '09:00', expireHour: '21:00' })).toEqual([
    '· 09:00~21:00可用',
    '· 全部门店可用',
    '· 全部服务可用',
  ])
  const couponStoreList = [{ storeName: '西湖店' }, { storeName: '滨江店' }]
  const period = { startDate: '2026-12-01', expireDate: '2026-12-31' }
  expect(couponRules({ id, ...period, couponStoreList, couponGoodsList: [{ goodsName: '补水' }] })).toEqual([
    '· 使用日期为2026-12-01~2026-12-31',
    '· 西湖店、滨江店门店可用',
    '· 补水服务可用',
  ])
})
