/*
 * Follows figures of the dashboard down to the members behind them, first for customers by year
 * and then for takings by week, and checks that coming back finds the dashboard as it was left.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('the dashboard leads from its figures to their members', async () => {
  const { page, tap, type, see, faults } = await start({
    as: 'storeAdmin',
    route: 'pages/singStore-manage-statistics/index',
  })
  await tap('客户', '本年')
  await see('比上年')
  await page.getByRole('button', { name: '活跃客户' }).tap()
  // the one of the upper figures
  await page.getByText('查看更多 >').first().tap()
  await see('总客户：32')
  await type('输入客户名称/手机号码搜索', '何丽华')
  await page.keyboard.press('Enter')
  await tap('何丽华')
  await see('会员详情')
  await tap('返回', '总客户：32')

  // as it was left
  await see('较上年')
  await tap('营收', '自定义', '周', '确认筛选')
  // The comparison follows the chosen period: the year was set against 上年, the week is set against
  // 上周.
  await see('比上周')
  await page.getByRole('button', { name: '项目卡' }).tap()
  await tap('查看更多 >')
  await see('总营收：')
  await see('林晓燕')
  expect(faults).toEqual([])
})
