/*
 * Uses up the last start of a device, sees the next one refused, adds two uses and starts it
 * again. The count shown before each confirmation carries the test from 1 to 0 and then to 2.
 */
import { expect, test } from 'vitest'
import { start } from './app'

const CONFIRM = '已悉知，立即开机'

test('a device with one use left starts, is refused the second time, and starts again once it has more', async () => {
  const { page, tap, type, see, faults } = await start({ as: 'companyAdmin', route: 'pages/deviceManage/deviceManage' })
  await type('输入设备名称/编号搜索', 'B1')
  await tap('搜索', '水光导入仪 B1', '设备开机')
  await see('剩余可用次数：1次')
  await tap(CONFIRM)
  await see('敬请期待')

  // The earlier run has to be ended with 终止 before the confirmation comes up again.
  await tap('返回', '设备开机', '终止')
  await see('剩余可用次数：0次')
  await tap(CONFIRM)
  await see('设备可用次数不足！请联系管理员')
  await tap('我知道了')
  // probes have such a button, too
  await page.locator('.group', { hasText: '剩余可用次数' }).getByText('调整次数').tap()
  await type('输入调整次数', '2')
  await tap('确认')
  await see('调整成功！')
  await tap('设备开机')
  await see('剩余可用次数：2次')
  await tap(CONFIRM)
  await see('敬请期待')
  await page.goBack()
  expect(faults).toEqual([])
})
