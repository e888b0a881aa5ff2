import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen } from '#demo/kit/testing'
import { cerateConsumeOrder } from '@/common/net/orderApi'

const route = 'pages/order_store/consumeOrder/consumeOrderAdd'

const submit = async (page: Screen) => {
  await page.tap('确定')
  return page.toast
}
const chooseMember = (page: Screen) => page.tapAll('会员名称：', '何丽华', '确定')
const chooseCard = (page: Screen) => page.tapAll('项目卡：', '补水护理套卡', '确定')

test('asks for one thing after the other, and what hangs on a choice goes with it', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  await page.tap('项目卡：')
  expect([page.toast, page.route]).toEqual(['请选择会员', route])
  expect(await submit(page)).toBe('请选择会员')
  await chooseMember(page)
  expect([await submit(page), page.has('服务项目：')]).toEqual(['请选择项目卡', false])
  await chooseCard(page)
  expect(await submit(page)).toBe('请选择服务项目')
  await page.tapAll('服务项目：', '深层补水护理', '确定')
  expect(await submit(page)).toBe('请选择预约时间')

  // the same card once more, then the same member
  await page.tapAll('项目卡：', '确定')
  expect([page.has('深层补水护理'), page.has('补水护理套卡')]).toEqual([false, true])
  await page.tapAll('会员名称：', '何丽华', '何丽华', '确定')
  expect([page.has('补水护理套卡'), page.has('服务项目：')]).toEqual([false, false])
})

test('books services for the next half hour, and asks before it is sent a second time', async () => {
  const page = await open(route)
  await chooseMember(page)
  await chooseCard(page)
  await page.tapAll('服务项目：', '深层补水护理', '眼周护理', ['选择服务技师', 0], '周敏', '确定')
  expect(page.has('深层补水护理(周敏) 眼周护理')).toBe(true)
  await page.tapAll('预约时间：', '确定', '美团')
  await page.type('请输入备注内容', '怕冷')
  fail(cerateConsumeOrder, 'silent')
  await page.tap('确定')
  fail(cerateConsumeOrder, { msg: '该项目卡已过期' })
  await page.tapAll('确定', '继续')
  expect([page.toast, page.route]).toEqual(['该项目卡已过期', route])
  fail(cerateConsumeOrder, null)
  page.find('确定').click()
  await page.tapAll('确定', '继续')
  await page.wait(0)
  expect([page.toast, page.route, page.handedBack]).toEqual(['创建成功', 'pages/opener', [['renewed']]])

  const [lost, ...others] = bodiesOf(cerateConsumeOrder)
  expect(others).toEqual([lost, lost])
  expect(lost).toEqual({
    customerName: '何丽华',
    customerPhone: '13606518827',
    userId: 502,
    treatmentCardNo: 'XK20260801001',
    cardDetailId: 5901,
    imgUrl: expect.any(String),
    cardName: '补水护理套卡',
    bookingOrderList: [
      { goodsId: 7001, techId: 3002 },
      { goodsId: 7003, techId: '' },
    ],
    bookDate: '2026-12-22',
    bookTime: '14:30',
    orderSource: 'meituan',
    remark: '怕冷',
  })
})

test('a technician serves everything, and not before the next half hour', async () => {
  const page = await open(route, {}, { as: 'technician' })
  await chooseMember(page)
  await chooseCard(page)
  await page.tapAll('服务项目：', '深层补水护理', '眼周护理', '确定', '预约时间：', '确定')
  fail(cerateConsumeOrder, { msg: '系统繁忙' })
  expect(await submit(page)).toBe('系统繁忙')
  // it was 14:26
  await page.wait(5 * 60_000)
  expect(await submit(page)).toBe('预约时间不能小于15:00')
  const ownId = 3002
  expect(bodiesOf(cerateConsumeOrder).map(({ bookingOrderList }) => bookingOrderList)).toEqual([
    [
      { goodsId: 7001, techId: ownId },
      { goodsId: 7003, techId: ownId },
    ],
  ])
})
