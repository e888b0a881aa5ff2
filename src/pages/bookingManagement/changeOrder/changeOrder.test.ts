import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, picture, type Screen, sent } from '#demo/kit/testing'
import { getPayModeList } from '@/common/net/generalApi'
import { bookingTransformOrder, getWalletNumber } from '@/common/net/orderApi'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/bookingManagement/changeOrder/changeOrder'
const booking = {
  id: 6604,
  bookingDate: '2026-12-22',
  bookingTime: '16:30:00',
  customerId: 501,
  customerName: '林晓燕',
  goodsId: 7001,
  goodsName: '深层补水护理',
  goodsPrice: 398,
  techId: 3002,
  techName: '周敏',
  source: 'meituan',
  sourceName: '美团',
  remark: '怕冷 & 怕吵',
}

async function addVoucher(page: Screen) {
  phone.choosePictures.mockResolvedValue([picture('paid.png')])
  await page.tap('上传图片')
}

test('a booking becomes an order as it was made', async () => {
  const page = await open(route, { bookingTimeItem: booking, storeId: '' })
  expect(page.has('2026-12-22 16:30~17:00') && page.has('深层补水护理 （￥398）')).toBe(true)
  expect(page.ticked).toEqual(['美团', '微信'])
  await page.tap('现金')
  await addVoucher(page)
  fail(bookingTransformOrder, { msg: '该预约已经转单' })
  await page.tap('确定')
  expect([page.toast, page.loading, page.route, page.ticked]).toEqual(['该预约已经转单', '', route, ['美团', '现金']])

  fail(bookingTransformOrder, null)
  page.find('确定').click()
  await page.tap('确定')
  expect(bodiesOf(bookingTransformOrder)[1]).toEqual({
    bookDate: '2026-12-22',
    bookTime: '16:30:00',
    bookingId: 6604,
    certificate: ['https://files.test/paid.png'],
    goodsId: 7001,
    orderType: 'booking',
    techId: 3002,
    userId: 501,
    payMode: 'cash',
    remark: '怕冷 & 怕吵',
    sellers: [],
    orderSource: 'meituan',
  })
  expect(sent(bookingTransformOrder)).toHaveLength(2)
  expect([page.toast, page.route, page.handedBack]).toEqual(['转单成功', 'pages/opener', [['renewed']]])
})

test('where the answer was lost, nothing is sent again without a question', async () => {
  const page = await open(route, { bookingTimeItem: booking })
  await addVoucher(page)
  fail(bookingTransformOrder, 'silent')
  await page.tapAll('确定', '确定', '取消')
  expect(sent(bookingTransformOrder)).toHaveLength(1)
})

test('says what is missing, one after the other', async () => {
  const { id, bookingDate, bookingTime } = booking
  const page = await open(route, { bookingTimeItem: { id, bookingDate, bookingTime } })
  const told = async (...taps: string[]) => {
    await page.tapAll(...taps, '确定')
    return page.toast
  }
  expect(await told()).toBe('请选择服务项目')
  await page.tap('项目卡支付')
  await page.tap('项目卡：')
  expect([page.toast, page.route]).toEqual(['请选择服务项目', route])
  await page.tapAll('项目名称：', '深层补水护理', '确定')
  expect(await told()).toBe('请选择会员')
  await page.tapAll('会员名称：', '何丽华', '确定')
  expect(await told('项目卡支付')).toBe('请选择项目卡')
  await page.tapAll('项目卡：', '补水护理套卡', '确定')
  expect(await told()).toBe('请上传凭证')
  await addVoucher(page)
  await page.tapAll('技师名称：', '蒋文文(服务中)', '确定')
  await page.tap('确定')
  expect(bodiesOf(bookingTransformOrder)).toMatchObject([
    { userId: 502, goodsId: 7001, techId: 3108, payMode: 'card', treatmentCardNo: 'XK20260801001', orderSource: '' },
  ])
})

test('a card goes with its member and its service', async () => {
  const page = await open(route, { bookingTimeItem: { ...booking, customerId: 502, customerName: '何丽华' } })
  const chooseCard = () => page.tapAll('项目卡支付', '项目卡：', '补水护理套卡', '确定')
  await chooseCard()
  // chosen anew, they are no others
  await page.tapAll('会员名称：', '确定', '项目名称：', '确定')
  expect(page.has('补水护理套卡')).toBe(true)
  await page.tapAll('会员名称：', '林晓燕', '确定')
  expect([page.ticked, page.has('补水护理套卡')]).toEqual([['美团', '项目卡支付'], false])
  await page.tapAll('会员名称：', '何丽华', '确定')
  await chooseCard()
  await page.tapAll('项目名称：', '清洁焕亮护理', '确定', '项目卡支付')
  expect(page.has('请选择项目卡')).toBe(true)
})

test.each([
  ['14:00:00', '预约时间不能小于14:30'],
  ['14:30:00', '请上传凭证'],
])('a booking at %s is answered at 14:26: %s', async (bookingTime, toast) => {
  const page = await open(route, { bookingTimeItem: { ...booking, bookingTime } })
  await page.tap('确定')
  expect(page.toast).toBe(toast)
})

test.each([
  [397.99, '余额不足，请更换其他收款方式'],
  [398, '请上传凭证'],
  [0, '余额不足，请更换其他收款方式'],
])('a wallet with %s pays for 398: %s', async (actualBalance, toast) => {
  answer(getWalletNumber, () => ({ actualBalance }))
  const page = await open(route, { bookingTimeItem: booking })
  await page.tapAll(`余额（￥${actualBalance}）`, '确定')
  expect(page.toast).toBe(toast)
})

test('a wallet that could not be read holds nothing, until it is to pay', async () => {
  fail(getWalletNumber, { msg: '' })
  const page = await open(route, { bookingTimeItem: booking })
  expect(page.toast).toBe('获取余额失败')
  await page.tapAll('余额（￥0）', '确定')
  expect(page.toast).toBe('余额不足，请更换其他收款方式')
  fail(getWalletNumber, null)
  answer(getWalletNumber, () => ({ actualBalance: 500 }))
  await page.tap('确定')
  expect([page.toast, page.has('余额（￥500）')]).toEqual(['请上传凭证', true])
})

test('without the ways to pay there is no order, but another try', async () => {
  fail(getPayModeList, { msg: '系统繁忙' })
  const page = await open(route, { bookingTimeItem: booking }, { as: 'technician' })
  await page.tap('确定')
  expect([page.toast, page.has('技师名称')]).toEqual(['请选择收款方式', false])
  fail(getPayModeList, null)
  await page.tap('重新加载')
  await addVoucher(page)
  await page.tap('确定')
  expect(bodiesOf(bookingTransformOrder)).toMatchObject([{ payMode: 'wx', techId: 3002 }])
})
