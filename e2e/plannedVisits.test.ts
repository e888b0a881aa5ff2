/*
 * Plans one return visit task for ten members as the company, records one result as a technician,
 * and follows it back to the company's page. Both sessions stay open side by side and share one
 * `world`, which is how the result gets across.
 */
import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import { start } from './app'

test('return visits are planned for ten members, and what comes out of one in the technician’s tab shows at the store', async () => {
  const world = randomUUID()
  const store = await start({ as: 'companyAdmin', route: 'pages/reviewManagement/reviewManagement', world })
  // Holds characters with a meaning in URLs; it is looked up on several pages, so it has to
  // survive each passage.
  const title = '新年护理 & 100% #1'
  // Eight names, which with the two tapped before them make the 10 in `0/10`.
  const others = '曹慧敏 彭思远 曾可欣 萧语嫣 田甜 董淑芬 潘晓岚 袁梦洁'.split(' ')
  await store.tap('新建回访任务')
  await store.type('请输入回访标题', title)
  await store.tap('请选择被回访人', '林晓燕', '何丽华', ...others, '确定')
  await store.see('林晓燕、何丽华、曹慧敏、')
  await store.tap('请选择回访截止时间', '确定', '护理后回访')
  await store.type('请输入任务回访描述', '问问皮肤还干不干')
  await store.tap('确定')
  await store.see('添加成功')
  await store.see(title)
  await store.see('0/10')

  const technician = await start({
    as: 'technician',
    route: 'pages/beautician-workbench/customer-interview/index',
    world,
  })
  await technician.see(title)
  await technician.page.getByText('任务明细记录').first().tap()
  await technician.see('回访的客户：林晓燕')
  await technician.tap('填写回访结果')
  await technician.type('请在此处输入回访结果…', '想约周六下午')
  await technician.tap('提交')
  await technician.see('回访结果：想约周六下午')

  await store.tap('未回访', '全部')
  await store.see('1/10')
  await store.tap(title)
  await store.see('任务列表明细')
  // Several entries may carry the title; the one at 1/1 is where the recorded result belongs.
  await store.page.locator('.frame:not(.covered) article').filter({ hasText: '1/1' }).getByText(title).tap()
  await store.see('已完成')
  await store.tap('查看回访结果')
  await store.see('想约周六下午')
  await store.tap('我知道了', '返回')
  await store.page.locator('.frame:not(.covered)').getByText('话术模板').first().tap()
  await store.see('先安抚，再给建议。')
  expect([...store.faults, ...technician.faults]).toEqual([])
})
