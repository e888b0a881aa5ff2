import { expect, test } from 'vitest'
import { answer } from '#demo/kit'
import { bodiesOf, fail, open } from '#demo/kit/testing'
import { getOneByCode, getOperatorList, getPayModeList } from '@/common/net/generalApi'
import { editOrder, getOrderEditParams, getOrderPayModeList, getOrderSourceList } from '@/common/net/offlineOrderApi'

const billing = 'pages/singStore-home/billing/billing'
const modes = [null, { dictCode: 'points' }, { dictCode: 'cash', dictName: null }, { dictCode: 'wx', dictName: '微信' }]

test('a way to pay without a name takes nothing from the others', async () => {
  answer(getOrderPayModeList, () => modes as never)
  const page = await open(billing)
  expect([page.has('points'), page.has('cash'), page.has('微信')]).toEqual([true, true, true])
})

test('the filter offers what it can read', async () => {
  answer(getPayModeList, () => modes as never)
  answer(getOrderSourceList, () => ({}) as never)
  answer(getOperatorList, () => ({ list: [null, { id: 1 }, { id: 2, name: '周敏' }] }) as never)
  const page = await open('pages/singStore-home/billing/list')
  await page.tap('筛选')
  expect([page.has('微信'), page.has('订单来源'), page.has('周敏')]).toEqual([true, true, true])
})

test('a price that was changed for an order stays, also where the company’s switch can’t be read', async () => {
  const selectItem = [
    { serviceId: 7001, changePrice: '300' },
    { serviceId: '7002', changePrice: null },
  ]
  answer(getOrderEditParams, () => ({ selectItem }) as never)
  fail(getOneByCode, 'empty')
  const page = await open(billing, { orderId: 88010 })
  await page.tapAll('微信', '提交')
  const [body] = bodiesOf(editOrder)
  expect(body!.serviceOrderSaveCmd!.serviceList[0]).toMatchObject({ serviceId: 7001, changePrice: '300' })
})
