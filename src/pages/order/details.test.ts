import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { getConsumables, getOrderDetail, updateConsumables } from '@/common/net/orderApi'
import type { OrderDetail } from '@/common/net/records/order'
import { NO_NETWORK } from '@/common/net/Service'
import { phone } from '@/shell/phone/doubles'

const general = 'pages/order/orderDetail'
const ofCard = 'pages/order/treatmentCardOederDetail'
const sections = () =>
  [...document.querySelectorAll('.frame:not(.covered) .group')].map(one => one.textContent!.replace(/\s+/g, ''))

const detail = {
  statusList: [
    { remark: '待支付', createTime: '12-21' },
    { remark: '已支付', createTime: '12-22' },
  ],
  items: [{ goodsName: '深层补水护理', typeName: '面部护理' }],
  order: { id: 1, orderCode: 'YY1', orderStatus: 'payed', payMode: 'wx', totalPrice: 398, payPrice: 299.5 },
  member: { customerNickname: '林晓燕', customerMobilePhone: '13857126604' },
} as OrderDetail

/** What both tell in the same words. */
const [statuses, item, member] = ['待支付12-21已支付12-22', '服务信息深层补水护理面部护理', '会员信息林晓燕']
const amounts = '订单总金额￥398.00优惠金额￥0.00支付金额￥299.50'

test('tells of a store’s order what there is', async () => {
  const steps = [
    {
      id: 7,
      useTime: 10,
      partsName: '导入手柄',
      consList: [
        { id: 51, name: '原液' },
        { id: 52, name: '洁面巾' },
      ],
      remark: '清洁',
    },
    { id: 8 },
  ]
  const order = { ...detail.order, techName: '周敏', serviceTime: '2026-12-22 10:00' }
  const backOrder = { backPrice: 99.5, backTime: '12-22', customerRemark: '' }
  answer(getOrderDetail, () => ({ ...detail, order, steps, backOrder }))
  const told = [
    statuses,
    item,
    `订单详情订单编号YY1｜复制收款方式微信${amounts}`,
    '步骤信息步骤1：使用时间10分钟配件：导入手柄耗材：原液、洁面巾描述清洁步骤2：使用时间0分钟耗材：描述',
    `${member}13857126604｜复制`,
    '预约信息技师：周敏2026-12-2210:00',
    '退款信息退款金额：￥99.5退款时间：12-22退款原因：暂无退款说明：暂无',
  ]
  await open(general, { id: 1, storeId: 35 })
  expect(sections()).toEqual(told)
  const page = await open(general, { id: 1, storeId: '' })
  expect(sections()).toEqual(told.filter(text => !text.startsWith('步骤信息')))
  await page.tap('复制', 1)
  expect(phone.copyText).toHaveBeenCalledWith('13857126604')
  expect(page.toast).toBe('复制成功')
})

test.each([
  ['ali', '支付宝'],
  ['card', '项目卡'],
  ['cash', '余额'],
  [undefined, '余额'],
])('paid with %s reads %s', async (payMode, text) => {
  answer(getOrderDetail, () => ({ ...detail, order: { ...detail.order, payMode } }))
  const page = await open(general, { id: 1 })
  expect(page.text).toContain(`收款方式${text}`)
})

test('an order of a card tells how its payment stands, as the server calls it', async () => {
  answer(getOrderDetail, () => detail)
  await open(ofCard, { id: 1 })
  const order = `订单详情订单编号YY1｜复制支付状态payed${amounts}`
  expect(sections()).toEqual([statuses, item, order, `${member}13857126604｜复制`])
  const paid = { ...detail.order, payTime: '12-22' }
  answer(getOrderDetail, () => ({ ...detail, items: [], order: paid, member: { customerNickname: '林晓燕' } }))
  await open(ofCard, { id: 1 })
  expect(sections()).toEqual([statuses, `${order}支付时间12-22`, member])
})

const step = {
  id: 7,
  consList: [
    { id: 52, name: '洁面巾' },
    { id: 99, name: '旧款' },
  ],
}
async function openStep() {
  answer(getOrderDetail, () => ({ ...detail, steps: [step] }))
  answer(updateConsumables, () => null)
  const page = await open(general, { id: 1, storeId: 35 })
  await page.tap('修改步骤1的耗材')
  return page
}
const offered = [
  { id: 51, name: '原液' },
  { id: 52, name: '洁面巾', unit: '20/片' },
]

test('what a step took is replaced by what is ticked of the offered ones', async () => {
  answer(getConsumables, () => offered)
  const page = await openStep()
  expect(page.ticked).toEqual(['洁面巾'])
  await page.tapAll('原液', '取消', '修改步骤1的耗材')
  expect(page.ticked).toEqual(['洁面巾'])
  await page.tapAll('原液', '保存')
  expect(bodiesOf(updateConsumables)).toEqual([{ consList: offered.map(one => ({ ...one, checked: true })), id: 7 }])
  expect([page.toast, sent(getOrderDetail).length]).toEqual(['修改成功', 2])
  await page.tapAll('修改步骤1的耗材', '洁面巾', '保存')
  expect(bodiesOf(updateConsumables).at(-1)).toEqual({ consList: [], id: 7 })
})

test('what was saved is there for the next change, also where the order can’t be loaded anew', async () => {
  answer(getConsumables, () => offered)
  const page = await openStep()
  fail(getOrderDetail, 'silent')
  await page.tapAll('原液', '保存', '修改步骤1的耗材')
  expect(page.ticked).toEqual(['原液', '洁面巾'])
})

test('a refused change keeps the ticks', async () => {
  answer(getConsumables, () => offered)
  const page = await openStep()
  fail(updateConsumables, { msg: '' })
  await page.tapAll('原液', '保存')
  expect([page.ticked, page.toast, sent(getOrderDetail).length]).toEqual([['原液', '洁面巾'], NO_NETWORK, 1])
})

test('as long as nobody knows what there is, nothing is saved', async () => {
  fail(getConsumables, 'silent')
  const page = await openStep()
  await page.tap('保存')
  expect([sent(updateConsumables).length, page.has('保存')]).toEqual([0, false])
})
