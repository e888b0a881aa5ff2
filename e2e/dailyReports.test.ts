/*
 * Writes one daily report as a manager, with a picture, and one as a technician, and reads the
 * second on the manager's board. Both phones share one world, and the manager's stays open
 * throughout.
 */
import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import { start } from './app'

const BOARD = 'pages/storeDailyReportManagement/storeDailyReportManagement'

test("what a manager and a technician report is read on the store's board", async () => {
  const world = randomUUID()
  const manager = await start({ as: 'companyAdmin', route: BOARD, world })
  await manager.tap('写日报')
  await manager.type('请输入今日完成的工作内容', '核对本周排班')
  // The wait is started before the tap and awaited after it; awaiting it here would block, since
  // only the tap opens the chooser.
  const chooser = manager.page.waitForEvent('filechooser')
  await manager.tap('添加图片')
  const pixel = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='
  await (await chooser).setFiles({ name: '排班.png', mimeType: 'image/png', buffer: Buffer.from(pixel, 'base64') })
  await manager.tap('确定')
  const written = manager.page.locator('article').filter({ hasText: '核对本周排班' })
  await written.getByLabel('查看图片').waitFor()

  const technician = await start({ as: 'technician', route: 'pages/beautician-workbench/daily-report/index', world })
  await technician.type('请输入今日完成的工作内容', '回访三位老顾客')
  await technician.tap('提交')
  await technician.see('历史日报')

  await manager.tap('技师日报')
  await manager.see('回访三位老顾客')
  expect([manager, technician].flatMap(({ faults }) => faults)).toEqual([])
})
