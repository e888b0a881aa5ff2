import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, refuse, type Screen, sent } from '#demo/kit/testing'
import { orders } from '#demo/order/orders'
import {
  addFollow,
  addServiceItemType,
  delMember,
  editMemberTagList,
  getStaffDetail,
  memberTagBatchAppend,
  sendCoupon,
  sendCouponToMember,
} from '@/common/net/generalApi'
import { agreeOrderRefund } from '@/common/net/orderApi'
import { NO_NETWORK } from '@/common/net/Service'
import { backKey, feedback, openPage } from '@/shell'

const AGAIN = '上次提交没有收到回应'
const SILENT = 60_000

const types = 'pages/singStore-staging/serviceProjectManage/typeManage/addType'

async function select(page: Screen, ...names: string[]) {
  await page.tap('选择')
  await page.tapAll(...names.map(name => `选择${name}`))
}

test.each<[what: string, endpoint: Parameters<typeof fail>[0], run: () => Promise<Screen>]>([
  [
    'a strict form',
    addServiceItemType,
    async () => {
      const page = await open(types)
      await page.type('输入类型名称', '秋季')
      await page.tap('保存')
      return page
    },
  ],
  [
    'a deletion out of a list',
    delMember,
    async () => {
      const page = await open('pages/customerList/customerList')
      await select(page, '林晓燕')
      await page.tapAll('管理', '批量删除选中的 1 位顾客', '确定')
      return page
    },
  ],
  [
    'a batch',
    memberTagBatchAppend,
    async () => {
      const page = await open('pages/customerList/customerList')
      await select(page, '林晓燕')
      await page.tapAll('运营', '给选中的 1 位顾客贴标签', '确定')
      return page
    },
  ],
])('an answer that says nothing is no success, and that is told: %s', async (_, endpoint, run) => {
  fail(endpoint, 'empty')
  const page = await run()
  expect([page.toast, sent(endpoint).length]).toEqual([NO_NETWORK, 1])
  const { route } = page
  await page.wait(2000)
  expect(page.route).toBe(route)
})

test('the doubt outlives the popup, and is none for who has had an answer', async () => {
  const page = await open('pages/customerList/customerList')
  await select(page, '林晓燕')
  const give = () => page.tapAll('营销', '给选中的 1 位顾客发优惠卷', '新客立减券-已发行', '确定')
  fail(sendCouponToMember, 'silent')
  await give()
  await page.wait(SILENT)
  backKey()
  await page.settle()
  fail(sendCouponToMember, null)
  await page.tap('营销')
  await give()
  expect([page.has(AGAIN), sent(sendCouponToMember).length]).toEqual([true, 1])
  await page.tap('继续')
  expect([page.toast, sent(sendCouponToMember).length]).toEqual(['发放优惠券成功', 2])
})

test('the doubt outlives the page', async () => {
  const give = async (page: Screen) => {
    await page.tapAll('老客感谢券 2', '赠送', '确定')
    return page
  }
  const route = 'pages/singStore-member/giveCoupon/giveCoupon'
  fail(sendCoupon, 'silent')
  const page = await open(route, { memberId: 501 })
  await give(page)
  await page.wait(SILENT)
  await page.tap('返回')
  await openPage(route, { memberId: 501 })
  await page.settle()
  fail(sendCoupon, null)
  await give(page)
  expect([page.has(AGAIN), sent(sendCoupon).length]).toEqual([true, 1])
})

test('a refused popup is still for whom it was opened; meanwhile its page says why it takes no taps', async () => {
  const page = await open('pages/cluePool/cluePool', { memberId: 501 }, { as: 'companyAdmin' })
  await page.tap('跟进')
  await page.type('输入跟进内容', '约了周五')
  fail(addFollow, { delay: 2000 })
  answer(addFollow, () => refuse('系统繁忙'))
  await page.tap('确定')
  expect([page.loading, feedback.loading?.mask]).toEqual(['加载中', true])
  backKey()
  await page.settle()
  expect(page.has('添加跟进')).toBe(true)
  await page.wait(2000)
  expect([page.toast, page.field('输入跟进内容').value, feedback.loading]).toEqual(['系统繁忙', '约了周五', null])
  fail(addFollow, null)
  await page.tap('确定')
  const [first, second] = bodiesOf(addFollow)
  expect(second).toEqual(first)
})

test('the back key waits for the answer, and the list below loads anew', async () => {
  const page = await open('pages/singStore-member/memberEditLabel/memberEditLabel', { id: 501 })
  fail(editMemberTagList, { delay: 1500 })
  await page.tap('保存')
  backKey()
  await page.settle()
  expect(page.route).not.toBe('pages/opener')
  await page.wait(1500)
  await page.wait(1200)
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed']]])
})

test('a form begins with what is stored, however old the row is', async () => {
  const page = await open('pages/staffManage/staff')
  // a colleague has changed it, or the list couldn't load after the last save
  answer(getStaffDetail, id => ({ id, mobilePhone: '13900000001' }) as never)
  const card = [...document.querySelectorAll('.frame:not(.covered) article')].find(one =>
    one.textContent!.includes('周敏'),
  )!
  ;[...card.querySelectorAll('button')].find(one => one.textContent === '编辑')!.click()
  await page.settle()
  expect(page.query!.data).toMatchObject({ mobilePhone: '13900000001' })
})

test('after 10 s the user may leave, and still reads why it was refused', async () => {
  const applying = orders.rows.find(one => one.orderType === 'booking' && one.refundStatus === 'applying')!
  const page = await open('pages/order_store/consumeOrder/consumeOrderDetail', { id: applying.id })
  fail(agreeOrderRefund, { delay: 12_000 })
  answer(agreeOrderRefund, () => refuse('已超过退款期限'))
  await page.tapAll('同意退款', '确定')
  backKey()
  await page.settle()
  expect(page.route).not.toBe('pages/opener')
  await page.wait(10_000)
  backKey()
  await page.settle()
  expect(page.route).toBe('pages/opener')
  await page.wait(2000)
  expect(page.has('已超过退款期限')).toBe(true)
})

test('a form that was saved below another page closes when it shows again', async () => {
  const page = await open('pages/singStore-staging/serviceProjectManage/typeManage/addType')
  await page.type('输入类型名称', '秋季')
  fail(addServiceItemType, { delay: 300 })
  page.find('保存').click()
  await openPage('pages/singStore-staging/changeCard/changeCard')
  await page.wait(3000)
  await page.wait(2000)
  await page.tap('返回')
  await page.settle()
  expect([page.route, bodiesOf(addServiceItemType).length]).toEqual(['pages/opener', 1])
})
