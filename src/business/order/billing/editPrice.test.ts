import { expect, test } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import { fail } from '#demo/kit/testing'
import { switches } from '#demo/store/settings'
import { getCompanySettingConfig } from '@/common/net/generalApi'
import type { BillingLineItem } from '@/common/net/records/item'
import editPrice from './editPrice.vue'

const PRICE = '请输入价格'
const PERCENT = '请输入百分比'

async function change(item: BillingLineItem) {
  const told: unknown[][] = []
  const { page, popup } = await openPopup(editPrice, { onConfirm: (...answer) => told.push(answer) })
  popup.open({ id: 1, goodsId: 2, ...item }, '服务项目')
  await page.settle()
  return { page, told }
}

test.each<[price: number, typed: string, text: string, price: string, percent: string]>([
  [99, PRICE, '33', '33', '33.33'],
  [100, PRICE, '12.345', '12.34', '12.34'],
  [100, PRICE, '12.30', '12.3', '12.3'],
  [100, PRICE, '¥150', '150', '150'],
  [100, PRICE, '', '0', '0'],
  [0, PRICE, '5', '5', '500'],
  [19.99, PERCENT, '85', '16.99', '85'],
  [100, PERCENT, '85.7', '85', '85'],
])('of %d: %s %j makes %s and %s%%', async (from, typed, text, price, percent) => {
  const { page, told } = await change({ price: from })
  await page.type(typed, text)
  expect([page.field(PRICE).value, page.field(PERCENT).value]).toEqual([price, percent])
  await page.tap('确定')
  await page.tap('确定')
  await page.wait(500)
  expect(told).toEqual([[Number(price), 1, 'price', 2, undefined]])
})

test.each([
  ['nothing', PRICE, undefined, []],
  ['all of it', PERCENT, '100', []],
  ['its base price', PRICE, '168', [168]],
])(
  'what the platform sells for less costs the same until another price is typed: %s',
  async (_, field, typed, prices) => {
    const { page, told } = await change({ price: 168, terracePrice: 138 })
    if (typed) await page.type(field, typed)
    await page.tap('确定')
    await page.wait(500)
    expect([told.map(([price]) => price), page.has('改价')]).toEqual([prices, false])
  },
)

test('the other figure follows a pause in typing, which may go on after it', async () => {
  const { page, told } = await change({ price: 100 })
  const type = (text: string) => {
    page.field(PRICE).value = text
    page.field(PRICE).dispatchEvent(new Event('input'))
  }
  type('12.')
  await page.wait(500)
  expect([page.field(PRICE).value, page.field(PERCENT).value]).toEqual(['12.', '12'])
  type('12.5')
  await page.tap('确定')
  await page.wait(500)
  expect(told[0]![0]).toBe(12.5)
})

test('no price passes before the limit is known', async () => {
  switches.value = { customOrderMaxDiscounts: '8' }
  fail(getCompanySettingConfig, { delay: 2000 })
  const { page, told } = await change({ price: 90, oldPrice: 100 })
  await page.type(PRICE, '79.99')
  await page.tap('确定')
  await page.wait(2000)
  expect(page.toast).toBe('调整的价格不可以低于80')
  await page.type(PRICE, '80')
  await page.tap('确定')
  await page.wait(500)
  expect(told).toHaveLength(1)
})

test.each(['silent', 'empty', { msg: '系统繁忙' }] as const)(
  'a limit that did not come (%o) holds nobody up',
  async how => {
    fail(getCompanySettingConfig, how)
    const { page, told } = await change({ price: 90 })
    await page.type(PRICE, '1')
    await page.tap('确定')
    await page.wait(500)
    expect(told).toHaveLength(1)
  },
)

test('a popup that is closed changes nothing any more', async () => {
  const { page, told } = await change({ price: 90 })
  await page.type(PRICE, '80')
  await page.tap('确定')
  await page.tap('关闭')
  await page.wait(500)
  expect(told).toEqual([])
})
