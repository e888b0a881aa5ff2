import { expect, test } from 'vitest'
import { fail, open, type Role, sent } from '#demo/kit/testing'
import { orders, type SampleOrder } from '#demo/order/orders'
import { deleteOrder, examineAgree, getOrderDetail, getOrderVerifyConsume } from '@/common/net/orderApi'
import { backKey, openPage, write } from '@/shell'

const route = 'pages/singStore-home/billing/detail'
const SERVICE = 88010

/** Opens an order, as it is in the sample data or changed. */
function show(changes: Partial<SampleOrder> = {}, { id = SERVICE, as }: { id?: number; as?: Role } = {}) {
  Object.assign(orders.find(id)!, changes)
  return open(route, { id }, { as })
}
const step = (remark: string, modifyTime: string) => ({ remark, modifyTime })
const card = { goodsName: '十次卡', cardType: 'degree', goodsPayPrice: 300, originAvailableTimes: 10 } as const

test.each<[string, Partial<SampleOrder>, string]>([
  ['its last step', { statusList: [step('未支付', '1'), step('待审核', '2')] }, '待审核操作时间：2'],
  ['a step without its time', { statusList: [{ remark: '待审核' }] }, '待审核操作时间：林晓燕'],
  ['its own state without steps', { statusList: [], createTime: '2026-12-01' }, '待审核下单时间：2026-12-01'],
  ['the parts of a payment', {}, '总价¥796优惠金额¥100.00实付款余额 ¥160.00+ 微信 ¥536.00'],
  ['no discount of nothing', { presentPrice: 0, paymentPointsPrice: 0 }, '总价¥796实付款'],
  [
    'a recharge',
    { orderType: 'recharge', items: [], totalPrice: 100, sendPrice: 20.1 },
    '充值金额¥100优惠金额¥100.00赠送金额¥20.1实际到账金额¥120.1',
  ],
  ['a count card', { orderType: 'card', items: [card] }, '十次卡次 卡¥300x1服务项目 0项总次数: 10次'],
  ['a private card', { orderType: 'card', isPersonal: '1', payPrice: 90, items: [card] }, '十次卡次 卡¥90.00x1'],
  ['an exchange', { convertFlag: 1 }, '补充差额'],
  ['one that says so as a text', { convertFlag: '1' }, '补充差额'],
  ['its sellers', {}, '销售人周敏 ( 24.00 元 ),陈思雨 ( 16.00 元 )分段业绩归属人周敏收款方式余额微信组合'],
  ['what it does not know', { sellers: [], counselorName: '' }, '销售人--分段业绩归属人--'],
  [
    'a refund',
    { refundStatus: 'refused', backOrder: { backPrice: 20, backTime: '今天', backReasons: '已服务' } },
    '退款信息退款金额￥20退款申请时间今天退款说明-退款原因-退款状态已拒绝退款拒绝原因已服务审核时间-',
  ],
])('shows %s', async (_, changes, text) => {
  expect((await show(changes)).text).toContain(text)
})

test('tells what was served, by card or by voucher', async () => {
  const served = {
    id: 1,
    verifyCode: 'XH1',
    techList: [{ id: 1, techName: '周敏', serviceFee: 20 }],
    creatorName: '林夕',
  }
  const page = await show({
    cardNo: 'XK1',
    consumed: [
      { ...served, verifyType: 'card', itemList: [{ id: 1, verifyCode: 'XK1' }, { id: 2 }] },
      { ...served, id: 2, verifyType: 'meituan', itemList: [{ id: 1, verifyCode: 'MT1' }], techList: [] },
    ],
  })
  expect(sent(getOrderVerifyConsume)).toEqual([[{ orderId: `${SERVICE}`, cardNo: 'XK1', itemType: 'service' }]])
  await page.tap('消耗信息')
  expect(page.text).toContain('消耗方式项目卡 ( 卡号：XK1 ｜ 复制 ) --服务美容师周敏 ( 20 元 )')
  expect(page.text).toContain('消耗方式消耗券码 ( 卡号：MT1 ｜ 复制 )服务美容师--')
})

test('nothing served and nothing given is said', async () => {
  const page = await show({ consumed: [], rewards: [] })
  for (const section of ['消耗信息', '赠送礼包']) {
    await page.tap(section)
    expect(page.has('暂无数据')).toBe(true)
  }
})

test('a gift that the catalogue has lost is listed all the same', async () => {
  const page = await show({ rewards: [{ id: 1, itemType: 'service', itemCount: 2, item: null }] })
  await page.tap('赠送礼包')
  expect([page.has('已下架的礼品：2'), page.has('暂无数据')]).toEqual([true, false])
})

test('goods are never served; the open section stays open when the order is loaded again', async () => {
  const page = await show({ orderType: 'goods' })
  await page.tap('赠送礼包')
  await page.tap('林晓燕')
  expect([page.route, page.query]).toMatchObject([expect.stringContaining('memberDetails'), { memberId: '501' }])
  await page.tap('返回')
  expect([page.has('消耗信息'), page.has('积分：20'), sent(getOrderDetail).length]).toEqual([false, true, 2])
})

test('lists the assets that an exchange was made from, and counts what the catalogue has lost', async () => {
  const page = await show({
    convertFlag: '1',
    convertLinkRecordDataVo: {
      serviceList: [{ serviceGoods: { goodsName: '眼周护理', price: 0.1 }, serviceNum: 3 }, { serviceNum: 4 }],
      personalList: [{ cardDetail: { name: '私人卡', salePrice: 0.2, effectiveTime: '90天', itemCount: 5 } }, {}],
    },
  })
  const title = '兑换的资产内容（共4项，合计¥0.3）'
  expect(page.text).toContain(
    `${title}服务项目 眼周护理-¥0.1剩余总次数3剩余总次数4私人项目卡 私人卡有效期：90天-¥0.2购买次数 5`,
  )
  await page.tap(title)
  expect(page.has('剩余总次数')).toBe(false)
})

test('only a company administrator is told the store', async () => {
  expect((await show({}, { as: 'companyAdmin' })).has('门店名称花间美肤西湖店')).toBe(true)
  expect((await show()).has('门店名称')).toBe(false)
})

test('offers what the user may do', async () => {
  const page = await show({ examineStatus: '1' })
  expect([page.has('更多操作'), page.has('退款')]).toEqual([true, true])
  write('Permissions', ['beauticianStagingBillingRefund'])
  await openPage(route, { id: SERVICE })
  await page.settle()
  expect([page.has('更多操作'), page.has('退款')]).toEqual([false, true])
})

test('closes with a deleted order, then says so', async () => {
  const page = await show()
  await page.tap('更多操作')
  await page.tap('删除')
  await page.tap('确定')
  expect([page.route, page.toast]).toEqual(['pages/opener', ''])
  await page.wait(1000)
  expect(page.toast).toBe('删除成功')
})

test('whoever couldn’t wait for a deletion stays where they have gone', async () => {
  const page = await show()
  fail(deleteOrder, { delay: 12_000 })
  await page.tapAll('更多操作', '删除', '确定')
  await page.wait(10_000)
  backKey()
  await openPage('pages/control/control')
  await page.wait(2000)
  expect(page.route).toBe('pages/control/control')
})

test('closes with a deleted order that was served, too', async () => {
  const page = await show({}, { id: 88014 })
  await page.tap('更多操作')
  await page.tap('删除')
  await page.tap('确认')
  expect([page.route, page.toast]).toEqual(['pages/opener', '删除成功'])
})

test('shows the order as it is after an approval, even a refused one', async () => {
  const page = await show()
  fail(examineAgree, { msg: '已被他人审核' })
  Object.assign(orders.find(SERVICE)!, { examineStatus: '2', statusList: [] })
  await page.tap('审核通过')
  await page.tap('确定')
  await page.wait(1000)
  expect([page.has('已拒绝'), page.toast]).toEqual([true, '已被他人审核'])
})

test('a failed reload leaves the order on the screen, a failed first one offers another try', async () => {
  const page = await show()
  fail(getOrderDetail, { message: '系统繁忙' })
  await page.tap('林晓燕')
  await page.tap('返回')
  expect([page.toast, page.loading, page.has('深层补水护理')]).toEqual(['系统繁忙', '', true])

  await openPage(route, { id: SERVICE })
  await page.settle()
  expect(page.has('深层补水护理')).toBe(false)
  fail(getOrderDetail, null)
  await page.tap('重新加载')
  expect(page.has('深层补水护理')).toBe(true)
})
