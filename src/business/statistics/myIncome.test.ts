import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { getTechMyIncomeDetail, getTechnicianWalletStatistics } from '@/common/net/generalApi'

const TECHNICIAN = ['pages/beautician-mine/myIncome/index', 'technician'] as const
const COMPANY = ['pages/mine/myIncome/myIncome', 'companyAdmin'] as const
const both = [TECHNICIAN, COMPANY]

const months = () => bodiesOf(getTechnicianWalletStatistics)
const pages = () => bodiesOf(getTechMyIncomeDetail).map(({ month, pageNum, date }) => `${month} ${pageNum} ${date}`)

test.each(both)('%s is about one month, from its first page on', async (route, as) => {
  const page = await open(route, {}, { as })
  await page.scrollDown()
  expect([months(), pages()]).toEqual([['2026-12'], ['2026-12 1 2', '2026-12 2 2']])
  await page.tap(as === 'technician' ? '2026年12月' : '2026-12')
  await page.tapAll('11月', '确定')
  expect([months().at(-1), pages().at(-1)]).toEqual(['2026-11', '2026-11 1 2'])
})

test.each(both)('%s never shows the figures of another month as those of the chosen one', async (route, as) => {
  const page = await open(route, {}, { as })
  const isDimmed = () => page.find('手工费(元').closest('.stale') !== null
  fail(getTechnicianWalletStatistics, { delay: 800 })
  await page.tap(as === 'technician' ? '2026年12月' : '2026-12')
  await page.tapAll('11月', '确定')
  expect(isDimmed()).toBe(true)
  await page.wait(800)
  expect(isDimmed()).toBe(false)
  fail(getTechnicianWalletStatistics, { msg: '系统繁忙' })
  await page.tap(as === 'technician' ? '2026年11月' : '2026-11')
  await page.tapAll('10月', '确定')
  expect([page.toast, page.has('手工费(元')]).toEqual(['系统繁忙', false])
  fail(getTechnicianWalletStatistics, null)
})

test('a technician asks for all of it anew, the company’s staff for the entries', async () => {
  const asked = () => [sent(getTechnicianWalletStatistics).length, sent(getTechMyIncomeDetail).length]
  const ofTechnician = await open(TECHNICIAN[0], {}, { as: TECHNICIAN[1] })
  await ofTechnician.tap('刷新')
  expect(asked()).toEqual([2, 2])

  const ofCompany = await open(COMPANY[0], {}, { as: COMPANY[1] })
  const before = asked()
  const list = document.querySelector('.pull')!
  for (const [type, clientY] of Object.entries({ touchstart: 100, touchmove: 200, touchend: 0 }))
    list.dispatchEvent(Object.assign(new Event(type), { touches: [{ clientX: 0, clientY }] }))
  await ofCompany.wait(1000)
  expect(asked()).toEqual([before[0], before[1]! + 1])
})

test.each([
  [TECHNICIAN, '￥1,120.50', ['项目提成2026-12-01+15.5', '退款扣除2026-12-01-15', '2026-12-01+3']],
  [COMPANY, '1,100.00', ['项目提成2026-12-01+15.5已到账', '退款扣除2026-12-01-15未到账', '2026-12-01+3未到账']],
] as const)('%j tells the total %s and each entry', async ([route, as], total, entries) => {
  answer(getTechnicianWalletStatistics, () => ({ allCommission: 1100, commissionPrice: '20.5' }))
  const createTime = '2026-12-01'
  const records = [
    { transactionType: 1, amount: 15.5, createTime, transactionStatus: '2' },
    { transactionType: '6', amount: 15, createTime, transactionStatus: 1 },
    { transactionType: 9, amount: 3, createTime },
  ]
  answer(getTechMyIncomeDetail, query => ({ records: Number(query.pageNum) === 1 ? records : [], total: 3 }))
  const page = await open(route, {}, { as })
  expect(page.has(total)).toBe(true)
  expect([...document.querySelectorAll('.stretch > .row')].map(row => row.textContent?.trim())).toEqual(entries)
})
