import { expect, test } from 'vitest'
import { answer, fail, open, sent } from '#demo/kit/testing'
import { getCardUseRecord, getMemberProjectCardDetail, getMemberProjectCardList } from '@/common/net/generalApi'
import type { MemberCardDetail } from '@/common/net/records/memberDetail'
import { kindOf, servicesOf, sourceOf } from './cards'

const detail = 'pages/member/memberProjectCardList/memberProjectCardDetail/memberProjectCardDetail'

const serviceGoods = [
  { goodsId: 1, goodName: '补水', itemCount: 5, sendCount: 2 },
  { goodsId: 2, goodName: '眼周', itemCount: 3, sendCount: 0 },
]

test.each<[type: string, kind: string, services: string[]]>([
  ['common', '套 卡', ['补水 * 5次 - 赠送次数 * 2次', '眼周 * 3次']],
  ['time', '时 卡', ['补水', '眼周']],
  ['course', '暂 无', ['补水', '眼周']],
])('a card of type %s is a "%s" for %j', (type, kind, services) => {
  const card = { cardNo: 'XK1', name: '', type, serviceGoods } as MemberCardDetail
  expect([kindOf(card), servicesOf(card)]).toEqual([kind, services])
})

test.each([
  ['convert', '卡来源：转卡订单'],
  ['share', '卡来源：分享赠送'],
  ['gift', '卡来源：'],
])('a card from %s reads "%s"', (source, text) => {
  expect(sourceOf({ cardNo: 'XK1', name: '', source } as MemberCardDetail)).toBe(text)
})

test('a member’s activated cards open by their numbers', async () => {
  const page = await open('pages/member/memberProjectCardList/memberProjectCardList', { memberId: 501 })
  expect(sent(getMemberProjectCardList)[0]).toEqual([{ memberId: '501', pageNum: '1', status: '1' }])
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
