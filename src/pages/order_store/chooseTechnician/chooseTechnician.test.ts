import { expect, test } from 'vitest'
import { fail, open, sent } from '#demo/kit/testing'
import { listByEntity } from '@/common/net/generalApi'
import { orderDispatch } from '@/common/net/orderApi'

const route = 'pages/order_store/chooseTechnician/chooseTechnician'
const toDispatch = { isOrderDispatch: 'true', orderId: 88010 }

test('hands over a technician of the own company', async () => {
  const page = await open(route, { id: 3402, storeId: 34 }, { as: 'companyAdmin' })
  expect(page.has('选择技师') && !page.has('程曦')).toBe(true)
  await page.tap('冯晓')
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectTech', expect.objectContaining({ id: 3401, name: '冯晓' })]])
  expect(sent(listByEntity)[0]).toMatchObject([{ type: 'technician', companyId: 12 }])
})

test('gives an order to a technician once that is confirmed', async () => {
  const page = await open(route, toDispatch)
  expect(page.has('选择派单的技师')).toBe(true)
  await page.tap('确定')
  expect(page.toast).toBe('请选择技师')

  await page.tap('陈思雨')
  await page.tap('确定')
  expect(page.has('确定派单给陈思雨吗?')).toBe(true)
  await page.tap('取消')
  expect(sent(orderDispatch)).toEqual([])

  await page.tap('确定')
  await page.tap('确定')
  expect(sent(orderDispatch)).toEqual([['88010', '3102', {}]])
  expect([page.toast, page.loading, page.route, page.handedBack]).toEqual([
    '派单成功！',
    '',
    'pages/opener',
    [['renewed']],
  ])
})

test('an order that could not be given away can be tried again', async () => {
  const page = await open(route, toDispatch)
  await page.tap('陈思雨')
  fail(orderDispatch, { msg: '' })
  await page.tap('确定')
  await page.tap('确定')
  expect([page.toast, page.route]).toEqual(['派单失败！', route])
  fail(orderDispatch, null)
  await page.tap('确定')
  await page.tap('确定')
  expect(page.route).toBe('pages/opener')
})
