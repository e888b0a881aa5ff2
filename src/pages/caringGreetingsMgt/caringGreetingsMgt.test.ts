import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, picture } from '#demo/kit/testing'
import { addGreetingRecord, getUserCareClassify, greetingRecord, greetingRecordDetail } from '@/common/net/generalApi'
import { goBack } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const FOLDER = 'pages/caringGreetingsMgt'
const LIST = 'pages/beautician-workbench/regards-concerns/index'

test('the list tells who has read what was sent, and nothing of the kind before', async () => {
  const page = await open(`${FOLDER}/index`)
  const row = () => page.find('人参与').closest('button')!
  expect(row().textContent).toMatch(
    /生日关怀生日快乐，愿你天天好心情 *\.\.\. *6人参与 *2人已读.*2026-12-18 10:12:30 *周敏/,
  )
  expect(row().querySelectorAll('.who')).toHaveLength(4)
  await page.tap('未发送')
  expect(row().textContent).toMatch(/^节日问候圣诞快乐，来喝杯热红酒 *0人参与(?!.*(人已读|2026)).* 周敏$/)
  expect(bodiesOf(greetingRecord)).toMatchObject([{ sendStatus: '1' }, { sendStatus: '0' }])
  await page.tap('圣诞快乐，来喝杯热红酒')
  expect([page.route, page.query]).toEqual([`${FOLDER}/details`, { id: '9451' }])
})

test('without its categories the list names none', async () => {
  fail(getUserCareClassify, { msg: '系统繁忙' })
  const page = await open(`${FOLDER}/index`)
  expect([page.has('--'), page.has('2人已读'), page.toast]).toEqual([true, true, ''])
})

test.each([
  [
    9452,
    ['接收人（6）', '林晓燕已读', '赵倩未读', '深层补水护理十次卡x1', '发送方式系统消息', '定时发送无', '发送成功'],
  ],
  [
    9451,
    ['接收人（2）', '林晓燕赵倩', '有效期：30天x2', '发送方式系统消息、短信', '定时发送2026-12-25 09:00:00', '未发送'],
  ],
  // whom groups stand for is known once it is sent
  [9472, ['接收人（0）', '定时发送2026-12-31 10:00:00', '未发送']],
])('greeting %i tells who gets what, and when', async (id, texts) => {
  const page = await open(`${FOLDER}/details`, { id })
  for (const text of texts) expect(page.text).toContain(text)
})

test('a greeting goes out to a grade with both gifts, and ends on the technicians’ list', async () => {
  const page = await open(`${FOLDER}/create`)
  await page.type('输入链接地址', 'https://own')
  await page.tapAll(
    '选择问候模版',
    '节日问候',
    '节日问候 2',
    '确定',
    '选择接收人',
    '会员等级',
    '金卡会员',
    '银卡会员',
    '确定',
    ['删除', 1],
  )
  await page.tapAll('赠送优惠券', '选择赠送优惠券', '新客立减券', '增加', '确定')
  await page.tapAll('赠送项目卡', ['收起', 2], '保存')
  expect([page.toast, page.find('选择赠送项目卡').closest<HTMLElement>('.body')!.style.display]).toEqual([
    '请选择赠送项目卡',
    '',
  ])
  await page.tapAll(
    '选择赠送项目卡',
    '肩颈畅享时卡',
    '确定',
    '系统消息',
    '定时发送',
    '选择发送时间',
    '确定',
    '定时发送',
    '保存',
  )
  expect(bodiesOf(addGreetingRecord)).toEqual([
    expect.objectContaining({
      templateId: 9404,
      title: '节日问候 2',
      link: 'https://own',
      memberList: [],
      gradeList: [expect.objectContaining({ name: '银卡会员' })],
      couponList: [{ couponId: 901, couponName: '新客立减券', sendCount: 2 }],
      cardList: [expect.objectContaining({ cardName: '肩颈畅享时卡', sendCount: 1 })],
      isTimingSend: 0,
      sendTime: '',
      isSystemMsg: 0,
      isShortMsg: 0,
    }),
  ])
  await page.wait(1200)
  expect(page.route).toBe(LIST)
})

test('what was left unsaved in the technicians’ form goes on here, its gifts still switched on', async () => {
  phone.choosePictures.mockResolvedValue([picture('a.png')])
  let page = await open('pages/beautician-workbench/regards-concerns/create')
  await page.type('标题', '没写完')
  await page.tapAll('赠送优惠券', '选择赠送优惠券', '新客立减券', '确定')
  goBack()
  await page.settle()
  await page.tap('保留')
  page = await open(`${FOLDER}/create`)
  expect([page.field('标题').value, page.has('新客立减券')]).toEqual(['没写完', true])
  await page.tap('赠送优惠券')
  await page.tapAll('上传图片', '生日关怀')
  await page.type('正文', '天冷了')
  await page.tapAll('选择接收人', '林晓燕', '确定', '保存')
  expect(bodiesOf(addGreetingRecord)).toMatchObject([{ title: '没写完', isGiveCoupon: 0, couponList: [] }])
})

test('a coupon that is valid in a period says from when to when', async () => {
  const coupon = {
    couponId: 904,
    couponName: '立减券',
    sendCount: 1,
    validateType: '2',
    startDate: '2026-12-01',
    expireDate: '2027-01-31',
  }
  answer(greetingRecordDetail, () => ({ id: 1, couponList: [coupon] }))
  const page = await open(`${FOLDER}/details`, { id: 1 })
  expect(page.text).toContain('有效期：2026-12-01 ~ 2027-01-31')
})
