import { expect, test } from 'vitest'
import type { RecipientGroup } from '@/common/net/records/greeting'
import { cleared, emptyGreeting, faultsOf, type GreetingForm, greetingCmd, isBegun, withTemplate } from './form'

const member = { id: 501, nickname: '林晓燕', avatar: 'a.png', mobilePhone: '138', gradeName: '金卡会员' }
const group: RecipientGroup = { id: 23, name: '金卡会员', statisticsType: 'sleep', childrenList: [member] }
const coupon = { id: 901, name: '新客立减券', sendCount: 3 }
const card = { id: 501, name: '十次卡', sendCount: 1, url: 'c.png', cardType: '次卡' }

const written = (more: Partial<GreetingForm> = {}): GreetingForm => ({
  ...emptyGreeting(),
  mainUrl: ['m.png'],
  typeCareValue: 1,
  title: '生日快乐',
  content: '祝你生日快乐',
  recipient: [member],
  ...more,
})

test('what is missing is asked for one by one', () => {
  let form = emptyGreeting()
  const steps: [Partial<GreetingForm>, string | undefined][] = [
    [{ isGiveCoupon: '1', isGiveCard: 1, isTimingSend: '1' }, '请选择主图'],
    [{ mainUrl: ['m.png'] }, '请选择关怀类型'],
    [{ typeCareValue: 1 }, '请选择标题'],
    [{ title: '生日快乐' }, '请选择正文'],
    [{ content: '祝你' }, '请选择接收人'],
    [{ recipient: [member] }, '请选择赠送优惠券'],
    [{ couponList: [coupon] }, '请选择赠送项目卡'],
    [{ cardList: [card] }, '请选择发送时间'],
    [{ sendTime: '2026-12-25 09:00:00' }, undefined],
  ]
  for (const [more, fault] of steps) {
    form = { ...form, ...more }
    expect(faultsOf(form)[0]?.say).toBe(fault)
  }
})

test.each<[Partial<GreetingForm>, boolean]>([
  [{}, false],
  [{ isGiveCoupon: '1' }, false],
  [{ isGiveCard: '1', couponList: [coupon] }, false],
  [{ isGiveCoupon: '1', couponList: [coupon] }, true],
  [{ isTimingSend: '1' }, true],
  [{ isTimingSend: '0' }, false],
  [{ isSystemMsg: 0 }, true],
  [{ isShortMsg: 1 }, true],
  [{ link: 'https://' }, true],
  [{ templateData: { id: 1 } }, false],
])('with %j there is something to lose: %s', (more, begun) => {
  expect(isBegun({ ...emptyGreeting(), ...more })).toBe(begun)
})

test('a greeting goes to members, or to what they were chosen by', () => {
  const { memberList, ...lists } = greetingCmd(written())
  const { id, nickname, ...kept } = member
  expect(memberList).toEqual([{ ...kept, customerId: id, customerNickname: nickname }])
  expect([lists.dimensionList, lists.gradeList, lists.groupList]).toEqual([[], [], []])
  expect(greetingCmd(written({ recipient: [group], recipientIndex: 2 }))).toMatchObject({
    memberList: [],
    dimensionList: [],
    gradeList: [group],
    groupList: [],
  })
})

test('what is switched off again stays out', () => {
  const chosen = { couponList: [coupon], cardList: [card], sendTime: '2026-12-25 09:00:00' }
  const off = { isGiveCoupon: '0', isGiveCard: '0', isTimingSend: '0' }
  expect(greetingCmd(written({ ...chosen, ...off }))).toMatchObject({
    ...off,
    couponList: [],
    cardList: [],
    sendTime: '',
  })
  expect(greetingCmd(written({ ...chosen, isGiveCoupon: '1', isGiveCard: '1', isTimingSend: '1' }))).toMatchObject({
    couponList: [{ couponId: 901, couponName: '新客立减券', sendCount: 3 }],
    cardList: [{ cardId: 501, cardName: '十次卡', sendCount: 1, cardImageUrl: 'c.png', cardType: '次卡' }],
    sendTime: chosen.sendTime,
  })
  expect(greetingCmd(written())).not.toHaveProperty('templateId')
})

test('a template takes the place of what was written, but not of the link; emptied, the form keeps it', () => {
  const template = { id: 7, title: '冬日问候', content: '天冷了', url: 't.png', linkUrl: 'https://x', typeId: 2 }
  const form = withTemplate(written({ link: 'https://own' }), template)
  expect(greetingCmd(form)).toMatchObject({
    templateId: 7,
    title: '冬日问候',
    imageUrl: 't.png',
    typeId: 2,
    link: 'https://own',
  })
  expect(cleared(form)).toEqual({ ...emptyGreeting(), recipient: [member], templateData: template })
})
