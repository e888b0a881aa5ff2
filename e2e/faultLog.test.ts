/*
 * Follows a device's fault from the home page to its handling, and checks the result text and the
 * number still pending.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('from the home a fault that a device has reported is handled', async () => {
  const { page, context, tap, type, see, faults } = await start({ as: 'companyAdmin', route: 'pages/home/home' })
  await tap('应用中心', '管理', '添加设备管理', '保存', '返回', '设备管理')
  await type('请输入设备名称', 'WM202600')
  await tap('搜索', '肌底水光导入仪 · 一楼 1 号房', '故障')
  await see('水路压力过低')
  const pending = page.getByText('待处理')
  // Counted before the handling because the check is relative: 3 pending before means 2 after.
  const before = await pending.count()
  await tap('处理')
  await type('请输入', '明早再看一次')
  await page.getByLabel('处理结果：').fill('已加水 1/2 箱')
  await tap('提交')
  await see('已加水 1/2 箱')
  expect([await pending.count(), faults]).toEqual([before - 1, []])
  await context.close()
})
