import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { vouchers } from '#demo/verify/vouchers'
import { changed } from '@/common/changes'
import {
  getCustomerServiceList,
  getVerifyDetail,
  verifyConsumeNoOrderOperation,
  verifyConsumeOperation,
  verifyConsumeUpdate,
} from '@/common/net/generalApi'
import { goBack } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-verify/add-verify'
const customer = { id: 501, customerName: '林晓燕', customerPhone: '13857126604' }
const LIST = 'pages/singStore-verify/list'

const chooseCustomer = (page: Screen) => page.tapAll('选择客户', '林晓燕')

test('a bought service is charged off with two technicians who share its fee', async () => {
  const page = await open(route)
  await page.tap('是')
  expect(page.toast).toBe('请先选择会员')
  await page.tap('选择项目')
  expect(page.toast).toBe('请先选择客户')
  await chooseCustomer(page)
  await page.tap('选择项目')
  expect(page.toast).toBe('请先选择客户是否购买')
  await page.tap('确认消耗')
  expect(sent(verifyConsumeOperation)).toHaveLength(0)

  await page.tapAll('是', '深层补水护理', '398')
  await page.tap('选择消耗的美容师')
  await page.tapAll('全选', '确认')
  await page.tap('确认')
  expect(page.has('已选1项')).toBe(true)
  await page.tap('确认消耗')
  await page.tap('确认消耗')
  const [body, ...again] = bodiesOf(verifyConsumeOperation)
  expect(again).toEqual([])
  expect(body).toMatchObject({
    verifyType: 'service',
    customerId: 501,
    serviceList: [{ serviceId: 7001, servicePrice: 398, num: 1, computeType: '0' }],
  })
  const fees = body!.serviceList[0]!.techList.map(({ serviceFee }) => Number(serviceFee))
  expect(fees.length).toBeGreaterThan(1)
  expect(fees.reduce((all, fee) => all + fee, 0)).toBeCloseTo(20)
  expect(page.toast).toBe('消耗成功')
  await page.wait(1500)
  expect(page.route).toBe(LIST)
})

test('what is typed on a chosen line in the picker counts on the form, also when it is opened again', async () => {
  const page = await open(route, { form: { customer } })
  await page.tapAll('选择项目', '深层补水护理')
  await page.type('消耗金额', '300')
  await page.tapAll('关闭', '选择项目')
  expect(page.field('消耗金额').value).toBe('300')
  await page.type('消耗金额', '280')
  await page.tapAll('确认', '确认消耗')
  expect(bodiesOf(verifyConsumeOperation)[0]!.serviceList).toMatchObject([{ servicePrice: 280 }])
})

test('another tab drops what was ticked, and a list that doesn’t come can’t be confirmed', async () => {
  const page = await open(route, { form: { customer } })
  await page.tapAll('选择项目', '深层补水护理')
  expect(page.has('已选：1个')).toBe(true)
  await page.tap('项目卡')
  expect(page.has('未选')).toBe(true)
  fail(getCustomerServiceList, { msg: '系统繁忙' })
  await page.tap('自购项目')
  expect(page.text).toContain('系统繁忙')
  await page.tapAll('确认', '关闭')
  expect(page.has('已选1项')).toBe(true)
})

test('without an order the store’s own items are offered, and sent to an address of their own', async () => {
  const page = await open(route, { form: { customer } })
  await page.tap('否')
  expect(page.has('自购项目') || page.has('剩余')).toBe(false)
  await page.tapAll('眼周护理', '确认', '确认消耗')
  const [line] = bodiesOf(verifyConsumeNoOrderOperation)[0]!.serviceList
  expect(line).toMatchObject({ servicePrice: 168, techList: [] })
  expect([line!.num, line!.computeType]).toEqual([undefined, undefined])
  await page.wait(1500)
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed']]])
})

test('vouchers: what is no longer shown isn’t consumed', async () => {
  phone.scanCode.mockResolvedValue('10001')
  const page = await open(route, { form: { customer } })
  await page.tapAll('消耗券码', '校验')
  expect(page.toast).toBe('请输入消耗券码')
  await page.tap('扫码')
  await page.tap('眼周护理')
  await page.type('输入券码', '30001')
  await page.tap('校验')
  expect(page.toast).toBe('券码不存在或已被使用')
  expect(page.ticked).toHaveLength(2)

  await page.type('输入券码', '20501')
  await page.tap('校验')
  await page.tap('确认消耗')
  expect(sent(verifyConsumeOperation)).toHaveLength(0)
  await page.tapAll('经络疏通', '确认消耗')
  expect(bodiesOf(verifyConsumeOperation)[0]).toMatchObject({
    verifyType: 'meituan',
    serviceList: [{ serviceId: null, verifyCode: '20503' }],
  })
  expect(vouchers.rows.filter(({ isUsed }) => isUsed).map(({ id }) => id)).toEqual(['20503', '30001'])
})

test('the next consumption starts empty; a refused one stays as it was', async () => {
  const page = await open(route, { form: { customer, bookingId: 6604 } })
  await page.tapAll('选择项目', '深层补水护理', '确认')
  await page.type('请输入服务日志', '皮肤偏干')
  fail(verifyConsumeOperation, { msg: '剩余次数不足' })
  await page.tap('确认并继续')
  expect([page.toast, page.field('请输入服务日志').value]).toEqual(['剩余次数不足', '皮肤偏干'])
  fail(verifyConsumeOperation, null)
  await page.tap('确认并继续')
  expect([page.toast, page.has('已选1项'), page.field('请输入服务日志').value]).toEqual(['消耗成功', false, ''])
  await page.wait(1500)
  await chooseCustomer(page)
  await page.tapAll('否', '眼周护理', '确认', '确认并继续')
  expect(bodiesOf(verifyConsumeOperation).at(-1)!.bookingId).toBe(6604)
  expect(bodiesOf(verifyConsumeNoOrderOperation)[0]!.bookingId).toBe('')
  goBack()
  await page.settle()
  expect(page.route).toBe('pages/opener')
})

test('a form that is left comes back, but not over a booking; emptied, it is left without a question', async () => {
  const page = await open(route)
  await chooseCustomer(page)
  await page.tapAll('是', '深层补水护理', '确认')
  goBack()
  await page.settle()
  await page.tap('保留')
  expect(page.route).toBe('pages/opener')

  const booked = await open(route, { form: { customer: { id: 502, customerName: '何丽华' }, bookingId: 6604 } })
  expect(booked.has('何丽华')).toBe(true)
  goBack()
  await booked.settle()
  expect(booked.route).toBe('pages/opener')

  const again = await open(route)
  expect([again.has('林晓燕'), again.has('深层补水护理')]).toEqual([true, true])
  await again.tap('删除')
  goBack()
  await again.settle()
  expect(again.route).toBe('pages/opener')
})

test('a record is changed in place: its gifts and its way of purchase stay', async () => {
  const page = await open(route, { handleType: 'edit', verifyId: 6702 })
  expect(page.toast).toBe('已经发送给客户的奖励都不会回退')
  expect([page.has('修改消耗'), page.has('确认并继续'), page.has('请选择赠送礼品')]).toEqual([true, false, false])
  await page.tap('否')
  await page.tap('赠送礼品')
  expect(page.has('选择赠送礼品')).toBe(false)
  await page.type('消耗金额', '99')
  await page.tap('确认修改消耗')
  const [body] = bodiesOf(verifyConsumeUpdate)
  expect([body!.verifyId, body!.serviceList.map(({ servicePrice }) => servicePrice)]).toEqual([6702, [99, 660]])
  expect(page.toast).toBe('修改消耗成功')
})

test('a walk-in’s record keeps customer and lines; one that doesn’t come can’t be saved', async () => {
  const page = await open(route, { handleType: 'edit', verifyId: 6704 })
  for (const name of ['选择客户', '选择项目', '删除']) {
    await page.tap(name)
    expect(page.toast).toBe('散客不可编辑')
    await page.wait(2000)
  }
  await page.tap('确认修改消耗')
  expect(bodiesOf(verifyConsumeUpdate)[0]).toMatchObject({ customerId: '' })

  fail(getVerifyDetail, { msg: '系统繁忙' })
  const lost = await open(route, { handleType: 'edit', verifyId: 6702 })
  expect([lost.has('确认'), lost.text.includes('系统繁忙')]).toEqual([false, true])
})

test('a company’s administrator says for which store; another one starts anew', async () => {
  const page = await open(route, { form: { customer } }, { as: 'companyAdmin' })
  await page.tapAll('否', '眼周护理', '确认', '确认消耗')
  expect(sent(verifyConsumeNoOrderOperation)).toHaveLength(0)
  await page.tapAll('选择门店', '花间美肤滨江店')
  expect(page.has('林晓燕') || page.has('眼周护理')).toBe(false)
  await chooseCustomer(page)
  await page.tapAll('是', '经络疏通', '确认', '确认消耗')
  expect(bodiesOf(verifyConsumeOperation)[0]).toMatchObject({ storeId: 35, serviceList: [{ serviceId: 7013 }] })
})

test('what is billed from the picker can be consumed at once; what was ticked there stays', async () => {
  const page = await open(route, { form: { customer } })
  await page.tapAll('选择项目', '深层补水护理', '服务项目')
  expect(page.route).toBe('pages/singStore-home/billing/billing')
  answer(getCustomerServiceList, () => [{ serviceId: 7011, serviceName: '刚开单的护理' }])
  changed()
  goBack()
  await page.settle()
  expect([page.has('刚开单的护理'), page.has('已选：1个')]).toEqual([true, true])
})
