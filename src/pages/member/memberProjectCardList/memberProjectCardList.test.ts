import { expect, test } from 'vitest'
import { answer, fail, open, sent } from '#demo/kit/testing'
import { getCardUseRecord, getMemberProjectCardDetail, getMemberProjectCardList } from '@/common/net/generalApi'

const detail = 'pages/member/memberProjectCardList/memberProjectCardDetail/memberProjectCardDetail'

test('a member’s activated cards open by their numbers', async () => {
  const page = await open('pages/member/memberProjectCardList/memberProjectCardList', { memberId: 501 })
  expect(sent(getMemberProjectCardList)[0]).toEqual([{ memberId: '501', pageNum: '1', status: '1' }])
  expect(page.has('卡来源：订单购买')).toBe(true)
  await page.tap('卡号：XK20260105904')
  expect([page.route, page.query]).toEqual([detail, { id: 'XK20260105904' }])
  expect(page.text).toContain('使用记录')
})

test('a refused history is told, and the card stands there without it', async () => {
  fail(getCardUseRecord, { msg: '系统繁忙' })
  const page = await open(detail, { id: 'XK20260105904' })
  expect([page.toast, page.has('补水护理套卡'), page.has('使用记录')]).toEqual(['系统繁忙', true, false])
})

test('a card counts its uses, and a missing term reads as none', async () => {
  const card = { cardNo: 'XK1', name: '十次卡', type: 'degree' as const, availableTimes: 10, salePrice: 98 }
  answer(getMemberProjectCardDetail, () => ({ ...card, remainingBalance: 50, periodOfValidity: 0 }))
  const page = await open(detail, { id: 'XK1' })
  expect(['总次数：10次', '有效天数：暂无', '剩余'].filter(page.has)).toEqual(['总次数：10次', '有效天数：暂无'])
})
