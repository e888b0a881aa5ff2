import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, open, picture, type Role } from '#demo/kit/testing'
import {
  addProjectCardOrder,
  addRechargeOrder,
  addServerOrder,
  addServerOrderStore,
  addSlaeGoodsOrder,
} from '@/common/net/orderApi'
import { feedback } from '@/shell'
import { phone } from '@/shell/phone/doubles'

/** What each form asks for in turn, and what it sends in the end. */

/** A tap, or what is typed into which field. */
type Action = string | Record<string, string>

// what the form says, then what puts it right
const store = ['请选择门店', '归属门店：', '花间美肤西湖店', '确定']
const member = ['请选择会员', '客户名称：', '林晓燕', '确定']
const guest = ['请选择会员', '会员名称：', '何丽华', '确定']
const sellers = ['请选择销售人', '销售人：', { 周敏: '60', 王璐: '40' }, '确定']
const voucher = ['请上传凭证', '上传图片']
const service = ['请选择服务项目', '服务项目：', '深层补水护理', '确定']
// the wheels start at 14:30
const time = ['请选择预约时间', '预约时间：', '13时', '确定']
const later = ['预约时间：', '14时', '确定']
const tooSoon = ['预约时间不能小于14:30', ...later]
const card = ['请选择项目卡', '项目卡：', '补水护理套卡', '确定']
const goods = ['请选择商品', '商品名称：', '规格选择', '增加', '增加', '确定', '确定']

const shares = [
  { percent: 60, saleId: 3002 },
  { percent: 40, saleId: 3103 },
]
const sent = { certificate: ['https://files.test/a.png'], payMode: 'wx', remark: '', orderSource: '', sellers: [] }
const own = { ...sent, sellers: shares }
const ofStore = { ...sent, storeId: 34 }
const booked = { orderType: 'booking', goodsId: 7001, bookDate: '2026-12-22', bookTime: '14:30', userId: 502 }

interface Form {
  as: Role
  steps: Action[][]
  by: Parameters<typeof bodiesOf>[0]
  body: object
}

const forms: Record<string, Form> = {
  'pages/order_store/saleOrder/createSalesOrder/createSalesOrder': {
    as: 'companyAdmin',
    steps: [store, goods, member, voucher],
    by: addSlaeGoodsOrder,
    body: {
      ...ofStore,
      orderType: 'goods',
      userId: 501,
      revenueFlag: '1',
      goodsList: [{ goodsId: 701, goodsNum: 2, goodsSpecId: 70100 }],
      customPayPrice: 60,
    },
  },
  'pages/techSalesOrder/createTechSalesOrder/createTechSalesOrder': {
    as: 'technician',
    steps: [
      goods,
      ['请选择会员', { 请输入实付金额: '41.99' }],
      ['实付金额不能小于总价格的7折', { 请输入实付金额: '42' }],
      member,
      sellers,
      voucher,
    ],
    by: addSlaeGoodsOrder,
    body: {
      ...own,
      orderType: 'goods',
      userId: 501,
      sellerId: 3002,
      goodsList: [{ goodsId: 701, goodsNum: 2, goodsSpecId: 70100 }],
      customPayPrice: '42',
    },
  },
  'pages/techProjectOrder/createProjectOrder/createProjectOrder': {
    as: 'technician',
    steps: [
      card,
      ['请选择会员', { 请输入实付金额: '.' }],
      ['实付金额不能为空', { 请输入实付金额: '1386' }],
      member,
      ['请选择销售人', '余额（￥500）'],
      ['余额不足，请更换其他收款方式', '微信'],
      sellers,
      voucher,
    ],
    by: addProjectCardOrder,
    body: {
      ...own,
      orderType: 'card',
      treatmentCardId: 501,
      userId: 501,
      sellerId: 3002,
      belonger: 3002,
      customPayPrice: '1386',
    },
  },
  'pages/order_store/rechargeOrder/createRechargeOrder/createRechargeOrder': {
    as: 'companyAdmin',
    steps: [
      store,
      member,
      ['请填写充值金额', { '请输入充值金额(元)': '.' }],
      ['请填写充值金额', { '请输入充值金额(元)': '00' }],
      ['充值金额不能为零', { '请输入充值金额(元)': '0100.1', '请输入赠送金额(元)': '20.2' }],
      voucher,
    ],
    by: addRechargeOrder,
    body: {
      ...ofStore,
      orderType: 'recharge',
      userId: 501,
      revenueFlag: '1',
      topAmount: 100.1,
      payPrice: '100.1',
      sendPrice: 20.2,
    },
  },
  'pages/rechargeOrder/createRechargeOrder/createRechargeOrder': {
    as: 'technician',
    steps: [member, ['请填写充值金额', { 请输入充值金额: '500' }], sellers, voucher],
    by: addRechargeOrder,
    body: {
      ...own,
      orderType: 'recharge',
      userId: 501,
      techId: 3002,
      belonger: 3002,
      topAmount: 500,
      payPrice: '500',
      sendPrice: 0,
    },
  },
  'pages/order_store/bookTimeOrder/createBookTimeOrder': {
    as: 'companyAdmin',
    steps: [
      store,
      service,
      ['请选择预约时间', { 请输入实付金额: '278.59' }],
      ['实付金额不能小于总价格的7折', { 请输入实付金额: '278.6' }],
      time,
      tooSoon,
      guest,
      ['请上传凭证', '余额（￥50）'],
      ['余额不足，请更换其他收款方式', '项目卡支付'],
      card,
      voucher,
    ],
    by: addServerOrderStore,
    body: { ...ofStore, ...booked, payMode: 'card', treatmentCardNo: 'XK20260801001', customPayPrice: '278.6' },
  },
  'pages/serverOrder/createServerOrder/createServerOrder': {
    as: 'technician',
    steps: [
      service,
      time,
      tooSoon,
      guest,
      ['请选择销售人', '余额（￥50）'],
      ['余额不足，请更换其他收款方式', '项目卡支付'],
      card,
      sellers,
      voucher,
    ],
    by: addServerOrder,
    body: { ...own, ...booked, payMode: 'card', treatmentCardNo: 'XK20260801001', techId: 3002 },
  },
  'pages/order_store/serviceOrder/createServerOrder/createServerOrder': {
    as: 'storeAdmin',
    steps: [service, time, ['预约时间不能小于当前时间', ...later], guest, voucher],
    by: addServerOrderStore,
    body: { ...booked, certificate: 'https://files.test/a.png', payMode: 'douyin', remark: '' },
  },
}

test.each(Object.entries(forms))('%s', async (route, { as, steps, by, body }) => {
  phone.choosePictures.mockResolvedValue([picture('a.png')])
  const page = await open(route, {}, { as })
  const told: string[] = []
  for (const [, ...actions] of steps) {
    await page.tap('确定')
    told.push(page.toast)
    for (const action of actions)
      if (typeof action === 'string') await page.tap(action)
      else for (const [field, text] of Object.entries(action)) await page.type(field, text)
  }
  expect(told).toEqual(steps.map(([says]) => says))
  expect(bodiesOf(by)).toEqual([])

  page.find('确定').click()
  await page.tap('确定')
  await page.wait(200)
  // a picker opened now would keep the form from closing
  expect(feedback.toast).toMatchObject({ text: '创建成功', mask: true })
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed']]])
  expect(bodiesOf(by)).toEqual([body])
})
