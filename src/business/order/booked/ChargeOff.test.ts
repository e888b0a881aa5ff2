import { expect, test } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import { answer, bodiesOf, fail, picture, type Screen, sent } from '#demo/kit/testing'
import { heldCards } from '#demo/member/memberCards'
import { orders } from '#demo/order/orders'
import { pageBelow } from '@/common/handBack'
import { getProjectCardList, getWalletNumber, orderChargeOff } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import { goBack } from '@/shell'
import { phone } from '@/shell/phone/doubles'
import ChargeOff from './ChargeOff.vue'

const unpaidOf = (memberId: Id) =>
  orders.rows.find(one => one.orderStatus === 'un_pay' && one.orderType === 'booking' && one.customerId === memberId)!
/** Holds a card for what she booked, and too little in her wallet for it. */
const RICH = 602
/** Has neither. */
const POOR = 521

const heldBy = (memberId: Id) => heldCards.rows.find(card => card.memberId === memberId)!

/** What the page does that it opens. */
async function chooseCard(page: Screen) {
  await page.tap('请选择项目卡')
  const { query } = page
  pageBelow().selectCard?.(heldBy(RICH))
  goBack()
  await page.settle()
  return query
}

async function start(memberId?: Id) {
  let done = 0
  const { page, popup } = await openPopup(ChargeOff, { onDone: () => done++ })
  const show = async (id: Id) => {
    popup.showCombinedSell(structuredClone(unpaidOf(id)))
    await page.settle()
  }
  if (memberId) await show(memberId)
  const ways = () => page.text.match(/收款方式：(.*?)订单来源/)![1]
  const remark = () => (page.field('请输入备注内容') as HTMLInputElement).value
  return { page, popup, show, ways, remark, done: () => done }
}

test('a card pays once it is chosen, and goes with all that was entered', async () => {
  const { page, ways, done } = await start(RICH)
  const { id } = unpaidOf(RICH)
  expect(ways()).toBe('项目卡支付微信支付支付宝支付余额(￥260.5)+微信支付(￥137.5)余额(￥260.5)+支付宝支付(￥137.5)')
  await page.tap('确定')
  expect([page.toast, sent(orderChargeOff)]).toEqual(['请选择项目卡', []])
  expect(await chooseCard(page)).toEqual({ memberId: `${RICH}`, projectId: '7001', cardCardNo: '' })
  await page.tap('老客介绍')
  await page.type('请输入备注内容', '已到店')
  phone.choosePictures.mockResolvedValue([picture('a.png'), picture('b.png')])
  await page.tapAll('上传图片', '确定')
  expect(bodiesOf(orderChargeOff)).toEqual([
    {
      remark: '已到店',
      certificate: ['https://files.test/a.png', 'https://files.test/b.png'],
      payMode: 'card',
      orderId: id,
      treatmentCardNo: heldBy(RICH).cardNo,
      orderSource: 'friend',
    },
  ])
  expect([page.toast, done()]).toEqual(['消耗成功！', 1])
})

test('a card that was chosen goes with no other way to pay', async () => {
  const { page } = await start(RICH)
  await chooseCard(page)
  await page.tapAll('支付宝支付', '确定')
  expect(bodiesOf(orderChargeOff)).toEqual([expect.objectContaining({ payMode: 'ali', treatmentCardNo: '' })])
})

test('a way that was tapped stays, whatever the answers take out of the list', async () => {
  const { page, show, ways } = await start()
  fail(getProjectCardList, { delay: 500 })
  await show(POOR)
  expect(ways()).toBe('项目卡支付微信支付支付宝支付')
  await page.tap('微信支付')
  await page.wait(500)
  expect([ways(), page.ticked]).toEqual(['微信支付支付宝支付', ['微信支付']])
})

test('refused, it is back with all that was entered; a lost answer has the next try asked', async () => {
  const { page, remark, done } = await start(POOR)
  await page.type('请输入备注内容', '已到店')
  fail(orderChargeOff, { msg: '余额不足' })
  await page.tap('确定')
  expect([page.toast, remark(), done()]).toEqual(['余额不足', '已到店', 0])
  fail(orderChargeOff, 'silent')
  await page.tap('确定')
  expect(remark()).toBe('已到店')
  fail(orderChargeOff, null)
  await page.tap('确定')
  expect(page.has('上次提交没有收到回应')).toBe(true)
  await page.tap('继续')
  expect([sent(orderChargeOff).length, done()]).toEqual([3, 1])
})

test('opened again for the same order it has kept what was typed, but not over a new list or another order', async () => {
  const { page, popup, show, remark } = await start(POOR)
  const type = async () => {
    await page.type('请输入备注内容', '已到店')
    await page.tapAll('抖音', '取消')
  }
  await type()
  await show(POOR)
  expect(remark()).toBe('已到店')
  await page.tap('取消')
  await show(RICH)
  expect([remark(), page.ticked]).toEqual(['', ['项目卡支付', '抖音']])
  await page.tap('抖音')
  await type()
  popup.forget()
  await show(RICH)
  expect(remark()).toBe('')
})

test('nobody else’s balance stands there: not the one before, nor a late one', async () => {
  const { page, show, ways } = await start()
  fail(getWalletNumber, { delay: 500 })
  await show(RICH)
  expect(ways()).toContain('余额支付')
  await page.tap('取消')
  answer(getWalletNumber, id => ({ actualBalance: id === `${RICH}` ? 260.5 : 999.9 }))
  await show(POOR)
  expect(ways()).toMatch(/余额支付$/)
  await page.wait(500)
  expect(ways()).toMatch(/余额支付\(￥999.9\)$/)
  fail(getWalletNumber, { msg: '' })
  await show(RICH)
  expect([page.toast, ways()]).toEqual(['获取余额失败', '项目卡支付微信支付支付宝支付'])
})
