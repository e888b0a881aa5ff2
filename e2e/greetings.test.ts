/*
 * Works through a technician's day: a return visit's result, the daily report, and a greeting with
 * a coupon, each checked where it is shown afterwards.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('a technician writes up a return visit, sends the daily report and greets a customer with a coupon', async () => {
  const { page, tap, type, see, faults } = await start({ as: 'technician', route: 'pages/beautician-workbench/index' })
  const top = page.locator('.frame:not(.covered)')

  await tap('回访任务')
  const progress = top.getByText(/任务进度/).last()
  expect(await progress.innerText()).toContain('1/2')
  await tap('任务明细记录', '填写回访结果')
  await type('请在此处输入回访结果…', '想约周六下午')
  await tap('提交')
  await see('回访结果：想约周六下午')
  await tap('返回')
  // A locator is looked up anew on each use, so `progress` reads the current text after the
  // return. Polling allows for a late refresh from 1/2 to 2/2.
  await expect.poll(() => progress.innerText()).toContain('2/2')

  await tap('返回', '写日报')
  await type('请输入今日完成的工作内容', '回访了三位顾客')
  await tap('提交')
  await see('业绩统计：「总营收')
  await see('回访了三位顾客')

  await tap('返回', '关怀问候', '自定义问候', '选择模版', '提前祝你生日快乐', '确定')
  await tap('选择接收的客户', '林晓燕（13857126604）', '确定')
  await tap('赠送优惠券', '选择赠送优惠券', '新客立减券', '确定', '保存')
  await see('关怀问候')
  await top.locator('.row').first().tap()
  await see('林晓燕（13857126604）')
  await see('新客立减券-各发1张')
  expect(faults).toEqual([])
})
