import { randomUUID } from 'node:crypto'
import type { Page } from 'playwright-core'
import { encode } from 'uqr'
import { expect, test } from 'vitest'
import { start } from './app'

/** Holds a code before the camera of the page. */
const hold = (page: Page, text: string) =>
  page.evaluate(
    ({ size, data }) => {
      const dot = 8
      const canvas = Object.assign(document.createElement('canvas'), { width: size * dot, height: size * dot })
      const pen = canvas.getContext('2d')!
      const draw = () => {
        data.forEach((row, y) => {
          row.forEach((dark, x) => {
            pen.fillStyle = dark ? '#000' : '#FFF'
            pen.fillRect(x * dot, y * dot, dot, dot)
          })
        })
      }
      draw()
      // a camera goes on sending pictures
      setInterval(draw, 50)
      const getUserMedia = async () => canvas.captureStream()
      Object.defineProperty(navigator, 'mediaDevices', { configurable: true, value: { getUserMedia } })
    },
    encode(text, { border: 4 }),
  )

test('a batch is coded, taken in and booked out to a store; its barcode and the statistics tell so', async () => {
  const world = randomUUID()
  const hub = await start({ as: 'companyAdmin', route: 'pages/stockManage/stockManage', world })
  await hub.tap('批次管理', '+ 新增')
  await hub.see('批次代号：')
  await hub.tap('云岭草本')
  await hub.type('请输入批次代号', 'YL/#9-')
  await hub.type('请输入批次数量', '2')
  await hub.tap('确认')
  await hub.see('20261213（代号：YL/#9-）')
  await hub.tap('返回')

  const { page, tap, type, see, faults } = await start({
    as: 'companyAdmin',
    route: 'pages/stockManage/stockManage',
    query: { userType: 'store' },
    world,
  })
  await tap('出入库记录', '+新增', '请选择耗材', '玻尿酸原液', '云岭草本', '20261213')
  await type('请输入数量', '30')
  await tap('确认')
  await see('新增成功')
  const newest = page.locator('.frame:not(.covered) article').first()
  await newest.getByText('30', { exact: true }).waitFor()
  await newest.getByText('入库', { exact: true }).tap()
  await see('条码状态')
  await hold(page, 'YL/#9-20261213001')
  await tap('扫码')
  await see('条码：YL/#9-20261213001')
  await tap('返回')
  await newest.getByLabel('出库到门店').tap()
  await tap('请选择门店', '花间美肤滨江店')
  await type('请输入数量', '12')
  await tap('确认')
  await see('出库成功')

  await hub.tap('条码列表')
  await hub.type('请输入工厂/耗材/批次', '20261213')
  await hub.tap('搜索', '已分配')
  await hub.page.locator('.pane:visible .group', { hasText: 'YL/#9-20261213001' }).getByText('条码追踪').tap()
  const way = hub.page.locator('.trail li b')
  await way.first().waitFor()
  expect(await way.allTextContents()).toEqual(['已出库', '已入库', '已分配', '未分配'])

  await hub.tap('返回', '返回', '出入库管理')
  const figures = () =>
    hub.page.locator('.pane:visible .row', { hasText: '玻尿酸原液' }).locator('.four > *').allTextContents()
  await hub.see('玻尿酸原液')
  expect(await figures()).toEqual(['852', '930', '682', '78'])
  await hub.tap('门店库存列表', '花间美肤滨江店', '确定')
  await expect.poll(figures).toEqual(['84', '102', '67', '18'])
  expect([...hub.faults, ...faults]).toEqual([])
})
