import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer } from '#demo/kit/server'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  delUser,
  getDailyPage,
  getStaffDetail,
  getStaffDetailStatistics,
  getUserOrderPageList,
} from '@/common/net/generalApi'
import type { Order } from '@/common/net/records/order'
import { goBack } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/staffManage/staff-detail'
const tabs = () => [...document.querySelectorAll('[role=tab]')].map(tab => tab.textContent)

test.each([
  [{ userType: 'technician' }, ['工作表', '日报', '订单记录']],
  [{ type: 'technician' }, ['工作表', '日报', '订单记录']],
  [{ userType: 'mentor' }, ['日报', '订单记录']],
])('whoever is handed as %j has the tabs %j', async (handed, expected) => {
  const page = await open(route, { propData: { id: 3002, ...handed } })
  expect(tabs()).toEqual(expected)
  expect(page.text).toContain('等级：高级美容师擅长技能：擅长面部护理项目@深层补水护理')
  expect(bodiesOf(getStaffDetailStatistics)).toEqual([{ techId: '3002' }])
})

test('what is done with the account shows at once', async () => {
  const page = await open(route, { propData: { id: 3102 } })
  for (const [action, next] of [
    ['锁定', '解锁'],
    ['解锁', '锁定'],
  ] as const) {
    await page.tapAll(action, '确定')
    expect(page.find(next).tagName).toBe('BUTTON')
    await page.wait(1000)
  }
  await page.tapAll('更多操作', '设为离职', '确定')
  expect(page.has('已离职')).toBe(true)
  expect(sent(getStaffDetail)).toHaveLength(1)
  await page.wait(1000)
  await page.tapAll('更多操作', '删除', '确定')
  expect([page.toast, page.route, bodiesOf(delUser)]).toEqual(['删除成功', 'pages/opener', ['3102']])
})

test('the own account is neither locked nor deleted', async () => {
  const page = await open(route, { propData: { id: 3001, type: 'storeAdmin' } })
  expect(page.has('锁定')).toBe(false)
  await page.tap('更多操作')
  expect([page.has('重置密码'), page.has('删除')]).toEqual([true, false])
})

test('it is edited once it has come, under the id that was handed', async () => {
  fail(getStaffDetail, { msg: '系统繁忙' })
  const page = await open(route, { propData: { id: 3102 } })
  expect(page.has('编辑')).toBe(false)
  fail(getStaffDetail, null)
  await page.tapAll('重新加载', '编辑')
  expect([page.route, page.query]).toMatchObject(['pages/staffManage/add-staff', { data: { id: 3102 } }])
  goBack()
  await page.settle()
  expect([sent(getStaffDetail).length, sent(getStaffDetailStatistics).length]).toEqual([4, 2])
})

test('whoever edits again at once finds what was saved', async () => {
  const page = await open(route, { propData: { id: 3102 } })
  await page.tap('编辑')
  await page.type('请输入姓名', '陈思羽')
  await page.tap('保存')
  fail(getStaffDetail, { delay: 800 })
  await page.wait(1000)
  // the first tap finds a page that is still the old one
  for (let taps = 0; taps < 2; taps++) {
    await page.tap('编辑')
    await page.wait(800)
  }
  expect(page.field('请输入姓名').value).toBe('陈思羽')
})

test('a daily report unfolds', async () => {
  const page = await open(route, { propData: { id: 3002, type: 'mentor' } })
  expect(bodiesOf(getDailyPage)).toEqual([{ pageNum: '1', pageSize: '10', techId: '3002' }])
  expect(page.text).toContain('2026年12月21日 星期一周敏12-21 20:45 总营收：2680')
  expect(page.text).toContain('1320.5消耗金额')
  expect(page.has('今日未完成工作：')).toBe(false)
  await page.tap('展开')
  expect(page.text).toContain('今日未完成工作：还有一位顾客没有接电话')
})

test('orders say what was sold and what was paid', async () => {
  const order = { customerNickname: '林晓燕', customerMobilePhone: '13857126604' }
  const item = { goodsName: '深层补水护理', typeName: '面部护理', goodsPrice: 398 }
  const rows: Partial<Order>[] = [
    {
      ...order,
      id: 1,
      orderCode: 'A1',
      orderType: 'service',
      items: [item],
      payPrice: 100.1,
      walletPayPrice: 200.2,
      allPresentPrice: 30,
      presentPrice: 8,
    },
    {
      ...order,
      id: 2,
      orderCode: 'A2',
      orderType: 'recharge',
      items: [item],
      totalPrice: 1000,
      sendPrice: 50,
      payPrice: 1000,
    },
    { ...order, id: 3, orderCode: 'A3', orderType: 'other', items: [{ ...item, goodsNum: 2 }] },
  ]
  answer(getUserOrderPageList, () => ({ records: rows as Order[], total: 3 }))
  const page = await open(route, { propData: { id: 3002 } })
  await page.tap('订单记录')
  expect(
    [...document.querySelectorAll('article')]
      .filter(one => one.textContent!.includes('A'))
      .map(one => one.textContent!.replace(/\s+/g, ' ')),
  ).toEqual([
    '林晓燕(13857126604)订单编号：A1｜复制服务 深层补水护理面部护理￥398x1总价：¥330.30，优惠：8.00，实付：¥100.10',
    '林晓燕(13857126604)订单编号：A2｜复制充值 余额充值充值¥1000｜ 赠送¥50.00总价：¥1000.00，实付：¥1000.00',
    '林晓燕(13857126604)订单编号：A3｜复制 深层补水护理面部护理￥398x2总价：¥0.00，实付：¥0.00',
  ])
  await page.tap('订单编号：A1')
  expect([phone.copyText.mock.calls[0]?.[0], page.route]).toEqual(['A1', route])
  await page.tap('总价：¥330.30，优惠：8.00，实付：¥100.10')
  expect([page.route, page.query]).toMatchObject(['pages/singStore-home/billing/detail', { id: '1' }])
})
