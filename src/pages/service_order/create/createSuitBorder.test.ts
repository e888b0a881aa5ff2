import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { suits } from '#demo/catalogue/items'
import { bodiesOf, fail, open, picture } from '#demo/kit/testing'
import { addSuitBorder } from '@/common/net/orderApi'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/service_order/create/createSuitBorder'
const paid = '输入实付金额（元）'
const customer = { customerId: 501, customerName: '林晓燕', customerPhone: '13857126604' }
const bookingTimeItem = { id: 6604, ...customer, techId: 3002, source: 'meituan', remark: '少油' }

test('suit, services, amount and vouchers are asked for in turn; after a lost answer the user decides', async () => {
  const page = await open(route, { storeId: 34, bookingTimeItem })
  const submit = async () => {
    await page.tap('确定')
    return page.toast
  }
  expect(await submit()).toBe('请选择套装')
  await page.tap('规格')
  expect([page.toast, page.route]).toEqual(['请先选择套装', route])
  await page.tapAll('套装', '焕新双选套装', '确定')
  expect(await submit()).toBe('请选择规格')
  await page.tapAll('规格', '肩颈舒缓', '舒敏修护', '深层补水护理', '确定')
  await page.type(paid, '621.59')
  expect(await submit()).toBe('实付金额不能小于总价格的7折')
  await page.type(paid, '621.6')
  expect(await submit()).toBe('请上传凭证')
  phone.choosePictures.mockResolvedValueOnce([picture('a.png')])
  await page.tapAll('上传图片', '是否补单')

  fail(addSuitBorder, 'silent')
  await submit()
  fail(addSuitBorder, null)
  await page.tap('确定')
  expect(page.has('上次提交没有收到回应')).toBe(true)
  await page.tap('继续')
  expect(bodiesOf(addSuitBorder).at(-1)).toEqual({
    certificate: [expect.any(String)],
    createTime: expect.stringMatching(/^2026-12-22 14:26:\d\d$/),
    customPayPrice: '621.6',
    customerId: 501,
    orderSource: 'meituan',
    params: {
      customerId: 501,
      goodsCount: 1,
      goodsId: 601,
      goodsType: 'suit',
      storeId: '34',
      suitSelectList: [
        { goodsId: 7001, suitRuleId: 6011 },
        { goodsId: 7004, suitRuleId: 6011 },
        { goodsId: 7011, suitRuleId: 6012 },
      ],
    },
    payMode: 'wx',
    remark: '少油',
    revenueFlag: '1',
    sellers: [],
    techId: 3002,
  })
  await page.wait(0)
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed']]])
})

test('a suit at the same price leaves amount and pay mode as they are, but never the services', async () => {
  const [first, second] = suits.rows as [(typeof suits.rows)[0], (typeof suits.rows)[0]]
  second.salePrice = first.salePrice
  const page = await open(route, { storeId: 34, bookingTimeItem })
  await page.tapAll('套装', first.name, '确定', '规格', '深层补水护理', '眼周护理', '肩颈舒缓', '确定', '支付宝')
  await page.type(paid, '800')
  await page.tapAll('焕新双选套装', second.name, '确定')
  expect([page.field(paid).value, page.ticked.includes('支付宝'), page.has('深层补水护理')]).toEqual([
    '800',
    true,
    false,
  ])
})
