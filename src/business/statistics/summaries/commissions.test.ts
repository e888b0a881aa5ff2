import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import { getStoreTechStatisticsCommissionDetail, getTechMyIncomeDetail } from '@/common/net/generalApi'

const own = 'pages/techStatistics/commissionStatistics/commissionStatistics'
const ofStore = 'pages/storeManageStatistics/technicianCommissionStatistics/technicianCommissionStatistics'
const routes = [
  [own, 'technician'],
  [ofStore, 'storeAdmin'],
] as const

test.each(routes)(
  '%s: rows are those of the tapped column, though one kind before it isn’t drawn',
  async (route, as) => {
    const page = await open(route, {}, { as })
    await page.tapAll('会员卡', '会员卡', '月')
    const asked = bodiesOf(getTechMyIncomeDetail)
    const about = ['0 0', '0 5', '0 5', '2 5']
    expect(asked.map(({ date, transactionType }) => `${date} ${transactionType}`)).toEqual(about)
    expect(asked[0]).toEqual({ pageNum: '1', date: '0', transactionType: '0' })
    expect(page.text).toMatch(/会员卡提成共有[1-9]\d*条订单订单编号：XK/)
    expect(page.has('医美')).toBe(false)
  },
)

test.each(routes)('%s: its month is asked for kind by kind', async (route, as) => {
  const page = await open(route, {}, { as })
  await page.tapAll(as === 'technician' ? '统计明细' : '明细统计', '2026-12', '11月', '确定')
  const asked = bodiesOf(getStoreTechStatisticsCommissionDetail)
  expect(asked.map(({ itemType, date }) => `${itemType} ${date}`)).toEqual(
    ['2026-12', '2026-11'].flatMap(month => [0, 2, 1, 5, 4].map(kind => `${kind} ${month}`)),
  )
  // the own ones have 31 days in November, too
  expect(page.has('31日')).toBe(as === 'technician')
})

test('how commissions read', async () => {
  const commission = {
    transactionNo: 'XK1_3002_1',
    transactionType: 5,
    amount: '12.50',
    createTime: '2026-12-22 09:00',
  }
  answer(getTechMyIncomeDetail, () => ({
    records: [
      { ...commission, transactionStatus: 2 },
      { ...commission, transactionNo: 'TX2', transactionType: '6', transactionStatus: 1 },
      { ...commission, transactionNo: 'TX3', transactionType: 9 },
    ],
    total: 3,
  }))
  const page = await open(own, {}, { as: 'technician' })
  expect(page.text).toContain(
    [
      '订单编号：XK1+12.50项目卡费2026-12-22 09:00已到账',
      '订单编号：TX2+12.50退款扣除2026-12-22 09:00未到账',
      '订单编号：TX3+12.502026-12-22 09:00未到账',
    ].join(''),
  )
})
