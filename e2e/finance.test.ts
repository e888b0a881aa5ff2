/*
 * Books an expense under a month other than the current one and finds it again in the ledger of
 * that month.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('an entry made in the form stands in its ledger, under its month', async () => {
  const { page, tap, type, see, faults } = await start({
    as: 'companyAdmin',
    route: 'pages/financialManagement/financialManagement',
  })
  const today = new Date()
  const [year, month] = [today.getFullYear(), today.getMonth() + 1]
  // Stays within the current year: January gives 2, August gives 7, which `inTwo` turns into `07`.
  const other = month === 1 ? 2 : month - 1
  const inTwo = (month: number) => `${month}`.padStart(2, '0')
  const named = (month: number) => `${year}年${inTwo(month)}月`

  await tap('出账管理')
  await see(named(month))
  await tap('新增')
  await type('请输入总金额', '318.6')
  await type('请输入简明的描述', '滨江店换锁')
  await tap('其他', '请选择日期', `${inTwo(other)}月`, '确定')
  await see(`${year}-${inTwo(other)}`)
  await tap('确定')
  // The ledger is still on the current month after saving, so the month has to be switched before
  // the entry can be looked up.
  await see(named(month))
  await tap(named(month), `${inTwo(other)}月`, '确定')
  await page.locator('.frame:not(.covered) .row', { hasText: '318.60' }).getByText('查看').tap()
  await see('滨江店换锁')
  expect(faults).toEqual([])
})
