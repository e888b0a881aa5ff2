import { expect, test } from 'vitest'
import { open, sent } from '#demo/kit/testing'
import { orders } from '#demo/order/orders'
import { getMemberServiceOrder } from '@/common/net/generalApi'
import { phone } from '@/shell/phone/doubles'

const members = 'pages/memberSignature/memberSignature'
const list = 'pages/memberSignature/signatureOrderList/signatureOrderList'
const signing = 'pages/memberSignature/memberSign/memberSign'
const ofMember = (serviceStatus: string) =>
  orders.rows.filter(
    order => order.customerId === 503 && order.serviceStatus === serviceStatus && order.orderType === 'booking',
  )
const targets = () => ofMember('in_service').map(({ id, orderType: type }) => ({ id, type }))
const NOT_SERVED = '该订单未服务，请服务后进行签名'

test('members are searched, and lead to their orders where one may sign', async () => {
  const page = await open(members, {}, { as: 'companyAdmin' })
  await page.type('会员名称/手机号码', '欧阳若曦')
  await page.tap('搜索')
  expect(sent(getMemberServiceOrder).at(-1)).toEqual([{ pageNum: '1', keyword: '欧阳若曦' }])
  await page.tap('欧阳若曦')
  expect([page.route, page.query]).toEqual([list, { memberId: '503' }])

  await open(members, {}, { as: 'storeAdmin' })
  expect(page.has('欧阳若曦15268840193签名')).toBe(false)
  await page.tap('欧阳若曦')
  expect(page.route).toBe(members)
})

test('only an order that is being served is signed for', async () => {
  const page = await open(list, { memberId: 503 }, { as: 'companyAdmin' })
  const { orderCode } = ofMember('not_served')[0]!
  const at = (status: string) =>
    orders.rows
      .filter(one => one.customerId === 503 && one.orderType === 'booking')
      .findIndex(one => one.serviceStatus === status)
  await page.tap('签名', at('not_served'))
  expect([page.toast, page.route]).toEqual([NOT_SERVED, list])
  await page.tapAll('多选', `订单编号：${orderCode}`)
  expect([phone.copyText.mock.calls, page.toast]).toEqual([[[orderCode]], '复制成功'])
  await page.tap(`选择${orderCode}`)
  expect([page.toast, page.ticked]).toEqual([NOT_SERVED, []])
  await page.tapAll('取消', ['签名', at('in_service')])
  expect([page.route, page.query]).toEqual([signing, { autographTargetList: [targets()[0]] }])
})

test('several are ticked, kept while the choice is hidden, signed for together, and none in a new list', async () => {
  const page = await open(list, { memberId: 503 }, { as: 'companyAdmin' })
  const [first, second] = ofMember('in_service').map(({ orderCode }) => `选择${orderCode}`)
  await page.tapAll('多选', '签名')
  expect(page.toast).toBe('请选择订单')
  await page.tapAll(second!, first!)
  expect([page.has('已选“2”项'), page.ticked]).toEqual([true, ['', '', '全选']])
  await page.tap(first!)
  expect([page.has('已选“1”项'), page.ticked]).toEqual([true, ['']])
  await page.tapAll('取消', '多选', '全选')
  expect(page.has('已选“2”项')).toBe(true)
  await page.tap('签名')
  expect(page.query).toEqual({ autographTargetList: targets() })
  await page.tap('返回')
  for (const [type, clientY] of Object.entries({ touchstart: 100, touchmove: 200, touchend: 0 }))
    document
      .querySelector('.frame:not(.covered) .pull')!
      .dispatchEvent(Object.assign(new Event(type), { touches: [{ clientX: 0, clientY }] }))
  await page.wait(1000)
  expect([page.has('已选“0”项'), page.ticked]).toEqual([true, []])
})

test('signed for, the list loads again and nothing is ticked any more', async () => {
  const page = await open(members, {}, { as: 'companyAdmin' })
  await page.tapAll('欧阳若曦', '多选', '全选', '签名')
  const pad = document.querySelector('.pad')!
  for (const [type, clientX] of [
    ['pointerdown', 10],
    ['pointermove', 90],
    ['pointerup', 90],
  ] as const)
    pad.dispatchEvent(new PointerEvent(type, { clientX }))
  await page.tap('提交')
  await page.wait(1000)
  expect([page.route, sent(getMemberServiceOrder).length]).toEqual([members, 2])
  await page.tapAll('欧阳若曦', '多选', '全选')
  expect([page.toast, page.ticked]).toEqual(['不存在要签名的订单', []])
})
