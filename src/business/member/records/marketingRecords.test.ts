import { expect, test } from 'vitest'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import {
  getAllCoupon,
  getAllGoods,
  getAllService,
  getAllTreatmentCard,
  getConsumeMarketingRecord,
  getConsumeMarketingRecordDetail,
} from '@/common/net/memberRecordApi'

const route = 'pages/singStore-member/memberMarketingRecord/memberMarketingRecord'
const detail = 'pages/member/memberMarketingRecord/memberMarketingRecordDetail/memberMarketingRecordDetail'

const record = {
  id: 7,
  marketingMode: 'auto',
  marketingStartTime: '2026-12-01 08:00:00',
  marketingEndTime: '2026-12-31 20:00:00',
  isParticipated: 1,
  participatedTime: '2026-12-05 12:00',
  browserCount: 0,
  cost: 0,
  saleItemList: [
    { itemType: 'card', itemName: '十次卡', itemCount: 1 },
    { itemType: 'score', itemName: '积分', itemCount: 5 },
    { itemType: 'service', itemName: '眼周护理', itemCount: 3 },
  ],
}

test.each([
  [{}, '-自动推荐营销时间：2026-12-01-2026-12-31是否参与/参与时间：是，2026-12-0512:00浏览：0次消费金额：￥0'],
  [
    {
      marketingMode: 'x',
      marketingStartTime: null,
      isParticipated: '0',
      participatedTime: null,
      browserCount: null,
      cost: null,
    },
    '-营销时间：---是否参与/参与时间：否浏览：-消费金额：-',
  ],
])('a record with %j reads %s', async (more, text) => {
  answer(getConsumeMarketingRecord, () => ({ records: [{ ...record, ...more }], total: 1 }))
  const page = await open(route, { memberId: 501 })
  expect(page.text.replaceAll(' ', '')).toContain(text)
})

test('the buttons show what was offered and given, the rest of the card its detail', async () => {
  answer(getConsumeMarketingRecord, () => ({ records: [{ ...record, title: '冬日' }], total: 1 }))
  answer(getConsumeMarketingRecordDetail, () => record)
  const page = await open(route, { memberId: 501 })
  await page.tap('营销内容')
  expect([page.route, page.text]).toEqual([route, '营销内容服务项目眼周护理x3项目卡十次卡x1'])
  await page.tapAll('关闭', '赠送内容')
  expect(page.text).toBe('赠送内容暂无数据～')
  await page.tapAll('关闭', '冬日')
  expect([page.route, page.query]).toEqual([detail, { id: '7' }])
  expect(page.text).toContain('服务项目眼周护理 *3次x3项目卡十次卡x1')
  await page.tap('赠送内容')
  expect(page.has('眼周护理')).toBe(false)
})

test('goods take the place of a service item; 清空 takes back what was chosen', async () => {
  answer(getAllService, () => [{ id: 1, goodsName: '眼周护理' }])
  answer(getAllTreatmentCard, () => [{ id: 2, name: '十次卡' }])
  answer(getAllCoupon, () => null)
  answer(getAllGoods, () => [
    { id: 4, name: '精华' },
    { id: 5, name: '面霜' },
  ])
  const page = await open(route, { memberId: 501 })
  const asked = () => bodiesOf(getConsumeMarketingRecord).at(-1)

  await page.tapAll('筛选', '选择服务项目', '眼周护理', '关闭', '选择项目卡', '十次卡', '确定', '确定')
  expect(asked()).toMatchObject({ goodsId: '1', cardId: '2', marketingStartTime: '', current: '1', size: '10' })
  expect(asked()).not.toHaveProperty('couponId')

  await page.tapAll('筛选', '选择商品', '精华', '面霜', '关闭')
  expect([page.has('精华'), page.has('面霜'), page.has('眼周护理')]).toEqual([false, true, true])
  await page.tap('确定')
  expect(asked()).toMatchObject({ goodsId: '5' })

  await page.tapAll('筛选', '清空')
  expect(asked()).not.toHaveProperty('goodsId')
  await page.tap('筛选')
  expect(page.has('选择服务项目')).toBe(true)
})
