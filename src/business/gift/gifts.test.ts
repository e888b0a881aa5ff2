import { expect, test } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import { fail, sent } from '#demo/kit/testing'
import {
  getGoodsFindPage,
  getMemberCouponsList,
  getProjectCardOperatorOrStore,
  getServiceGoodsList,
} from '@/common/net/generalApi'
import { getGoodsSpecList } from '@/common/net/orderApi'
import type { GiftEntry } from '@/common/net/records/gift'
import { rewardOf } from './gift'
import selectGoveGoftPack from './selectGoveGoftPack.vue'

/** The popup as a form places it, opened with what the form holds. */
async function hold(held?: GiftEntry[]) {
  const told: GiftEntry[][] = []
  const { page, popup } = await openPopup(selectGoveGoftPack, { onConfirm: gifts => told.push(gifts) })
  async function ask(gifts = held) {
    popup.open(gifts)
    await page.settle()
  }
  await ask()
  return { page, told, ask }
}

const numbers = (gifts?: GiftEntry[]) => gifts?.map(({ key, id, buyNum, count }) => [key, id, buyNum ?? count])

test('gifts of every kind are handed over as an order sends them', async () => {
  const { page, told } = await hold()
  expect(page.has('未选')).toBe(true)
  await page.tapAll('赠送服务项目', '选择服务项目', '深层补水护理', '确认')
  await page.tapAll('赠送项目卡', '选择项目卡', '十次卡', '确认')
  await page.tapAll('赠送商品', '选择商品', '玻尿酸补水精华', '30ml', '玫瑰', '增加', '确定')
  expect(page.has('¥238.00护肤规格：30ml/玫瑰')).toBe(true)
  await page.tapAll('确认', '赠送优惠券', '选择优惠券', '护理八折券', '确认', '赠送积分')
  await page.type('输入积分', '20')
  await page.tap('已选：5 个')
  expect(page.text).toMatch('玻尿酸补水精华-￥238x2')
  await page.tapAll('关闭', '确认')
  expect(told[0]!.map(rewardOf)).toMatchObject([
    { itemType: 'service', originalItemId: 7001, itemCount: 1, itemPrice: 398 },
    { itemType: 'card', originalItemId: 503, itemCount: 1, itemPrice: 1288.8 },
    { itemType: 'goods', originalItemId: 702, itemCount: 2, itemPrice: 238, goodsSpecPriceId: 70203 },
    { itemType: 'coupon', originalItemId: 902, itemCount: 1 },
    { itemType: 'score', itemCount: 20 },
  ])
  const page1 = { pageNum: 1, pageSize: 20 }
  const asked = [getProjectCardOperatorOrStore, getGoodsFindPage, getServiceGoodsList, getMemberCouponsList].map(sent)
  expect(asked).toMatchObject([
    [[{ ...page1, isSale: 1, isDeleted: 0, excludeCardTypeList: ['course'] }]],
    [[{ ...page1, isSale: 1 }]],
    [[{ pageNum: '1', isSale: '1', isFilterNoStoreService: '1' }]],
    [[{ pageNum: '1', status: '2' }]],
  ])
})

/** Items of different kinds may have the same id. */
const saved: GiftEntry[] = [
  { key: 'service', id: '7001', goodsName: '深层补水护理', buyNum: 1, price: 398, giveId: 91 },
  { key: 'card', id: 7001, name: '十次卡', buyNum: 2, salePrice: 100, giveId: 92 },
  { key: 'score', id: 'score', isInput: true, placeholder: '积分', count: 50, giveId: 93 },
]

test('gifts of a saved order keep their records through other numbers', async () => {
  const { page, told: answers } = await hold(saved)
  expect([page.has('赠送服务项目（1）'), page.has('赠送商品（0）')]).toEqual([true, true])
  await page.tapAll('已选1项', '增加', '肌底焕活精华导入护理（加强）', '确认')
  await page.type('赠送积分', '')
  await page.type('赠送积分', '80')
  await page.tap('确认')
  expect(answers[0]!.map(({ giveId, buyNum, count }) => [giveId, buyNum ?? count])).toEqual([
    [91, 2],
    [92, 2],
    [undefined, 1],
    [93, 80],
  ])
  expect(saved[0]!.buyNum).toBe(1)
})

test('a kind that is ticked again brings back what it held', async () => {
  const { page, told: answers, ask } = await hold(saved)
  await page.tapAll('赠送项目卡（1）', '赠送积分', '确认')
  expect(numbers(answers[0])).toEqual([['service', '7001', 1]])
  await ask()
  await page.tapAll('赠送项目卡（1）', '赠送积分', '赠送积分', '赠送项目卡（1）', '确认')
  expect(numbers(answers[1])).toEqual([
    ['card', 7001, 2],
    ['score', 'score', 50],
    ['service', '7001', 1],
  ])
})

test('only its x takes a gift out; an emptied number is none', async () => {
  const { page, told: answers, ask } = await hold(saved)
  await page.tapAll('已选1项', '深层补水护理', '确认', '确认')
  expect(answers[0]).toHaveLength(3)
  await ask(answers[0])
  await page.tapAll('删除', '删除')
  await page.type('赠送积分', '')
  await page.tap('确认')
  expect(answers[1]).toEqual([])
})

test('what was ticked under one search word stays ticked under the next', async () => {
  const { page, told: answers } = await hold()
  await page.tapAll('赠送服务项目', '选择服务项目')
  for (const [word, item] of Object.entries({ 深层: '深层补水护理', 眼周: '眼周护理' })) {
    await page.type('输入服务项目名称搜索', word)
    await page.tapAll('搜索', item)
  }
  await page.tapAll('已选：2个', '关闭', '确认', '确认')
  expect(numbers(answers[0])).toEqual([
    ['service', 7001, 1],
    ['service', 7003, 1],
  ])
})

test('a tick that is taken back and set again leaves number and spec as they were', async () => {
  const { page, told: answers } = await hold()
  await page.tapAll('赠送商品', '选择商品', '玻尿酸补水精华', '30ml', '玫瑰', '增加', '确定', '确认')
  await page.tapAll('已选1项', '玻尿酸补水精华', '玻尿酸补水精华', '确认', '确认')
  expect(answers[0]).toMatchObject([{ id: 702, buyNum: 2, spec: { name: ['30ml', '玫瑰'] }, categoryName: '护肤' }])
})

test('a late list of another kind changes nothing that is chosen', async () => {
  const { page, told: answers } = await hold(saved)
  fail(getServiceGoodsList, { delay: 3000 })
  await page.tapAll('已选1项', '关闭', ['已选1项', 1])
  await page.wait(3000)
  await page.tapAll('确认', '确认')
  expect(answers[0]).toEqual(saved)
})

test('specs that come after the picker was closed open nothing', async () => {
  fail(getGoodsSpecList, { delay: 3000 })
  const { page } = await hold()
  await page.tapAll('赠送商品', '选择商品', '玻尿酸补水精华', '关闭')
  await page.wait(3000)
  expect([page.has('选择规格'), page.has('选择赠送礼品')]).toEqual([false, true])
})

test('closed without 确认 the form keeps its gifts', async () => {
  const { page, told: answers, ask } = await hold(saved)
  await page.tapAll('删除', '关闭')
  expect(answers).toEqual([])
  await ask()
  expect(page.has('已选：3 个')).toBe(true)
})
