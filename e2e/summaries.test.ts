import { inject, test } from 'vitest'
import { look } from './app'

const visits = inject('visits')

/** A column of each whose figures are the server's, and what its rows are called; the last one has no months. */
test.for<[route: string, column: string, heading: string, months?: false]>([
  ['pages/techStatistics/orderStatistics/orderStatistics', '项目卡', '项目卡订单'],
  ['pages/techStatistics/visitStatistics/visitStatistics', '未完成', '未完成回访'],
  ['pages/techStatistics/commissionStatistics/commissionStatistics', '销售', '销售提成'],
  ['pages/techStatistics/techMemberStatistics/techMemberStatistics', '新增会员', '新增会员列表'],
  ['pages/techStatistics/customerStatistics/customerStatistics', '到店人数', '到店人数'],
  ['pages/storeRevenueStatistics/storeRevenueStatistics2', '项目卡', '项目卡收入'],
  ['pages/storeVisitStatistics/storeVisitStatistics', '已回访', '已回访'],
  ['pages/orderStatistics/orderStatistics', '项目卡', '项目卡订单'],
  ['pages/storeMemberStatistics/storeMemberStatistics', '服务客户数', '服务客户数'],
  ['pages/storeManageStatistics/technicianCommissionStatistics/technicianCommissionStatistics', '销售', '销售提成'],
  ['pages/storeInOutStockStatistics/storeInOutStockStatistics', '入库', '入库'],
  ['pages/projectCardStatistics/projectCardStatistics', '已售', '已售'],
  ['pages/technicianDataStatistics/technicianDataStatistics', '当前休假人数', '当前休假人数', false],
])('%s: the list follows the column %s, the lines the month', ([route, column, heading, months], { expect }) =>
  look(route, visits[route]!, async ({ page, tap, faults }) => {
    const top = page.locator('.frame:not(.covered)')
    // without what names them
    const rows = () => top.locator('.stretch, .group > .row:not(h2, :has(h2))').allInnerTexts()
    const before = await rows()
    await top.locator('figure').getByLabel(column, { exact: true }).tap()
    await top.getByRole('heading', { name: heading, exact: true }).waitFor()
    await expect.poll(rows).not.toEqual(before)

    if (months !== false) {
      await top.getByRole('button', { name: /^(统计明细|明细统计)$/ }).tap()
      const month = top.getByRole('button', { name: /^\d{4}-\d\d$/ })
      const [year, rest] = (await month.innerText()).split('-')
      const lines = () =>
        top.locator('figure path').evaluateAll(paths => paths.map(path => path.getAttribute('d')).join())
      await expect.poll(lines).toMatch(/L/)
      const now = await lines()
      await month.tap()
      // in which nothing has happened as yet
      await tap(`${Number(year) + 1}年`, '确定')
      await top.getByText(`${Number(year) + 1}-${rest}`).waitFor()
      await expect.poll(lines).not.toEqual(now)
    }
    expect(faults).toEqual([])
  }),
)
