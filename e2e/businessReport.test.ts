/*
 * Opens the business report as a companyAdmin, enters a store's fixed costs and switches to the
 * whole year.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('the business report of a store and month asks for its fixed costs, which are entered once', async () => {
  const { tap, type, see, page, faults } = await start({ as: 'companyAdmin', route: 'pages/operate/operate' })
  const top = page.locator('.frame:not(.covered)')

  await tap('营业报告')
  await see('数据概览')
  await tap('全部门店', '花间美肤滨江店', '确定')
  await tap('去填写')
  await type('请填写房租', '38000')
  await type('请填写水电费', '2600.5')
  await type('请填写员工社保及公积金', '0')
  await tap('保存', '确定并提交')
  // The sum of the three: 38000 + 2600.5 + 0 = 40600.5.
  await see('40600.5')
  // Once the costs are saved, the report no longer asks for them.
  expect(await top.getByText('添加固定成本').count()).toBe(0)

  // Matches a month such as 2030.01, whichever is current.
  await top.getByText(/^20\d\d\.\d\d$/).tap()
  await tap('全年', '确定')
  await see('本年复购率')
  expect(faults).toEqual([])
})
