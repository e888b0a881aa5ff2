import { randomUUID } from 'node:crypto'
import type { Page } from 'playwright-core'
import { encode } from 'uqr'
import { test } from 'vitest'
import type { Query } from '@/shell'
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

/** Several phones of the company, which share their sample data. */
function company() {
  const world = randomUUID()
  return (route: string, query?: Query) => start({ as: 'companyAdmin', route, query, world })
}

test('a batch is coded and taken in; a barcode of it, scanned into the record, tells its way', async ({ expect }) => {
  const open = company()
  const batches = await open('pages/stockManage/batchManage/batchManage')
  await batches.tap('+ 新增')
  await batches.type('请输入批次代号', 'YL/#9-')
  await batches.type('请输入批次数量', '2')
  await batches.tap('云岭草本', '确认')
  const ledger = await open('pages/stock/outInStockRecord', { storeId: 12 })
  await batches.see('20261213（代号：YL/#9-）')
  await ledger.tap('+新增', '请选择耗材', '玻尿酸原液', '云岭草本', '20261213')
  await ledger.type('请输入数量', '30')
  await ledger.tap('确认')
  await ledger.page.locator('.frame:not(.covered) article', { hasText: '30' }).getByText('入库', { exact: true }).tap()
  await ledger.see('条码状态')
  await hold(ledger.page, 'YL/#9-20261213001')
  await ledger.tap('扫码')
  await ledger.see('条码：YL/#9-20261213001')

  const barcodes = await open('pages/stockManage/barcodeManage/barcodeManage')
  await barcodes.type('请输入工厂/耗材/批次', '20261213')
  await barcodes.tap('搜索', '已分配')
  await barcodes.page.locator('.pane:visible .group', { hasText: 'YL/#9-20261213001' }).getByText('条码追踪').tap()
  const way = barcodes.page.locator('.trail li b')
  await expect.poll(() => way.allTextContents()).toEqual(['已入库', '已分配', '未分配'])
  expect([batches, ledger, barcodes].flatMap(({ faults }) => faults)).toEqual([])
})

test('what is booked out to a store shows in the ledger, on its barcodes and in both figures', async ({ expect }) => {
  const open = company()
  const ledger = await open('pages/stock/outInStockRecord', { storeId: 12 })
  await ledger.page.getByLabel('出库到门店').first().tap()
  await ledger.tap('请选择门店', '花间美肤滨江店')
  await ledger.type('请输入数量', '12')
  await ledger.tap('确认')
  await ledger.see('88')

  const barcode = await open('pages/stockManage/barcodeManage/barcodeTracking/barcodeTracking', {
    barcode: 'QH20261212001',
  })
  await barcode.see('已出库')

  const statistics = await open('pages/stockManage/inOutStockManage/inOutStockManage')
  const row = statistics.page.locator('.pane:visible .row', { hasText: '玻尿酸原液' })
  const figures = () => row.locator('.four > *').allTextContents()
  await expect.poll(figures).toEqual(['852', '900', '682', '48'])
  await statistics.tap('门店库存列表', '花间美肤滨江店', '确定')
  await expect.poll(figures).toEqual(['84', '102', '67', '18'])
  expect([ledger, barcode, statistics].flatMap(({ faults }) => faults)).toEqual([])
})
