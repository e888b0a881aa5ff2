import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { paged } from '#demo/kit/server'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import { getStoreDailyList, getStoreDailyWriteNum } from '@/common/net/generalApi'

const BOARD = 'pages/storeDailyReportManagement/storeDailyReportManagement'

test('a manager who comes back from the form finds the new report first', async () => {
  const page = await open(BOARD, {}, { as: 'companyAdmin' })
  await page.scrollDown()
  await page.tap('写日报')
  await page.type('请输入今日完成的工作内容', '核对本周排班')
  await page.tap('确定')
  await page.wait(1500)
  expect([page.route, page.text.indexOf('核对本周排班') < page.text.indexOf('早会布置')]).toEqual([BOARD, true])
})

test('without the right to write there are only the reports', async () => {
  const page = await open(BOARD)
  expect([page.has('写日报'), page.has('林夕')]).toEqual([false, true])
})

test('figures follow the tab and stand as they came; who has written is counted for technicians', async () => {
  const report = { id: 1, type: 'manager', creatorName: '林夕', allIncome: 0, reception: 4, serviceCustomer: 3 }
  answer(getStoreDailyList, query => paged([report], query))
  answer(getStoreDailyWriteNum, () => ({ hasWrite: 3, notWrite: 2 }))
  const page = await open(BOARD, {}, { as: 'companyAdmin' })
  expect(page.text).toContain(
    '12-22 星期二林夕总营收：0服务客户数：3消耗金额：今日完成的工作：无今日未完成的工作：无备注：无图片：',
  )
  await page.tap('技师日报')
  expect(page.text).toContain(
    '12-22 星期二3人已写，2人未写林夕销售总额：0接待的客户数：4服务的客户数：3预约数量：销售数量：回访数量：消耗金额：今日',
  )
  await page.tap('技师日报')
  expect(bodiesOf(getStoreDailyList).map(({ type }) => type)).toEqual(['', 'technician', 'technician'])
})
