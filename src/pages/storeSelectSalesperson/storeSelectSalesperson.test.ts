import { expect, test } from 'vitest'
import { fail, open, sent } from '#demo/kit/testing'
import { changeSaleRatio } from '@/common/net/generalApi'
import { openPage } from '@/shell'

const route = 'pages/storeSelectSalesperson/storeSelectSalesperson'
const entry = (saleId: number, saleName: string, percent: number) => ({ amount: '', percent, saleId, saleName })

test('sends the shares of an order as fractions, and leaves', async () => {
  const page = await open(route, { id: 88010 })
  await page.type('周敏', '29')
  await page.type('陈思雨', '0')
  await page.tap('确定')
  expect([page.toast, sent(changeSaleRatio)]).toEqual(['提成总和不能小于100', []])

  await page.type('王璐', '71')
  await page.tap('确定')
  await page.tap('确定')
  expect(sent(changeSaleRatio)).toEqual([['88010', [entry(3002, '周敏', 0.29), entry(3103, '王璐', 0.71)]]])
  expect(page.toast).toBe('修改成功')
  await page.wait(500)
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed']]])

  // 0.29 of 1 is 28.999999999999996 percent to a computer
  const again = await open(route, { id: 88010 })
  await again.tap('确定')
  expect(sent(changeSaleRatio)[1]).toEqual(sent(changeSaleRatio)[0])
})

test('a change that was refused or lost keeps the shares for another try', async () => {
  const page = await open(route, { id: 88010 })
  await page.type('周敏', '60')
  await page.type('陈思雨', '40')
  for (const [msg, told] of [
    ['订单已审核', '订单已审核'],
    ['', '修改失败'],
  ] as const) {
    fail(changeSaleRatio, { msg })
    await page.tap('确定')
    expect(page.has(told)).toBe(true)
    await page.tap('确定')
  }
  fail(changeSaleRatio, 'silent')
  await page.tap('确定')
  fail(changeSaleRatio, null)
  await page.tap('确定')
  expect(sent(changeSaleRatio).at(-1)).toEqual(['88010', [entry(3002, '周敏', 0.6), entry(3102, '陈思雨', 0.4)]])
})

test('whoever goes back before the page does leaves no other page', async () => {
  const page = await open(route, { id: 88010 })
  await page.tap('确定')
  await page.tap('返回')
  await openPage('pages/opener')
  await page.wait(500)
  expect(page.route).toBe('pages/opener')
})
