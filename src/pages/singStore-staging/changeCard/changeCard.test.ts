import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { fail, open, sent } from '#demo/kit/testing'
import { orders } from '#demo/order/orders'
import { deleteOrder, examineAgree, examineRefuse, getOrderList } from '@/common/net/orderApi'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-staging/changeCard/changeCard'
const asked = () => sent(getOrderList).map(([query]) => query)
const everyExchange = {
  pageNum: '1',
  pageSize: '10',
  orderType: 'card',
  convertFlag: '1',
  isPersonal: '0',
  keyword: '',
  orderEndTime: '2026-12-22 23:59:59',
}

test('kind, state and word narrow the list together', async () => {
  const page = await open(route)
  expect([page.has('林晓燕(13857126604)'), page.has('何丽华')]).toEqual([true, true])
  await page.tap('已拒绝')
  expect([page.has('林晓燕'), page.has('金额有误'), page.has('何丽华')]).toEqual([false, false, true])
  await page.type('搜索', '阿依')
  await page.tap('搜索')
  expect(page.has('暂无数据～')).toBe(true)
  await page.tap('转成私人项目卡')
  await page.tap('审核通过')
  expect([page.has('转成：肩颈与面部护理组合卡'), page.has('需补差价：¥120.5，实付：¥120.5')]).toEqual([true, true])
  await page.tap('全部')
  await page.tap('清除')
  expect(asked()).toEqual([
    everyExchange,
    { ...everyExchange, examineStatus: '2' },
    { ...everyExchange, examineStatus: '2', keyword: '阿依' },
    { ...everyExchange, examineStatus: '2', keyword: '阿依', isPersonal: '1' },
    { ...everyExchange, examineStatus: '1', keyword: '阿依', isPersonal: '1' },
    { ...everyExchange, keyword: '阿依', isPersonal: '1' },
    { ...everyExchange, isPersonal: '1' },
  ])
})

test('what a card offers acts alone; the rest of it opens the order', async () => {
  const page = await open(route)
  const [first] = orders.rows.filter(order => order.convertFlag)
  await page.tap('复制')
  expect(phone.copyText).toHaveBeenCalledWith(first!.orderCode)
  await page.tap('兑换前内容')
  expect(page.has('服务项目：眼周护理项目卡：十次卡')).toBe(true)
  await page.tap('兑换前内容')
  expect(page.has('服务项目：眼周护理')).toBe(false)
  await page.tap('查看原因')
  expect(page.has('金额有误')).toBe(true)
  await page.tap('确定')
  orders.rows.find(order => order.rejectReason && order.convertFlag)!.rejectReason = ''
  await page.tap('审核拒绝')
  await page.tap('取消')
  expect(page.route).toBe(route)
  await page.tap('林晓燕')
  expect([page.route, page.query]).toEqual(['pages/singStore-home/billing/detail', { id: `${first!.id}` }])
  await page.tap('返回')
  await page.tap('查看原因')
  expect(page.has('无')).toBe(true)
})

test('an exchange is refused with a reason, or approved', async () => {
  const page = await open(route)
  const { id } = orders.rows.find(order => order.convertFlag)!
  const waiting = () => [...document.querySelectorAll('button')].filter(one => one.textContent === '审核拒绝').length
  const before = waiting()
  await page.tap('审核拒绝')
  await page.tap('确定')
  expect(page.toast).toBe('请填写审核拒绝理由')
  await page.type('0/200', '补差不对')
  await page.tap('确定')
  expect([sent(examineRefuse), waiting()]).toEqual([[[{ orderId: id, refuseReason: '补差不对' }]], before - 1])
  await page.wait(2000)

  orders.find(id)!.examineStatus = 0
  await page.tap('待审核')
  fail(examineAgree, { msg: '系统繁忙' })
  await page.tap('审核通过', 1)
  expect(page.has('是否确认审核通过')).toBe(true)
  await page.tap('确定')
  await page.wait(1000)
  expect([page.toast, page.has('林晓燕')]).toEqual(['系统繁忙', true])
  fail(examineAgree, null)
  await page.wait(1000)
  await page.tap('审核通过', 1)
  await page.tap('确定')
  expect([page.toast, page.has('林晓燕')]).toEqual(['', false])
  await page.wait(1000)
  expect([page.toast, sent(examineAgree).length]).toEqual(['通过成功', 2])
})

test('a deletion asks first, and what is refused stays', async () => {
  const page = await open(route)
  fail(deleteOrder, { msg: '系统繁忙' })
  await page.tap('删除')
  expect(page.has('请确认是否删除当前订单，删除成功，被兑换资产将会回退到会员账户!')).toBe(true)
  await page.tap('取消')
  expect(sent(deleteOrder)).toEqual([])
  await page.tap('删除')
  await page.tap('确定')
  await page.wait(1000)
  expect([page.toast, page.has('林晓燕'), asked().length]).toEqual(['系统繁忙', true, 1])
  fail(deleteOrder, 'empty')
  await page.tapAll('删除', '确定')
  expect(page.toast).toBe('网络开小差啦，请稍后再试')
  fail(deleteOrder, null)
  await page.tap('删除')
  await page.tap('确定')
  expect([page.toast, page.has('林晓燕')]).toEqual(['删除成功', true])
  await page.wait(1000)
  expect(page.has('林晓燕')).toBe(false)
})
