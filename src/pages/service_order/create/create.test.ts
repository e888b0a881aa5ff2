import { expect, test } from 'vitest'
import { bodiesOf, fail, open, picture, type Screen, sent } from '#demo/kit/testing'
import { addServiceOrder, getMemberListNew, getWalletNumber } from '@/common/net/orderApi'
import { backKey } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/service_order/create/create'
const paid = '输入实付金额（元）'
const lin = '林晓燕(13857126604)'
const booking = {
  id: 6604,
  customerId: 501,
  customerName: '林晓燕',
  customerPhone: '13857126604',
  goodsId: 7001,
  goodsPrice: 398,
  source: 'tiktok',
  sourceName: '同城',
}

async function choose(page: Screen, services: Record<string, string>) {
  await page.tap('已选服务项目')
  for (const [name, num] of Object.entries(services)) await page.type(`${name}数量`, num)
  await page.tap('确定')
}
async function upload(page: Screen) {
  phone.choosePictures.mockResolvedValueOnce([picture('a.png')])
  await page.tap('上传图片')
}
const submit = async (page: Screen, button = '确定') => {
  await page.tap(button)
  return page.toast
}

test('each thing is asked for in its turn; two taps send one order at its exact floor', async () => {
  const page = await open(route, { storeId: 34 })
  await page.type('客户/手机号码', '林晓')
  expect(await submit(page)).toBe('请选择会员')
  await page.type('客户/手机号码', lin)
  expect(await submit(page)).toBe('请选择服务项目')
  await choose(page, { 足部舒压: '3', 眼周护理: '1' })
  expect([page.has('已选服务项目2，总价格¥437.70'), page.field(paid).value]).toEqual([true, '437.7'])
  for (const [typed, toast] of [
    ['', '实付金额不能为空'],
    ['.', '实付金额不能为空'],
    ['306.38', '实付金额不能小于总价格的7折'],
    ['306.39', '请上传凭证'],
  ] as const) {
    await page.type(paid, typed)
    expect(await submit(page)).toBe(toast)
  }
  await upload(page)
  await page.tapAll('立即消耗', '服务技师', '陈思雨', '确定', '清除陈思雨', '服务技师', '周敏', '确定', '立即消耗')
  fail(addServiceOrder, { msg: '系统繁忙' })
  expect(await submit(page)).toBe('系统繁忙')
  fail(addServiceOrder, null)
  await page.tapAll('确定', '确定')
  expect(bodiesOf(addServiceOrder).slice(1)).toEqual([
    {
      bookingId: '',
      certificate: [expect.any(String)],
      couponCode: '',
      createTime: '',
      customPayPrice: '306.39',
      isFastVerify: false,
      orderSource: '',
      orderType: 'service',
      payMode: 'wx',
      remark: '',
      revenueFlag: '1',
      sellers: [],
      serviceList: [
        { num: 3, serviceId: 7015, storeId: '34' },
        { num: 1, serviceId: 7003, storeId: '34' },
      ],
      techIdList: [3002],
      userId: 501,
    },
  ])
  expect([page.toast, page.handedBack]).toEqual(['创建成功', []])
  await page.wait(1500)
  expect([page.handedBack, page.route]).toEqual([[['renewed']], 'pages/opener'])
})

test('a booking brings its member, item, price and source, and the picker starts without that item', async () => {
  fail(getMemberListNew, { delay: 500 })
  const page = await open(route, { storeId: 34, bookingTimeItem: booking })
  await page.wait(500)
  expect([page.field('客户/手机号码').value, page.field('客户/手机号码').disabled]).toEqual([lin, true])
  expect([page.field(paid).value, page.ticked]).toEqual(['398', ['微信', '同城']])
  expect(page.has('余额（￥500）')).toBe(true)
  await choose(page, { 眼周护理: '2' })
  expect(page.has('已选服务项目1，总价格¥276.00')).toBe(true)
  await page.tap('老客介绍')
  expect([page.has('已选服务项目0，总价格¥0.00'), page.field(paid).value]).toEqual([true, '0'])
})

test('保存并继续 keeps the member and what is known of the next order, and reads the wallet anew', async () => {
  const page = await open(route, { storeId: 34, bookingTimeItem: booking })
  await upload(page)
  await page.tap('余额（￥500）')
  await page.type('备注', '少油')
  fail(addServiceOrder, 'silent')
  await page.tap('保存并继续')
  fail(addServiceOrder, null)
  await page.tapAll('保存并继续', '继续', '保存并继续')
  expect(page.toast).toBe('创建成功')
  await page.wait(1500)
  expect(page.route).toBe(route)
  expect([page.has('余额（￥102）'), page.has('已选服务项目0，总价格¥0.00')]).toEqual([true, true])
  await choose(page, { 眼周护理: '1' })
  expect(await submit(page)).toBe('余额不足，请更换其他收款方式')
  await page.tap('微信')
  await upload(page)
  await submit(page)
  expect(bodiesOf(addServiceOrder).slice(1)).toMatchObject([
    { bookingId: 6604, orderSource: 'tiktok', payMode: 'wallet', certificate: [expect.any(String)] },
    { bookingId: 6604, orderSource: '', payMode: 'wx', certificate: [expect.any(String)], remark: '少油', userId: 501 },
  ])
  await page.wait(1500)
  await page.tap('返回')
  expect(page.handedBack).toEqual([['renewed']])
})

test('whoever is tired of waiting and goes back finds the order in the list', async () => {
  const page = await open(route, { storeId: 34, bookingTimeItem: booking })
  await upload(page)
  fail(addServiceOrder, { delay: 12_000 })
  await page.tap('保存并继续')
  await page.wait(10_000)
  backKey()
  await page.settle()
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed']]])
  await page.wait(2000)
  await page.wait(1500)
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed'], ['renewed']]])
})

test('members that didn’t come are asked for again as soon as somebody is looked for', async () => {
  fail(getMemberListNew, { msg: '系统繁忙' })
  const page = await open(route, { storeId: 34 })
  fail(getMemberListNew, null)
  await page.type('客户/手机号码', lin)
  expect(page.has('余额（￥500）')).toBe(true)
})

test('a member who has just been added is chosen; a balance that can’t be read pays nothing', async () => {
  fail(getWalletNumber, { msg: '' })
  const page = await open(route, { storeId: 34 })
  await page.tap('新增客户')
  await page.type('客户姓名', '沈星')
  await page.type('联系方式', '13900001111')
  await page.tap('确定')
  expect(page.field('客户/手机号码').value).toBe('沈星(13900001111)')
  await choose(page, { 眼周护理: '1' })
  await page.tap('余额（￥0）')
  expect(await submit(page)).toBe('余额不足，请更换其他收款方式')
  expect(sent(addServiceOrder)).toEqual([])
})
