import { expect, test } from 'vitest'
import { fillIn } from '#demo/kit/billing'
import { bodiesOf, fail, open, picture, type Screen, sent } from '#demo/kit/testing'
import { members } from '#demo/member/members'
import { orders } from '#demo/order/orders'
import { switches } from '#demo/store/settings'
import type { BillingKind } from '@/business/order/billing/form'
import {
  createOrder,
  editOrder,
  getMemberBalance,
  getOrderPayModeList,
  rechargeCommission,
} from '@/common/net/offlineOrderApi'
import { examineAgree } from '@/common/net/orderApi'
import { backKey } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-home/billing/billing'
const list = 'pages/singStore-home/billing/list'

interface Billed {
  taps: string[]
  typed?: Record<string, string>
  tab: string
  sent: object
}

const command = { userId: 501, storeId: 34, payMode: 'wx' }

const kinds: Record<BillingKind, Billed> = {
  服务项目: {
    taps: ['深层补水护理', '眼周护理', '确认'],
    typed: { 实收金额: '500' },
    tab: 'service',
    sent: {
      serviceOrderSaveCmd: {
        ...command,
        customPayPrice: 500,
        serviceList: [
          { serviceId: 7003, num: 1 },
          { serviceId: 7001, num: 1, changePrice: 398 },
        ],
      },
    },
  },
  项目卡: {
    taps: ['肌底焕活疗程卡（含精华导入与舒敏修护，二选一）', '舒敏修护 - 10次 - ￥268', '确认'],
    tab: 'card',
    sent: {
      treatmentCardOrderSaveCmd: {
        ...command,
        customPayPrice: '268.00',
        cards: [{ cardId: 504, num: 1, cardServiceList: [{ cardServiceId: 5042, cardServiceNum: 10 }] }],
      },
    },
  },
  私人项目卡: {
    taps: ['深层补水护理', '确认'],
    typed: { 购买次数: '10', 赠送次数: '2', 销售单价: '3600', 有效期天数: '365' },
    tab: 'card',
    sent: {
      personalTreatmentCardOrderSaveCmd: {
        ...command,
        cardName: '深层补水护理10次卡',
        effectiveDay: 365,
        salePrice: 3600,
        treatmentCardServiceList: [{ goodsId: 7001, itemCount: 10, sendCount: 2, changePrice: 398 }],
      },
    },
  },
  套装: {
    taps: ['初次体验套装', '眼周护理*1', '确定', '确认'],
    tab: 'service',
    sent: {
      createOrderBySuitParams: {
        customerId: 501,
        customPayPrice: '99.00',
        paramsList: [{ goodsId: 602, goodsCount: 1, suitSelectList: [{ goodsId: 7003, suitRuleId: 6021 }] }],
      },
    },
  },
  商品: {
    taps: ['玻尿酸补水精华', '30ml', '玫瑰', '增加', '确定', '确认'],
    tab: 'goods',
    sent: {
      goodsOrderSaveCmd: {
        ...command,
        customPayPrice: '476.00',
        goodsList: [{ goodsId: 702, goodsNum: 2, goodsSpecId: 70203, changePrice: 238 }],
      },
    },
  },
  充值: {
    taps: [],
    typed: { 充值金额: '1000', 赠送金额: '100.5' },
    tab: 'recharge',
    sent: { topOrderSaveCmd: { ...command, payPrice: 1000, topAmount: 1000, sendPrice: '100.50' } },
  },
}

test.each(Object.entries(kinds) as [BillingKind, Billed][])(
  '%s: what was billed is what an edit sends again',
  async (kind, { taps, typed, tab, sent }) => {
    const page = await open(route)
    await fillIn(page, kind, taps, typed)
    await page.tap('微信')
    await page.tap('提交')
    const [body] = bodiesOf(createOrder)
    expect(body).toMatchObject({ ...sent, isExamineAgree: false })
    expect(page.toast).toBe('开单成功')
    await page.wait(1100)
    expect([page.route, page.query]).toEqual([list, { type: tab }])

    const [order] = orders.rows
    const edit = await open(route, { orderId: order!.id })
    expect(edit.has('修改订单')).toBe(true)
    await edit.tap('提交')
    const { isExamineAgree, ...same } = body!
    expect(bodiesOf(editOrder)).toMatchObject([{ ...same, orderId: `${order!.id}` }])
    expect(bodiesOf(editOrder)[0]).not.toHaveProperty('isExamineAgree')
    expect(edit.toast).toBe('编辑成功')
  },
)

test('asks for one thing at a time, from top to bottom', async () => {
  switches.value.isShowUploadVoucher = '1'
  const page = await open(route, { form: { billingType: '私人项目卡' } }, { as: 'companyAdmin' })
  const steps: [missing: string, mend: () => Promise<void>][] = [
    ['请选择门店', () => page.tapAll('选择门店', '花间美肤西湖店')],
    ['请选择客户', () => page.tapAll('选择客户', '何丽华')],
    ['请填写项目卡名称', () => page.type('项目卡名称', '生日礼')],
    ['请选择私人项目卡', () => page.tapAll('选择项目', '深层补水护理', '确认')],
    ['请填写有效期天数', () => page.type('有效期天数', '30.5')],
    ['请选择收款方式', () => page.tap('现金')],
    ['请选择上传凭证', () => page.tap('上传图片', 1)],
  ]
  phone.choosePictures.mockResolvedValue([picture('receipt.png')])
  for (const [missing, mend] of steps) {
    await page.tap('提交')
    expect(page.toast).toBe(missing)
    await mend()
  }
  await page.type('销售单价', '')
  await page.tap('提交')
  expect(page.toast).toBe('请填写销售单价')
  await page.type('销售单价', '0')
  expect(bodiesOf(createOrder)).toEqual([])
  await page.tap('提交')
  expect(bodiesOf(createOrder)).toMatchObject([
    {
      personalTreatmentCardOrderSaveCmd: {
        storeId: 34,
        effectiveDay: 30,
        salePrice: 0,
        certificate: ['https://files.test/receipt.png'],
      },
    },
  ])
})

test('the wallet pays what it holds, and the next order sees what is left', async () => {
  const page = await open(route)
  await fillIn(page, '服务项目', ['深层补水护理', '确认'])
  await page.tap('余额(¥500.00)')
  await page.tap('增加')
  // a way to pay that was offered for another total is to be chosen anew
  await page.tap('提交')
  expect(page.toast).toBe('请选择收款方式')
  await page.tap('余额(¥500.00) + 微信(¥296.00)')
  await page.tap('确认开单并继续')
  expect(bodiesOf(createOrder)).toMatchObject([
    { serviceOrderSaveCmd: { payMode: 'wxAndWallet', customPayPrice: '796.00' } },
  ])
  expect(page.has('余额(¥0.00)')).toBe(true)

  await page.tapAll('选择项目', '深层补水护理', '确认', '余额(¥0.00)', '提交')
  expect(page.toast).toBe('余额不足，请选择其他支付方式')
})

test('what an order took from the wallet is there again when it is edited', async () => {
  const page = await open(route)
  await fillIn(page, '服务项目', ['深层补水护理', '确认'])
  await page.tapAll('余额(¥500.00)', '提交')
  const edit = await open(route, { orderId: orders.rows[0]!.id })
  expect(edit.has('余额(¥500.00)')).toBe(true)
  await edit.tap('提交')
  expect(bodiesOf(editOrder)).toMatchObject([{ serviceOrderSaveCmd: { payMode: 'wallet', customPayPrice: '398.00' } }])
})

test.each(['silent', { msg: '系统繁忙' }] as const)('the ways to pay can be asked for again: %j', async how => {
  for (const endpoint of [getOrderPayModeList, getMemberBalance]) fail(endpoint, how)
  const page = await open(route, { form: { customer: { id: 501, customerName: '林晓燕' } } })
  expect([page.has('微信'), page.has('余额(¥500.00)')]).toEqual([false, false])
  for (const endpoint of [getOrderPayModeList, getMemberBalance]) fail(endpoint, null)
  await page.tap('重新加载')
  expect([page.has('微信'), page.has('余额(¥500.00)'), page.has('重新加载')]).toEqual([true, true, false])
})

test('a second tap sends nothing; a refusal leaves the form and its button as they were', async () => {
  const page = await open(route)
  await fillIn(page, '服务项目', ['深层补水护理', '确认'])
  await page.type('添加备注', '靠窗')
  await page.tap('微信')
  fail(createOrder, { msg: '库存不足' })
  await page.tap('提交')
  expect([page.toast, page.loading]).toEqual(['库存不足', ''])
  fail(createOrder, { delay: 300 })
  page.find('提交').click()
  page.find('提交').click()
  page.find('确认开单并继续').click()
  await page.wait(0)
  backKey()
  await page.wait(300)
  const [refused, ...saved] = bodiesOf(createOrder)
  expect(saved).toEqual([refused])
  // also while the page is about to close
  await page.tap('提交')
  await page.wait(1100)
  expect([page.route, bodiesOf(createOrder).length]).toEqual([list, 2])
})

test.each(['empty', 'silent'] as const)('no success without a word from the server: %s', async how => {
  const page = await open(route)
  await fillIn(page, '服务项目', ['深层补水护理', '确认'])
  await page.tap('微信')
  fail(createOrder, how)
  await page.tap('提交')
  expect([page.toast, page.loading]).toEqual(['网络开小差啦，请稍后再试', ''])
  fail(createOrder, null)
  // it may have been created all the same
  await page.tapAll('提交', '取消')
  expect(sent(createOrder)).toHaveLength(1)
  await page.tapAll('提交', '继续')
  expect(page.toast).toBe('开单成功')
})

test('after a lost answer the wallet shows what it holds by now', async () => {
  const page = await open(route)
  await fillIn(page, '服务项目', ['深层补水护理', '确认'])
  await page.tap('余额(¥500.00)')
  fail(createOrder, 'silent')
  members.find(501)!.balance = 102
  await page.tap('提交')
  expect(page.has('余额(¥102.00) + 微信(¥296.00)')).toBe(true)
})

test('amounts follow the lines until they are typed', async () => {
  const page = await open(route)
  const received = () => page.field('实收金额').value
  await fillIn(page, '服务项目', ['深层补水护理', '眼周护理', '确认'])
  await page.tapAll('销售人', '周敏', '陈思雨', '确认')
  expect([page.has('订单合计：¥536.00'), received()]).toEqual([true, '536.00'])
  const fees = () => [...document.querySelectorAll<HTMLInputElement>('.field.low input')].map(field => field.value)
  expect(fees()).toEqual(['12', '12'])
  await page.tap('增加')
  expect([received(), fees()]).toEqual(['674.00', ['18', '18']])
  await page.type('实收金额', '600.5.9')
  await page.tap('删除', 1)
  expect([page.has('订单合计：¥398.00'), received()]).toEqual([true, '600.50'])
})

test('a walk-in customer consumes what is billed; only other lines ask again', async () => {
  const page = await open(route)
  await fillIn(page, '服务项目', ['深层补水护理', '确认'], {}, '散客')
  expect([page.has('提交'), page.has('余额')]).toEqual([false, false])
  await page.tapAll('微信', '确认开单并消耗', '选择消耗的美容师', '周敏', '确认')
  fail(createOrder, { msg: '系统繁忙' })
  await page.tap('确定消耗')
  fail(createOrder, null)
  expect(page.toast).toBe('系统繁忙')
  await page.tapAll('关闭', '增加', '确认开单并消耗', '选择消耗的美容师', '周敏', '确认')
  fail(createOrder, { msg: '系统繁忙' })
  await page.tap('确定消耗')
  fail(createOrder, null)
  await page.tapAll('关闭', '确认开单并消耗')
  expect(bodiesOf(createOrder).map(body => body.verifyConsumeOperationParam?.serviceList)).toMatchObject([
    [{ serviceId: 7001, num: 1, techList: [{ techId: 3002 }] }],
    [{ serviceId: 7001, num: 2, techList: [{ techId: 3002 }] }],
    [{ serviceId: 7001, num: 2, techList: [{ techId: 3002 }] }],
  ])
  await page.wait(1100)
  expect(page.route).toBe(list)

  const edit = await open(route, { orderId: orders.rows[0]!.id })
  await edit.tap('确认开单并消耗')
  expect(edit.has('项目手工费：20')).toBe(true)
  await edit.tap('确定消耗')
  expect(bodiesOf(editOrder)).toMatchObject([{ isFreeMan: '1', serviceOrderSaveCmd: { userId: '' } }])
})

test('services are sold at the price that they are consumed with, and what was received stays', async () => {
  const page = await open(route)
  await fillIn(page, '服务项目', ['眼周护理', '确认'], {}, '散客')
  await page.tapAll('微信', '确认开单并消耗')
  await page.type('消耗金额', '100')
  fail(createOrder, { msg: '系统繁忙' })
  await page.tap('确定消耗')
  expect(bodiesOf(createOrder)).toMatchObject([
    {
      serviceOrderSaveCmd: { customPayPrice: '138.00', serviceList: [{ changePrice: 100 }] },
      verifyConsumeOperationParam: { serviceList: [{ servicePrice: 100, changePrice: 100 }] },
    },
  ])
  await page.tap('关闭')
  expect(page.has('订单合计：¥100.00')).toBe(true)
})

test('bought and consumed at once; why that isn’t approved is told on the next page', async () => {
  const page = await open(route)
  fail(examineAgree, { msg: '没有审核权限' })
  await fillIn(page, '项目卡', ['补水护理套卡', '确认'])
  await page.tapAll('微信', '开单并立即消耗')
  expect(bodiesOf(createOrder)).toMatchObject([{ isExamineAgree: true }])
  expect(page.toast).toBe('开单成功')
  expect(sent(examineAgree)).toMatchObject([[`${orders.rows[0]!.id}`, {}]])
  await page.wait(1100)
  expect([page.route, page.query]).toEqual([
    'pages/singStore-verify/add-verify',
    {
      handleType: 'add',
      form: { verifyType: 'card', customer: expect.objectContaining({ id: 501, customerName: '林晓燕' }) },
    },
  ])
  expect(page.toast).toBe('没有审核权限')
})

test('a recharge gives each seller its whole commission', async () => {
  const page = await open(route)
  await fillIn(page, '充值', [])
  fail(rechargeCommission, { msg: '系统繁忙' })
  await page.tapAll('销售人', '周敏', '陈思雨', '确认')
  await page.type('¥', '30')
  await page.type('充值金额', '500')
  expect(page.field('¥').value).toBe('30')
  fail(rechargeCommission, null)
  await page.type('充值金额', '1000')
  await page.type('赠送金额', '100')
  expect(page.has('实际到账：1100元（1000+100赠送）')).toBe(true)
  await page.tap('删除', 1)
  await page.tapAll('微信', '提交')
  expect(bodiesOf(createOrder)[0]!.topOrderSaveCmd!.sellers).toEqual([{ amount: 80, saleId: 3102, type: 1 }])
})

test('a commission that was typed stays until another recharge is typed', async () => {
  const page = await open(route)
  const fee = () => page.field('¥').value
  await fillIn(page, '充值', [])
  fail(rechargeCommission, { delay: 500 })
  await page.tapAll('销售人', '周敏', '确认')
  await page.type('充值金额', '1000.5')
  await page.type('¥', '30')
  await page.wait(500)
  expect(fee()).toBe('30')
  await page.type('充值金额', '1000')
  expect(fee()).toBe('80')
  await page.type('¥', '30')
  await page.tapAll('微信', '提交')

  const [order] = orders.rows
  order!.payPrice = 1000.5
  const edit = await open(route, { orderId: order!.id })
  edit.field('充值金额').dispatchEvent(new Event('blur'))
  await edit.settle()
  expect([edit.field('充值金额').value, fee()]).toEqual(['1000.50', '30'])
})

test('the ways to pay have their place before they come', async () => {
  const places = (page: Screen) => page.find('微信').parentElement!.childElementCount
  const count = places(await open(route))
  fail(getOrderPayModeList, { delay: 500 })
  const page = await open(route)
  const kept = document.querySelectorAll('.chips .bone').length
  await page.wait(500)
  expect([kept, places(page), document.querySelectorAll('.chips .bone').length]).toEqual([count, count, 0])
})
