import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { listByEntity, meituanDainpingTuangouReceiptPrepare } from '@/common/net/generalApi'
import { getMemberListNew, verifyConsumeOperation, verifyConsumeServices } from '@/common/net/orderApi'
import { pageAt } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/chargeOffOrder/chargeOffOrder'
const bookingTimeItem = { id: 6604, customerId: 501, customerName: '林晓燕', customerPhone: '13857126604' }
const lin = '林晓燕(13857126604)'

test('a booking brings its customer, whose service is consumed once, however hurried', async () => {
  const page = await open(route, { bookingTimeItem, storeId: '34' })
  expect([page.field('客户/手机号码').value, page.field('客户/手机号码').disabled]).toEqual([lin, true])
  await page.tap('确定')
  expect(page.toast).toBe('请选择服务项')
  await page.tap('深层补水护理')
  await page.tap('确定')
  await page.tap('取消')
  expect(sent(verifyConsumeOperation)).toEqual([])

  fail(verifyConsumeOperation, { msg: '剩余次数不足' })
  await page.tapAll('确定', '确定')
  expect([page.toast, page.route, page.ticked.length]).toEqual(['剩余次数不足', route, 1])
  fail(verifyConsumeOperation, null)
  await page.tapAll('确定', '确定')
  expect(bodiesOf(verifyConsumeOperation).at(-1)).toEqual({
    bookingId: 6604,
    customerId: 501,
    meituanCode: '',
    serviceList: [{ serviceId: 7001, verifyCode: null }],
    storeId: '34',
    verifyType: 'service',
    source: '',
    isAverageMode: '0',
  })
  expect([page.toast, page.route, page.handedBack]).toEqual(['消耗成功！', 'pages/opener', [['renewed']]])
})

test('a consumption that gets no answer stays as it was marked, and goes out again only after a yes', async () => {
  const page = await open(route, { bookingTimeItem })
  await page.tapAll('美容师', '周敏', '确定', '深层补水护理')
  fail(verifyConsumeOperation, 'silent')
  await page.tapAll('确定', '确定')
  expect([page.has('周敏'), page.ticked.length, sent(verifyConsumeOperation).length]).toEqual([true, 1, 1])
  fail(verifyConsumeOperation, null)
  await page.tapAll('确定', '确定', '继续')
  const [first, second] = bodiesOf(verifyConsumeOperation)
  expect(second).toEqual(first)
})

test('marks of a technician come back with her from the list, not after her x; shared ones are others', async () => {
  const page = await open(route, { bookingTimeItem })
  const pick = () => page.tapAll(['美容师', 0], '周敏', '确定')
  await pick()
  await page.tap('深层补水护理')
  await pick()
  expect(page.ticked).toEqual([])
  await pick()
  expect(page.ticked).toHaveLength(1)
  await page.tap('手工费是否平分')
  expect(page.ticked).toEqual([])
  await page.tap('手工费是否平分')
  await page.tap('清除周敏')
  await pick()
  expect(page.ticked).toEqual([])
})

test('a card line takes the first card on 确定, also after 重置; the x changes nothing', async () => {
  const page = await open(route, { bookingTimeItem, tabIndex: '1' })
  await page.tapAll('深层补水护理', '关闭')
  expect(page.ticked).toEqual([])
  await page.tap('确定')
  expect(page.toast).toBe('请选择项目卡')
  await page.tapAll('深层补水护理', '确定', '深层补水护理', '重置', '确定')
  expect(page.ticked).toHaveLength(1)
  await page.tapAll('确定', '确定')
  const [body] = bodiesOf(verifyConsumeOperation)
  expect(body).toMatchObject({ verifyType: 'card', serviceList: [{ serviceId: 7001, verifyCode: expect.any(String) }] })
})

test('somebody else never finds the services of the customer before', async () => {
  const page = await open(route)
  await page.type('客户/手机号码', lin)
  await page.tap('深层补水护理')
  await page.type('客户/手机号码', '林晓')
  expect([page.has('深层补水护理'), page.ticked]).toEqual([false, []])
  await page.tap('确定')
  expect(page.toast).toBe('请选择会员')
  fail(verifyConsumeServices, { msg: '系统繁忙' })
  await page.type('客户/手机号码', lin)
  expect([page.has('重新加载'), page.has('深层补水护理')]).toEqual([true, false])
  fail(verifyConsumeServices, null)
  await page.tap('重新加载')
  expect([page.has('深层补水护理'), page.ticked]).toEqual([true, []])
})

test('a customer who was added is chosen', async () => {
  const page = await open(route)
  await page.tap('新增客户')
  expect([page.route, page.query]).toEqual([
    'pages/member/addCustomer/addCustomer',
    { source: 'bookTime', storeId: '34' },
  ])
  pageAt(1)!.offers.upDateMember!(...([{ id: 999, nickname: '新客', mobilePhone: '' }] as never[]))
  await page.tap('返回')
  expect(page.field('客户/手机号码').value).toBe('新客')
  expect(bodiesOf(verifyConsumeServices).at(-1)).toEqual({ customerId: '999', storeId: '34' })
})

test('vouchers: what keeps them from being consumed, in order; a refused one leaves the lines', async () => {
  phone.scanCode.mockResolvedValue('20501')
  const page = await open(route, { bookingTimeItem, tabIndex: '2' })
  await page.tap('确定')
  expect(page.toast).toBe('请输入消耗码')
  await page.tap('扫码')
  await page.tap('确定')
  expect(page.toast).toBe('请验码')
  await page.tap('验码')
  await page.tap('确定')
  expect(page.toast).toBe('请选择服务项')
  await page.tap('经络疏通')
  await page.type('请输入消耗码', '30001')
  await page.tap('验码')
  expect(page.has('券码不存在或已被使用')).toBe(true)
  await page.tap('确定')
  expect(page.ticked).toHaveLength(1)
  await page.tapAll('美团', '确定', '确定')
  expect(bodiesOf(meituanDainpingTuangouReceiptPrepare)[0]).toEqual({
    checkGodsBinding: true,
    receiptCode: '20501',
    storeId: 34,
  })
  expect(bodiesOf(verifyConsumeOperation)).toMatchObject([
    { verifyType: 'meituan', meituanCode: '30001', serviceList: [{ serviceId: 7013, verifyCode: '20503' }] },
  ])
})

test('company administrators work on one of their stores, and another one begins anew', async () => {
  const page = await open(route, { isSelectStore: 'true', storeId: '35' }, { as: 'companyAdmin' })
  expect(bodiesOf(getMemberListNew)).toEqual([{ storeId: '35' }])
  pageAt(0)!.offers.bindPickerChange!(...([{ companyId: 34, companyName: '西湖店' }] as never[]))
  await page.settle()
  await page.type('客户/手机号码', lin)
  expect(page.has('深层补水护理')).toBe(true)
  pageAt(0)!.offers.bindPickerChange!(...([{ companyId: '', companyName: '' }] as never[]))
  await page.settle()
  expect([page.field('客户/手机号码').value, page.has('深层补水护理')]).toEqual(['', false])
  expect(
    bodiesOf(listByEntity)
      .map(({ companyId }) => `${companyId}`)
      .slice(0, 2),
  ).toEqual(['35', '34'])
  expect(bodiesOf(listByEntity)).toHaveLength(3)
})

test('each technician has marks of her own, within what is left, unless the fee is shared', async () => {
  answer(verifyConsumeServices, () => [{ serviceId: 7001, serviceName: '深层补水护理', residueCount: 1 }])
  const page = await open(route, { bookingTimeItem })
  await page.tapAll('美容师', '周敏', '陈思雨', '确定')
  await page.tapAll(['深层补水护理', 0], ['深层补水护理', 1])
  expect([page.toast, page.ticked.length]).toEqual(['已超过该服务项目剩余数量', 1])
  await page.tapAll('确定', '确定')
  const [body] = bodiesOf(verifyConsumeOperation)
  expect(body).toMatchObject({ isAverageMode: '0', techIdList: [3002, 3102] })
  expect(body!.serviceList).toEqual([{ serviceId: 7001, verifyCode: null, verifyTechId: 3002 }])
})
