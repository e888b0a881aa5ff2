import { expect, test } from 'vitest'
import { squeeze } from '#demo/kit/find'
import { answer, bodiesOf, fail, open, picture, type Screen, sent } from '#demo/kit/testing'
import { consumables as catalogue } from '#demo/stock/consumables'
import {
  addBatch,
  addConsumables,
  addFactory,
  deleteFactory,
  getBarcodeList,
  getBarcodeStatusChanged,
  getCompanyConsumablesInOutStatis,
  getCompanyConsumablesInOutStatisMonth,
  getCompanyConsumablesInOutStatisToday,
  getConsumables,
  updateBarcode,
  updateConsumables,
} from '@/common/net/generalApi'
import { phone } from '@/shell/phone/doubles'

const as = { as: 'companyAdmin' } as const
const consumables = 'pages/stockManage/consumablesManage/consumablesManage'
const factories = 'pages/stockManage/factoryManage/factoryManage'

/** Of several lists side by side the one that shows. */
const shown = () =>
  squeeze([...document.querySelectorAll<HTMLElement>('.pane')].find(({ style }) => !style.display)?.textContent)

async function saidAtEach(page: Screen, steps: (() => Promise<unknown>)[], save = '确认') {
  const said: string[] = []
  for (const step of steps) {
    await page.tap(save)
    said.push(page.toast)
    await step()
  }
  return said
}

test('a changed consumable goes out whole, with the first category of its name', async () => {
  const page = await open(consumables, {}, as)
  await page.tap('修改', 1)
  expect([page.has('修改耗材'), page.ticked]).toEqual([true, ['一次性用品']])
  await page.type('单位：', '卷 & #1')
  await page.tapAll('确认', '确认')
  expect(bodiesOf(updateConsumables)).toEqual([
    {
      id: 52,
      name: '一次性洁面巾',
      unit: '卷 & #1',
      usableNumber: 15,
      categoryId: 72,
      url: expect.any(String),
      description: '',
    },
  ])
  await page.wait(1500)
  expect([page.route, page.has('卷 & #1'), sent(getConsumables).length]).toEqual([consumables, true, 2])
})

test('a description shows its words, and stays rich text whether it is edited or not', async () => {
  const { description } = catalogue.rows[0]!
  const page = await open(consumables, {}, as)
  await page.tap('修改')
  const field = () => page.field('请输入描述') as unknown as HTMLTextAreaElement
  expect(field().value).toBe('开封后冷藏，七日内用完。\n敏感肌先在耳后试用\n请勿接触眼睛')
  await page.tap('确认')
  await page.wait(1500)
  await page.tap('修改')
  await page.type('请输入描述', '水 < 5℃\n避光')
  await page.tap('确认')
  expect(bodiesOf(updateConsumables).map(body => body.description)).toEqual([description, '水 &#60; 5℃<br>避光'])
})

test('a consumable says what it lacks, one after the other; neither a failed picture nor a refusal costs anything', async () => {
  const page = await open(consumables, {}, as)
  await page.tap('+ 新增')
  const said = await saidAtEach(page, [
    () => page.type('耗材名称：', '棉片'),
    () => page.type('使用次数：', '20次'),
    () => page.tap('精油'),
    async () => {},
  ])
  expect(said).toEqual(['请输入耗材名称', '请输入耗材使用次数', '请选择类型', '请选择耗材主图'])

  phone.choosePictures.mockResolvedValue([picture('a.png'), picture('b.png')])
  const answers = ['{"code":500,"data":{"link":"https://f/a.png"}}', '<html>', '{"code":0,"data":{}}']
  for (const text of answers) {
    phone.upload.mockResolvedValueOnce(text)
    await page.tap('耗材主图')
  }
  expect(page.toast).toBe('上传图片失败')
  expect(phone.upload.mock.calls.map(([address]) => address)).toEqual(
    answers.map(() => expect.stringMatching(/storage\/file\/upload\/img$/)),
  )

  fail(addConsumables, { msg: '名称重复' })
  await page.tap('确认')
  expect([page.toast, page.field('耗材名称：').value]).toEqual(['添加失败', '棉片'])
  expect(bodiesOf(addConsumables)).toEqual([
    { name: '棉片', unit: '', usableNumber: '20', categoryId: 73, url: 'https://f/a.png', description: '' },
  ])
})

test('a factory goes only by 确定, and a new one needs a name and a code', async () => {
  const page = await open(factories, {}, as)
  await page.tapAll('删除', '取消')
  expect(sent(deleteFactory)).toEqual([])
  fail(deleteFactory, { msg: '工厂已有批次' })
  await page.tapAll('删除', '确定')
  expect([page.toast, page.has('杭州清禾生物')]).toEqual(['删除失败', true])
  fail(deleteFactory, null)
  await page.tapAll('删除', '确定')
  expect([bodiesOf(deleteFactory).at(-1), page.toast, page.has('杭州清禾生物')]).toEqual([
    { id: 81 },
    '删除成功',
    false,
  ])

  await page.tap('+ 新增')
  const said = await saidAtEach(page, [() => page.type('工厂名称：', ' '), () => page.type('工厂代号：', 'X')])
  expect(said).toEqual(['请输入工厂名称', '请输入工厂代号'])
  await page.tap('确认')
  expect(bodiesOf(addFactory)).toEqual([{ factoryName: ' ', code: 'X', addr: '', contact: '', contactInformation: '' }])
})

test.each([
  ['pages/stockManage/batchManage/AddBatch/AddBatch', '确认', ['云岭草本'], '批次代号：', '批次数量：', '请选择工厂'],
  [
    'pages/consumables/consumablesBatch/addBatch',
    '添加',
    ['供应商', '云岭草本', '确定'],
    '批次代号',
    '生成数量',
    '请选择供应商',
  ],
] as const)('%s: a batch needs a factory, a code and a count', async (route, save, choice, code, count, first) => {
  const page = await open(route, {}, as)
  const said = await saidAtEach(
    page,
    [() => page.tapAll(...choice), () => page.type(code, 'YL/2#'), () => page.type(count, '0')],
    save,
  )
  expect(said).toEqual([first, '请输入批次代号', '请输入批次数量'])
  await page.tap(save)
  expect(bodiesOf(addBatch)).toEqual([{ factoryId: 83, batchPrefix: 'YL/2#', count: '0' }])
  expect(page.toast).toBe('添加失败')
})

test('barcodes are searched in all states at once, and one changes its state only where the server took it', async () => {
  const page = await open('pages/stockManage/barcodeManage/barcodeManage', {}, as)
  await page.tap('已分配')
  await page.type('请输入工厂/耗材/批次', '云岭')
  await page.tap('搜索')
  const asked = () => bodiesOf(getBarcodeList).map(({ status, keyword }) => `${status}${keyword}`)
  expect(asked()).toEqual(['0', '3', '4', '5', '0云岭', '3云岭', '4云岭', '5云岭'])
  expect(shown()).toMatch(/^YL\/2#20261210002/)

  fail(updateBarcode, { msg: '条码已使用' })
  await page.tapAll('修改状态', ['已作废', 0])
  expect([page.toast, shown().includes('YL/2#20261210002'), asked().length]).toEqual(['条码已使用', true, 12])
  fail(updateBarcode, null)
  await page.tapAll('修改状态', ['已作废', 0])
  expect([page.toast, shown().includes('YL/2#20261210002')]).toEqual(['修改成功！', false])
  await page.tap('已作废')
  expect(shown()).toContain('YL/2#20261210002')

  await page.tap('条码追踪')
  expect([page.has('条码轨迹已废弃'), sent(getBarcodeStatusChanged)[0]![0]]).toEqual([true, 'YL/2#20261210002'])
})

test('the company and a store each keep their figures', async () => {
  const page = await open('pages/stockManage/inOutStockManage/inOutStockManage', {}, as)
  await page.scrollDown()
  const figures = () => /一次性洁面巾([\d ]+)/.exec(shown())?.[1]
  expect(figures()).toBe('788978630190')
  await page.tapAll('门店库存列表', '花间美肤滨江店', '确定')
  expect(figures()).toBe('79986319')
  await page.scrollDown()
  await page.tap('总库存列表')
  expect(figures()).toBe('788978630190')
  expect(bodiesOf(getCompanyConsumablesInOutStatis).map(row => `${row.companyCode} ${row.pageNum}`)).toEqual([
    '0,12 1',
    '0,12 2',
    '0,12,35 1',
    '0,12,35 2',
  ])
})

test('the hub asks once for each period, and names a month’s days as they come', async () => {
  answer(getCompanyConsumablesInOutStatisMonth, () => [
    { date: 3, outStockNum: 2, inStockNum: 7 },
    { date: 9, outStockNum: 4, inStockNum: 0 },
  ])
  const page = await open('pages/stockManage/stockManage', {}, as)
  expect([page.has('0:00'), page.has('工厂管理'), page.has('出入库记录')]).toEqual([true, true, false])
  await page.tapAll('月')
  expect([page.has('3日9日'), page.has('0:00')]).toEqual([true, false])
  await page.tapAll('年', '日')
  expect(bodiesOf(getCompanyConsumablesInOutStatisToday)).toEqual([{ companyCode: '0,12', dataType: '1' }])
  const store = await open('pages/stockManage/stockManage', { userType: 'store' }, as)
  await store.tap('出入库记录')
  expect([store.route, store.query]).toEqual(['pages/stock/outInStockRecord', { storeId: '12' }])
})
