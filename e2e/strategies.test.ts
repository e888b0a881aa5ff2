import { expect, test } from 'vitest'
import { start } from './app'

test('a scheme that the business report recommends is put to use, and its strategy tells how far it has come', async () => {
  const { tap, see, page, faults } = await start({ as: 'companyAdmin', route: 'pages/operate/operate' })
  const top = page.locator('.frame:not(.covered)')

  await tap('营业报告', '推荐方案')
  await see('十二月冲刺目标')
  await top.getByRole('button', { name: '启用方案' }).first().tap()
  await tap('确定')
  await see('已启用')
  expect(await top.getByRole('button', { name: '启用方案' }).count()).toBe(0)
  await tap('返回', '返回')

  await tap('策略方案')
  await top.getByText('已启用方案方案一').first().tap()
  await see('方案执行情况')
  await see('目标营收：50000（元）')
  await tap('下一个', '下一个')
  await see('肩颈舒缓 60分钟')
  await tap('关闭', '十二月冲刺策略')
  await see('目标达成情况')
  expect(faults).toEqual([])
})

test('a finger leads from one recommended plan to the next', async () => {
  const { page, context, see } = await start({ as: 'companyAdmin', route: 'pages/strategyScheme/strategyScheme' })
  await page.getByRole('button', { name: '启用方案' }).first().tap()
  await see('5.00万')
  const item = page.getByText('肩颈舒缓 60分钟').first()
  await item.tap({ trial: true })
  const { x, y } = (await item.boundingBox())!
  const finger = await context.newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints })
  await touch('touchStart', [{ x: x + 250, y }])
  for (let way = 225; way >= 0; way -= 25) await touch('touchMove', [{ x: x + way, y }])
  await touch('touchEnd', [])
  await see('12.35万')
})
