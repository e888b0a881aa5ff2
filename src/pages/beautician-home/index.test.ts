import '#demo/kit/namedDays'
import { describe, expect, test } from 'vitest'
import { bookings } from '#demo/booking/bookings'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import {
  getConsumeStatistics,
  getOSTargetStatistics,
  getTechCommissionStatistics,
  getTechSaleStatistics,
} from '@/common/net/dashboardApi'
import { examineStatusOrderCount } from '@/common/net/orderApi'
import { write } from '@/shell'

const HOME = 'pages/beautician-home/index'

function home(codes?: string[]) {
  write('homeFirst', 1)
  if (codes) accounts.find(3002)!.permissions = codes
  return open(HOME, {}, { as: 'technician' })
}

const blocks = {
  beauticianHomeBanner: '视频教程',
  beauticianHomeBusinessData: '目标营收',
  beauticianHomeWabei: '业绩情况',
  beauticianHomeBookData: '预约情况',
}
test.each(Object.entries(blocks))('%s shows its own block only', async (code, text) => {
  const page = await home([code])
  expect(Object.values(blocks).filter(page.has)).toEqual([text])
})

test('the month’s target, and the orders that are the technician’s own', async () => {
  answer(getOSTargetStatistics, () => ({ completedPercentage: '62.5', completedPrice: 6250, targetPrice: '10000.00' }))
  const page = await home()
  expect(page.text).toContain('目标营收2026年12月62.5%完成度已完成金额¥6250目标金额¥10000.00')
  expect([bodiesOf(getOSTargetStatistics), bodiesOf(examineStatusOrderCount)]).toEqual([
    [{ storeId: '34', techId: '3002', beginDate: '2026-12-01', endDate: '2026-12-31', dateType: 'month' }],
    [{ examineStatus: '0', saleId: '3002' }],
  ])
  await page.tap('完成度')
  expect(page.route).toBe('pages/beautician-home/target-revenue/index')
})

describe('performance', () => {
  const technician = { technicianId: '3002', storeId: '34' }

  test('is asked for by tab and period, and again by a tap on what is chosen', async () => {
    const page = await home()
    await page.tapAll('本年', '本年', '销售统计', '自定义', '确定')
    expect(page.text).toContain('数据日期：2026-12-22-2026-12-22')
    expect(bodiesOf(getTechCommissionStatistics)).toEqual([
      { ...technician, dateType: 'month' },
      { ...technician, dateType: 'year' },
      { ...technician, dateType: 'year' },
    ])
    expect(bodiesOf(getTechSaleStatistics)).toEqual([
      { ...technician, dateType: 'year' },
      { ...technician, dateType: '', beginDate: '2026-12-22', endDate: '2026-12-22' },
    ])
  })

  test('what was charged off is compared with today, and opens its own page', async () => {
    answer(getConsumeStatistics, ({ beginDate }) => ({ thirdVerifyAmount: beginDate === '2026-12-22' ? 38 : 412.5 }))
    const page = await home()
    await page.tap('消耗统计')
    const asked = { storeId: '34', techId: '3002' }
    expect(bodiesOf(getConsumeStatistics)).toEqual([
      { ...asked, beginDate: '2026-12-01', endDate: '2026-12-31' },
      { ...asked, beginDate: '2026-12-22', endDate: '2026-12-22' },
    ])
    expect(page.has('第三方消耗(元)¥412.5今日 +38')).toBe(true)
    await page.tap('第三方消耗(元)')
    expect([page.route, page.query]).toEqual([
      'pages/beautician-home/consumption-statistics/index',
      { dateType: 'month', beginDate: '', endDate: '', index: '3' },
    ])
  })

  test('never stands under the name of another tab', async () => {
    const page = await home()
    fail(getTechSaleStatistics, { delay: 500 })
    await page.tap('销售统计')
    // its own are still to come
    expect([page.has('销售提成'), page.find('充值额').closest('[aria-busy=true]')]).toEqual([false, expect.anything()])
    await page.tap('提成统计')
    await page.wait(500)
    expect([page.has('销售提成'), page.has('充值额')]).toEqual([true, false])
    fail(getTechSaleStatistics, { msg: '系统繁忙' })
    await page.tap('销售统计')
    expect([page.has('销售提成'), page.has('重新加载')]).toEqual([false, true])
  })
})

describe('a booking', () => {
  test.each([
    [['深层补水护理'], 'pages/subscribe/details/details', 'id'],
    [['林晓燕'], 'pages/beautician-member/details/details', 'memberId'],
    [['转单'], 'pages/singStore-home/billing/billing', 'form'],
    [['更多操作', '编辑'], 'pages/subscribe/addSub/addSub', 'id'],
  ])('leads by %j to %s', async (taps, route, key) => {
    const page = await home()
    await page.tapAll(...taps)
    expect([page.route, Object.keys(page.query!)]).toEqual([route, expect.arrayContaining([key])])
  })

  test('opens by a button, too, and not only by a tap anywhere', async () => {
    const page = await home()
    page.find('预约服务项目').closest('button')!.click()
    await page.settle()
    expect(page.route).toBe('pages/subscribe/details/details')
  })

  test('of a walk-in has a name that opens nothing', async () => {
    bookings.find(bookings.rows.find(({ techId }) => techId === 3002)!.id)!.customerId = undefined
    const page = await home()
    await page.tap('散客')
    expect(page.route).toBe(HOME)
  })
})

test('a look at one’s own profile leaves the first-use guide on', async () => {
  const page = await open(HOME, {}, { as: 'technician' })
  await page.wait(1)
  await page.tap('zhoumin')
  expect(page.route).toBe('pages/beautician-mine/userDetails/userDetails')
  await page.tap('返回')
  expect(page.has('跳过指引')).toBe(true)
  await page.tap('切换账号')
  await page.tap('返回')
  expect(page.has('跳过指引')).toBe(false)
})

test('the first look asks for each figure once', async () => {
  await home()
  expect([getOSTargetStatistics, getTechCommissionStatistics].map(asked => sent(asked).length)).toEqual([1, 1])
})

test('an answer without figures takes none away, and leaves none under another period', async () => {
  answer(getTechCommissionStatistics, () => ({ monthSaleFree: 1234.5 }))
  const page = await home()
  answer(getTechCommissionStatistics, () => null as never)
  await page.tap('提成统计')
  expect(page.has('¥1234.5')).toBe(true)
  await page.tap('本年')
  expect([page.has('¥1234.5'), page.has('销售提成(元)¥0')]).toEqual([false, true])
})
