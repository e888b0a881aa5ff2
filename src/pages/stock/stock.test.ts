import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  addInOutBarcode,
  addStockRecord,
  batchDeleteInOutBarcode,
  deleteInOutBarcode,
  getInOutBarcode,
  getStockList,
  outStock,
} from '@/common/net/generalApi'
import { phone } from '@/shell/phone/doubles'

const as = { as: 'companyAdmin' } as const
const ledger = 'pages/stock/outInStockRecord'

test('the ledger is narrowed by what is chosen, and each part of a row opens its own page', async () => {
  const page = await open(ledger, { storeId: 12 }, as)
  await page.tapAll('批次', '20261211', '确定', '状态', '出库', '确定')
  const asked = { pageNum: '1', keyword: '', companyId: '12', status: '', factoryId: '', batchNo: '' }
  expect(bodiesOf(getStockList).at(-1)).toEqual({ ...asked, status: '1', batchNo: '20261211' })

  await open(ledger, { storeId: 12 }, as)
  await page.tap('一次性床单')
  expect(page.text).toMatch(/^出入库详情.*状态：出库数量90$/)
  for (const [tapped, route] of [
    ['入库', 'pages/stock/codeList'],
    ['出库到门店', 'pages/stock/outStock'],
  ] as const) {
    await open(ledger, { storeId: 12 }, as)
    await page.tap(tapped)
    expect(page.route).toBe(route)
  }
})

test('another factory takes the batch along; what isn’t filled in goes out as nothing', async () => {
  const page = await open('pages/stock/addOutInStock', {}, as)
  const said: string[] = []
  for (const taps of [['请选择耗材', '冷敷凝胶'], ['杭州清禾生物', '20261212', '云岭草本'], ['20261210']]) {
    await page.tap('确认')
    said.push(page.toast)
    await page.tapAll(...taps)
  }
  expect([said, page.has('20261212')]).toEqual([['请选择耗材', '请选择工厂', '请选择批次'], false])
  fail(addStockRecord, { msg: '系统繁忙' })
  await page.tap('确认')
  expect([page.toast, page.ticked]).toEqual(['新增失败', ['云岭草本', '20261210']])
  fail(addStockRecord, null)
  await page.type('请输入数量', '0.125')
  await page.tap('确认')
  expect(bodiesOf(addStockRecord)[1]).toEqual({
    consumableId: 63,
    inStoreTime: '',
    stockCount: 0.125,
    outFactoryDate: '',
    period: 0,
    factoryId: 83,
    batchNo: '20261210',
  })
})

test('some of a record is booked out to a store, once', async () => {
  const page = await open(ledger, { storeId: 12 }, as)
  await page.tapAll('出库到门店', '确认')
  const said = [page.toast]
  await page.tapAll('请选择门店', '花间美肤滨江店')
  for (const count of ['', '0', '.', '0.5']) {
    await page.type('请输入数量', count)
    await page.tapAll('确认', '确认')
    said.push(page.toast)
  }
  expect(said).toEqual(['请选择门店', '请输入数量', '请输入有效数量', '请输入有效数量', '出库成功'])
  expect(bodiesOf(outStock)).toEqual([{ companyCode: '0,12,35', companyId: 35, stockCount: 0.5, stockId: 901 }])
  await page.wait(1500)
  expect([page.route, page.has('99.5')]).toEqual([ledger, true])
})

test('codes are scanned into a record as they are read, and taken out alone or together', async () => {
  const page = await open(ledger, { storeId: 12 }, as)
  await page.tap('入库')
  phone.scanCode.mockResolvedValueOnce(undefined).mockResolvedValueOnce(' a/b?1 ')
  await page.tapAll('扫码', '扫码')
  expect(bodiesOf(addInOutBarcode)).toEqual([
    { barCode: ' a/b?1 ', companyCode: '0,12', companyId: 12, status: 0, stockId: 901 },
  ])
  expect(page.has('a/b?1')).toBe(true)
  await page.wait(2000)

  await page.tapAll('批量', ['删除', 0])
  expect(page.toast).toBe('请勾选条码')
  await page.tapAll('条码：QH20261212003', '条码：QH20261212001')
  expect(page.has('已选2个')).toBe(true)
  await page.tapAll('删除', '确定')
  expect(bodiesOf(batchDeleteInOutBarcode)).toEqual([{ inOutBarcodeIds: [951, 953], stockId: 901 }])
  expect([page.has('已选0个'), page.has('QH20261212003')]).toEqual([true, false])

  await page.tapAll('批量', ['删除', 1], '取消', ['删除', 1], '确定')
  expect([bodiesOf(deleteInOutBarcode), page.has('QH20261212002')]).toEqual([[{ id: 952 }], false])
  await page.tapAll('状态', '启用', '确定')
  expect(bodiesOf(getInOutBarcode).at(-1)).toEqual({ pageNum: '1', barCode: '', stockId: '901', status: '1' })
  expect(sent(deleteInOutBarcode)).toHaveLength(1)
})
