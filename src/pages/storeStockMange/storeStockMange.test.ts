import { expect, test } from 'vitest'
import { answer, bare, bodiesOf, fail, open, paged, sent, table } from '#demo/kit/testing'
import {
  getConsumableouItList,
  getConsumableStock,
  outputAndInputRecordAgree,
  outputAndInputRefuse,
  saveConsumable,
} from '@/common/net/generalApi'
import type { OutputAndInputRecord } from '@/common/net/records/stock'

const applications = 'pages/storeStockMange/storeConsumablesApply'
const form = 'pages/storeStockMange/storeConsumablesSelect'
const as = { as: 'companyAdmin' } as const
const cards = () => [...document.querySelectorAll('[data-order]')].map(card => card.getAttribute('data-order'))

test('an approved application leaves those that wait, and its neighbours stay', async () => {
  const page = await open(applications, { consumableId: '0' }, as)
  await page.tap('待审核')
  const before = cards()
  await page.tapAll(['同意', 2], '确定')
  expect(bodiesOf(outputAndInputRecordAgree)).toEqual([{ id: before[2] }])
  expect([page.toast, cards()]).toEqual(['同意成功', before.filter((_, at) => at !== 2)])
  const asked = { current: '1', size: '10', consumableName: '', type: '0' }
  expect(bodiesOf(getConsumableouItList)).toEqual([asked, { ...asked, status: '0' }])
})

test('a refusal that the server refuses costs no reason; then the application tells how it stands', async () => {
  const page = await open(applications, { consumableId: '53' }, as)
  fail(outputAndInputRefuse, { msg: '' })
  await page.tap('拒绝')
  await page.type('请输入审核拒绝原因', '库存紧张')
  await page.tap('确定')
  expect(page.has('拒绝失败')).toBe(true)
  await page.tap('确定')
  expect(page.field('请输入审核拒绝原因').value).toBe('库存紧张')
  fail(outputAndInputRefuse, null)
  const before = cards()
  await page.tap('确定')
  expect([page.toast, cards(), page.has('审核不通过')]).toEqual(['拒绝成功', before, true])
  expect(bodiesOf(outputAndInputRefuse).at(-1)).toEqual({ id: before[0], remark: '库存紧张' })
  await page.tap('查看原因')
  expect(page.text).toContain('任务描述暂无')
  expect([page.route, bodiesOf(getConsumableouItList)[0]!.consumableId]).toEqual([applications, '53'])
})

test('whoever approves is asked first when nobody knows what became of a refusal', async () => {
  const page = await open(applications, {}, as)
  fail(outputAndInputRefuse, 'silent')
  await page.tapAll('拒绝', '确定', '取消', '同意', '确定')
  expect([page.text, sent(outputAndInputRecordAgree)]).toEqual([expect.stringContaining('没有收到回应'), []])
})

test('technicians see their own applications and decide nothing', async () => {
  const page = await open(applications, {}, { as: 'technician' })
  expect([page.find('待审核', 1).className, page.has('同意')]).toEqual(['state wait', false])
  expect(bodiesOf(getConsumableouItList)[0]!.userId).toBe('3002')
})

test('nobody asks for more than the store has; what is put in has no bound', async () => {
  const page = await open(form, { recordType: '0' })
  const counts = () => [...document.querySelectorAll<HTMLInputElement>('[aria-label=数量]')].map(({ value }) => value)
  const type = async (at: number, text: string) => {
    const field = document.querySelectorAll<HTMLInputElement>('[aria-label=数量]')[at]!
    field.value = text
    for (const event of ['input', 'blur']) field.dispatchEvent(new Event(event))
    await page.settle()
  }
  const stock = ['6', '19', '32', '0']
  await type(1, stock[1]!)
  expect(page.toast).toBe('')
  await page.tap('增加', 1)
  expect([page.toast, counts()[1]]).toEqual(['超出库存', '19'])
  await type(0, '5')
  await type(0, '59')
  await type(3, '1')
  await type(2, '7')
  await type(2, '')
  expect(counts().slice(0, 4)).toEqual(['6', '19', '0', '0'])
  await page.tap('减少', 1)

  await page.tap('确定')
  await page.type('请输入备注', '周末备用')
  await page.tap('确定')
  const infos = [
    { consumablesId: 51, count: 6, name: '玻尿酸原液' },
    { consumablesId: 52, count: 18, name: '一次性洁面巾' },
  ]
  expect(bodiesOf(saveConsumable)).toEqual([
    { consumableOutputRecordInfos: infos, recordType: '0', remark: '周末备用' },
  ])
  expect(page.toast).toBe('操作成功')

  await open(form, { recordType: '1' })
  await page.tap('增加', 3)
  expect(page.has('棉柔巾 ：1')).toBe(true)
})

test('half a bottle is asked for as it was typed, digit by digit', async () => {
  const page = await open(form, { recordType: '0' })
  const field = document.querySelector<HTMLInputElement>('[aria-label=数量]')!
  const type = async (text: string) => {
    field.value = text
    field.dispatchEvent(new Event('input'))
    await page.settle()
    return field.value
  }
  for (const text of ['2.5', '2.', '0', '0.', '0.0', '0.05', '1.1']) expect(await type(text)).toBe(text)
  await page.tap('减少')
  expect(page.has('玻尿酸原液 ：0.1')).toBe(true)
  await page.tapAll('增加', '确定', '确定')
  expect(bodiesOf(saveConsumable)[0]!.consumableOutputRecordInfos).toMatchObject([{ count: 1.1 }])
})

test('a search begins anew, and nothing chosen is nothing to send', async () => {
  const page = await open(form, { recordType: '1' })
  await page.tap('增加', 1)
  await page.type('请输入耗材名称', '一次性')
  await page.tapAll('搜索', '确定')
  expect(page.has('入库原因')).toBe(true)
  await page.tap('确定')
  expect([page.toast, page.has('入库原因'), sent(saveConsumable)]).toEqual(['请选择耗材', true, []])
  expect(bodiesOf(getConsumableStock).at(-1)).toEqual({ keyword: '一次性', companyId: '34' })
})

test('what was put in reads so, in its list and in full', async () => {
  const page = await open('pages/storeStockMange/storeConsumablesInput', {}, as)
  await page.tap('入库人：')
  expect(page.text).toMatch(/^入库详情.*入库数量：15入库人：白薇状 态：入库人库时间：/)
})

test('none is left out after one has gone, though the answer has no total', async () => {
  const waiting = table(() =>
    Array.from({ length: 25 }, (_, id): OutputAndInputRecord & { id: number } => ({
      id,
      status: '0',
      recordInfos: [],
    })),
  )
  answer(getConsumableouItList, query => bare({ records: paged(waiting.rows, query).records }) as never)
  answer(outputAndInputRecordAgree, ({ id }) => waiting.remove(id))
  const page = await open(applications, {}, as)
  await page.tapAll('待审核', '同意', '确定')
  for (let turn = 0; turn < 4; turn++) await page.scrollDown()
  expect(cards()).toEqual(waiting.rows.map(({ id }) => `${id}`))
})
