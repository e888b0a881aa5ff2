import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { consumptions } from '#demo/verify/consumptions'
import { getVerifyPage, verifyConsumeDelete, verifyConsumeRollback } from '@/common/net/generalApi'
import { openPage, read, stack } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-verify/list'
const detail = 'pages/singStore-verify/detail'
const keepOnly = (id: number) => consumptions.rows.splice(0, Number.POSITIVE_INFINITY, consumptions.find(id)!)

test('asks by tab and search, a technician for their own', async () => {
  const page = await open(route)
  const first = { current: 1, size: 10, padStatus: '0', padKeyWord: '' }
  expect(bodiesOf(getVerifyPage)).toEqual([first])
  await page.tap('待签名')
  await page.type('搜索客户/手机号/消耗编号', '无名')
  await page.tap('搜索')
  expect(bodiesOf(getVerifyPage).at(-1)).toEqual({ ...first, padStatus: 1, padKeyWord: '无名' })
  expect(page.has('没有更多消耗了～')).toBe(true)
  await open(route, {}, { as: 'technician' })
  expect(bodiesOf(getVerifyPage).at(-1)).toEqual({ ...first, techId: 3002 })
})

test('a row tells what was consumed and what it came to', async () => {
  keepOnly(6702)
  const page = await open(route)
  const { verifyCode, itemList } = consumptions.rows[0]!
  Object.assign(itemList![1]!, { num: undefined, servicePrice: undefined, onceServicePrice: undefined })
  await page.tap('待签名')
  await page.tap('全部')
  expect(page.text).toContain(`林晓燕(13857126604)待评价消耗编号：${verifyCode} | 复制`)
  expect(page.text).toContain('消耗金额：¥396x2')
  expect(page.text).toContain('消耗金额：¥0x1共2项，合计消耗总金额：¥792.00')
})

test.each([
  [6701, '立即签名', 'pages/chargeOffOrder/sign/sign', { recordId: '6701' }],
  [6701, '服务日志', 'pages/singStore-verify/service-log', { id: '6701' }],
  [6701, '修改', 'pages/singStore-verify/add-verify', { verifyId: '6701', handleType: 'edit' }],
  [6701, '消耗编号：', detail, { id: '6701' }],
  [6701, '新增消耗', 'pages/singStore-verify/add-verify', {}],
])('%i: %s opens %s with %o', async (id, name, opened, query) => {
  keepOnly(id)
  const page = await open(route)
  // a newcomer's first tap ends the hint
  await page.tap('点击去新增消耗')
  while (stack.length > 2) await page.tap('返回')
  await openPage(route)
  await page.settle()
  if (name === '服务日志' || name === '修改') await page.tap('更多操作')
  await page.tap(name)
  expect([page.route, page.query, read('verifyFirst')]).toEqual([opened, query, 1])
})

test('a copied number is also a tap on its row', async () => {
  keepOnly(6704)
  const page = await open(route)
  await page.tap('复制')
  expect(phone.copyText).toHaveBeenCalledWith(consumptions.rows[0]!.verifyCode)
  expect([page.toast, page.route]).toEqual(['复制成功', detail])
})

test('taken back step by step, then deleted, each time sent once', async () => {
  keepOnly(6702)
  const page = await open(route)
  for (const [button, done, state] of [
    ['回撤', '申请回撤成功', '回撤中'],
    ['拒绝回撤', '拒绝回撤成功', '待评价'],
    ['回撤', '申请回撤成功', '回撤中'],
    ['同意回撤', '同意回撤成功', '已回撤'],
  ] as const) {
    // the tab of the same name stands above
    await page.tap(button, button === '回撤' ? 1 : 0)
    await page.tap('确定')
    expect([page.toast, page.has(state), page.route]).toEqual([done, false, route])
    // not once more before the row shows what has become of it
    await page.tap(button, button === '回撤' ? 1 : 0)
    expect(page.has('是否继续')).toBe(false)
    await page.wait(1000)
    expect(page.has(state)).toBe(true)
  }
  expect(sent(verifyConsumeRollback).map(([step]) => step)).toEqual(['apply', 'refuse', 'apply', 'agree'])
  await page.tapAll('更多操作', '删除', '确定')
  await page.wait(1000)
  expect([sent(verifyConsumeDelete).length, page.has('没有更多消耗了～')]).toEqual([1, true])
})

test('refused, it says why, and the row stays as it is', async () => {
  keepOnly(6703)
  const page = await open(route)
  fail(verifyConsumeRollback, { msg: '消耗状态已变更' })
  await page.tapAll('同意回撤', '确定')
  expect(page.toast).toBe('消耗状态已变更')
  await page.wait(2000)
  expect([sent(getVerifyPage).length, page.has('回撤中')]).toEqual([1, true])
})

test('leads back beyond the page that a consumption was entered from', async () => {
  const page = await open('pages/singStore-staging/serviceLog/serviceLog')
  await openPage(route)
  await page.settle()
  await page.tap('返回')
  expect(stack.map(one => one.route)).toEqual(['pages/opener'])
})
