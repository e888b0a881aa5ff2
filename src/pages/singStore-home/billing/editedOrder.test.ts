import { expect, test } from 'vitest'
import { cards, services, suits } from '#demo/catalogue/items'
import { fillIn } from '#demo/kit/billing'
import { bodiesOf, fail, open, picture, type Screen } from '#demo/kit/testing'
import { members } from '#demo/member/members'
import { orders } from '#demo/order/orders'
import { switches } from '#demo/store/settings'
import type { BillingKind } from '@/business/order/billing/form'
import { settingConfig } from '@/common/net/generalApi'
import { createOrder, editOrder } from '@/common/net/offlineOrderApi'
import { examineRefuse, getServicePage } from '@/common/net/orderApi'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-home/billing/billing'

async function bill(
  kind: BillingKind,
  taps: Parameters<Screen['tapAll']>,
  customer?: string,
  typed = {},
): Promise<Screen> {
  const page = await open(route)
  await fillIn(page, kind, taps, typed, customer)
  return page
}

const total = (page: Screen) => page.find('订单合计').textContent!.split('¥')[1]
const edit = () => open(route, { orderId: orders.rows[0]!.id })

const firstVisit = ['初次体验套装', '眼周护理*1', '确定']
const renewal = ['焕新双选套装', '深层补水护理*1', '眼周护理*1', '肩颈舒缓 60分钟*1', '确定']

test('a suit that the catalogue doesn’t bring is named, and goes only when the user takes it out', async () => {
  const page = await bill('套装', [...firstVisit, ...renewal, '确认'])
  await page.tapAll('微信', '提交')
  suits.remove(602)
  const again = await edit()
  expect(again.has('订单合计：¥987.00')).toBe(true)
  await again.tap('提交')
  expect([again.toast, bodiesOf(editOrder)]).toEqual(['暂未找到“初次体验套装”，请重新选择或删除', []])
  await again.tap('删除', 2)
  await again.tap('提交')
  const kept = bodiesOf(createOrder)[0]!.createOrderBySuitParams!.paramsList.filter(({ goodsId }) => goodsId === 601)
  expect(kept).toHaveLength(2)
  expect(bodiesOf(editOrder)[0]!.createOrderBySuitParams!.paramsList).toEqual(kept)
})

test('a service that two rules of a suit offer is sold once; the user says under which', async () => {
  const [face, body] = suits.find(601)!.suitRuleList!
  face!.selectVal = 1
  body!.suitRuleItemList = face!.suitRuleItemList.map(item => ({ ...item, id: `${item.id}0`, ruleId: body!.id }))
  const page = await bill('套装', ['焕新双选套装'])
  await page.tap('深层补水护理*1')
  await page.tap('眼周护理*1', 1)
  await page.tapAll('确定', '确认', '微信', '提交')
  const again = await edit()
  await again.tap('提交')
  expect([again.toast, bodiesOf(editOrder)]).toEqual(['请选择“焕新双选套装”的套装规则', []])
  await again.tapAll('选择套装', '焕新双选套装', '深层补水护理*1')
  await again.tap('眼周护理*1', 1)
  await again.tapAll('确定', '确认', '提交')
  const { paramsList } = bodiesOf(createOrder)[0]!.createOrderBySuitParams!
  expect(bodiesOf(editOrder)[0]!.createOrderBySuitParams!.paramsList).toEqual(paramsList)
})

test.each(['0', '1'])('prices that nobody changed count as they did when they were sold: %s', async isOpen => {
  switches.value.isOpenAloneAdjustPrice = isOpen
  const course = ['肌底焕活疗程卡（含精华导入与舒敏修护，二选一）', '舒敏修护 - 10次 - ￥268']
  for (const [kind, taps, one, two, typed] of [
    ['项目卡', course, '268.00', '536.00'],
    ['服务项目', ['眼周护理'], '138.00', '276.00'],
    ['私人项目卡', ['眼周护理'], '138.00', '276.00', { 有效期天数: '30' }],
  ] as const) {
    const page = await bill(kind, [...taps, '确认'], undefined, typed)
    await page.tapAll('微信', '提交')
    const again = await edit()
    expect(again.has(`订单合计：¥${one}`)).toBe(true)
    await again.tap('增加')
    expect(again.has(`订单合计：¥${two}`)).toBe(true)
  }
  expect(bodiesOf(createOrder)[1]!.serviceOrderSaveCmd!.serviceList).toMatchObject([{ changePrice: 168 }])
})

test('a price that was changed with the consumption stays, where the company changes no others', async () => {
  const page = await bill('服务项目', ['眼周护理', '确认'], '散客')
  await page.tapAll('微信', '确认开单并消耗')
  await page.type('消耗金额', '100')
  await page.tap('确定消耗')
  const again = await edit()
  expect(again.has('订单合计：¥100.00')).toBe(true)
  await again.tapAll('选择服务项目', '确认')
  expect(again.has('订单合计：¥100.00')).toBe(true)
  await again.tapAll('确认开单并消耗', '确定消耗')
  expect(bodiesOf(editOrder)[0]!.serviceOrderSaveCmd!.serviceList).toMatchObject([{ changePrice: 100 }])
})

test('what is lost in the catalogue, or can’t be asked for, stays in the order', async () => {
  switches.value.isShowUploadVoucher = '1'
  phone.choosePictures.mockResolvedValue([picture('receipt.png')])
  const page = await bill('项目卡', [
    '肌底焕活疗程卡（含精华导入与舒敏修护，二选一）',
    '舒敏修护 - 10次 - ￥268',
    '确认',
  ])
  await page.tapAll('微信', '上传图片', '计入门店营收', '提交')
  const [body] = bodiesOf(createOrder)
  expect(body).toMatchObject({ revenueFlag: 0, treatmentCardOrderSaveCmd: { certificate: [expect.any(String)] } })

  orders.rows[0]!.rewards!.push({ id: 6901, itemType: 'goods', itemCount: 2, item: null })
  cards.find(504)!.treatmentCardServices![1]!.itemCount = 8
  fail(settingConfig, { msg: '系统繁忙' })
  const again = await edit()
  await again.tap('提交')
  const { isExamineAgree, ...same } = body!
  const sendRewardList = [{ id: 6901, itemType: 'goods', itemCount: 2 }]
  expect(bodiesOf(editOrder)).toEqual([{ ...same, sendRewardList, orderId: `${orders.rows[0]!.id}` }])
})

test('another service of a course card whose price was changed costs its own price, also once it is edited', async () => {
  switches.value.isOpenAloneAdjustPrice = '1'
  const page = await bill('项目卡', [
    '肌底焕活疗程卡（含精华导入与舒敏修护，二选一）',
    '舒敏修护 - 10次 - ￥268',
    ['改价', 3],
  ])
  await page.type('请输入价格', '134')
  await page.tap('确定')
  await page.wait(500)
  await page.tapAll('确认', '微信', '提交')
  switches.value.isOpenAloneAdjustPrice = '0'
  const again = await edit()
  expect(again.has('订单合计：¥134.00')).toBe(true)
  await again.tapAll('选择项目卡', '肌底焕活精华导入护理（加强） - 12次 - ￥199', '确认', '提交')
  expect((await edit()).has('订单合计：¥199.00')).toBe(true)
})

test('the money of an order that was refused is back in the wallet, once', async () => {
  const page = await bill('服务项目', ['深层补水护理', '确认'])
  await page.tapAll('余额(¥500.00)', '提交')
  expect((await edit()).has('余额(¥500.00)')).toBe(true)
  await examineRefuse({ orderId: orders.rows[0]!.id, refuseReason: '金额有误' })
  const again = await edit()
  expect(again.has('余额(¥500.00)')).toBe(true)
  await again.tap('提交')
  expect(members.find(501)!.balance).toBe(102)
})

test('a service costs what it was sold for, also where the order tells no changed prices', async () => {
  const { id } = orders.find(88010)!
  services.find(8001)!.price = 450
  const page = await open(route, { orderId: id })
  expect(total(page)).toBe('796.00')
  await page.tap('增加')
  expect(total(page)).toBe('1194.00')
  await page.tapAll('减少', '提交')
  expect(bodiesOf(editOrder)[0]!.serviceOrderSaveCmd).toMatchObject({
    customPayPrice: '796.00',
    serviceList: [{ serviceId: 7001, num: 1, changePrice: 398 }, { num: 2 }],
  })
})

test('an order that was saved again after the list had changed keeps the prices that it was sent with', async () => {
  const course = ['肌底焕活疗程卡（含精华导入与舒敏修护，二选一）', '舒敏修护 - 10次 - ￥268']
  for (const [kind, taps, raise, costs] of [
    ['服务项目', ['眼周护理'], () => Object.assign(services.find(8003)!, { price: 200, terracePrice: 170 }), '336.00'],
    ['项目卡', course, () => Object.assign(cards.find(504)!, { salePrice: 4500 }), '536.00'],
  ] as const) {
    const page = await bill(kind, [...taps, '确认'])
    await page.tapAll('微信', '提交')
    raise()
    const once = await edit()
    await once.tap('提交')
    const again = await edit()
    await again.tap('增加')
    expect(total(again)).toBe(costs)
  }
})

test('a private card keeps its prices where the catalogue has lost its service', async () => {
  const page = await bill('私人项目卡', ['眼周护理', '确认'], undefined, { 有效期天数: '30' })
  await page.tapAll('微信', '提交')
  fail(getServicePage, { msg: '系统繁忙' })
  const refused = await edit()
  expect([refused.text.includes('系统繁忙'), refused.has('提交')]).toEqual([true, false])
  fail(getServicePage, null)
  services.remove(8003)
  await refused.tap('重新加载')
  expect(total(refused)).toBe('168.00')
  await refused.tap('提交')
  expect(bodiesOf(editOrder)[0]!.personalTreatmentCardOrderSaveCmd).toMatchObject({
    customPayPrice: 138,
    treatmentCardServiceList: [{ changePrice: 168 }],
  })
  await refused.tap('增加')
  expect(total(refused)).toBe('336.00')
})

test.each([
  ['1', '398.00', '1980.00'],
  ['0', '450.00', '2200.00'],
])(
  'whose prices can be changed (%s) keep those of the order when their items are chosen anew',
  async (isOpen, ...costs) => {
    switches.value.isOpenAloneAdjustPrice = isOpen
    for (const [kind, item, raise] of [
      ['服务项目', '深层补水护理', () => Object.assign(services.find(8001)!, { price: 450 })],
      ['项目卡', '补水护理套卡', () => Object.assign(cards.find(501)!, { salePrice: 2200 })],
    ] as const) {
      const page = await bill(kind, [item, '确认'])
      await page.tapAll('微信', '提交')
      raise()
      const again = await edit()
      await again.tapAll(`选择${kind}`, '确认')
      expect(total(again)).toBe(costs.shift())
    }
  },
)

test('an order that the wallet has paid can be saved again once that is empty, as long as it costs no more', async () => {
  const page = await bill('服务项目', ['深层补水护理', '确认'])
  await page.type('实收金额', '300')
  await page.tapAll('余额(¥500.00)', '提交')
  members.find(501)!.balance = 0
  const again = await edit()
  await again.type('添加备注', '靠窗')
  await again.tap('提交')
  expect(bodiesOf(editOrder)).toMatchObject([{ serviceOrderSaveCmd: { payMode: 'wallet', remark: '靠窗' } }])
  const dearer = await edit()
  await dearer.type('实收金额', '301')
  await dearer.tap('提交')
  expect([dearer.toast, bodiesOf(editOrder).length]).toEqual(['请选择收款方式', 1])
  await dearer.type('实收金额', '300')
  await dearer.tap('提交')
  expect(bodiesOf(editOrder)).toHaveLength(2)
})
