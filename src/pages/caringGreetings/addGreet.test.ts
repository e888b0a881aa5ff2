import { expect, test } from 'vitest'
import { bodiesOf, fail, open, picture, sent } from '#demo/kit/testing'
import { addGreetingRecord, editGreetingRecords } from '@/common/net/generalApi'
import { phone } from '@/shell/phone/doubles'
import { emptyForm, faultsOf, type GreetingForm } from './greetingForm'

const openPage = (name: string, query = {}) => open(`pages/caringGreetings/${name}`, query, { as: 'companyAdmin' })
const grade = { gradeName: '金卡会员', memberGradeId: 23 }
const coupon = { couponId: 901, couponName: '新客立减券', sendCount: 2 }

test('what is missing is asked for one by one', () => {
  let form = emptyForm()
  const steps: [Partial<GreetingForm>, string | undefined][] = [
    [{}, '请填写标题'],
    [{ title: '生日快乐' }, '请上传主图'],
    [{ pictures: ['m.png'] }, '请填写正文'],
    [{ content: '祝你' }, '请选择关怀问候类型'],
    [{ typeId: 1 }, '请选择是接收人'],
    [{ gradeList: [grade] }, '请选择定时发送时间'],
    [{ sendTime: '2020-1-5 9:5:00' }, '定时发送时间不能小于当前时间'],
    [{ isTimingSend: 0 }, '请选择优惠券'],
    [{ couponList: [coupon] }, '请选择项目卡'],
    [{ isGiveCard: '0', isSystemMsg: 0 }, '请选择发送方式'],
    [{ isShortMsg: '1' }, undefined],
  ]
  for (const [more, say] of steps) {
    form = { ...form, ...more }
    expect(faultsOf(form)[0]?.say).toBe(say)
  }
})

test('a greeting goes to whole grades, from a template, once', async () => {
  const page = await openPage('addGreet')
  await page.tapAll('请选择模板(非必选)', '提前祝你生日快乐', '确定')
  await page.tapAll('请选择接收人', '林晓燕', '会员等级', '金卡会员', '确定')
  expect(page.has('金卡会员等级组')).toBe(true)
  await page.tapAll('定时发送', '赠送优惠券', '赠送项目卡', '短信', '保存', '保存')
  expect(bodiesOf(addGreetingRecord)).toEqual([
    expect.objectContaining({ templateId: 9402, typeId: 1, memberList: [], gradeList: [grade], isShortMsg: '1' }),
  ])
  expect(bodiesOf(addGreetingRecord)[0]).not.toHaveProperty('sendTime')
  await page.wait(1500)
  expect(page.route).toBe('pages/opener')
})

test('from a recommendation it goes to that member at once, and tells that it is done', async () => {
  phone.choosePictures.mockResolvedValue([picture('a.png')])
  const member = { customerId: 501, customerNickname: '林晓燕' }
  const page = await openPage('addGreet', { fromRe: 'true', memberList: [member] })
  expect([page.has('接收人'), page.has('定时发送')]).toEqual([false, false])
  await page.type('例如：生日问候', '天冷了')
  await page.type('正文', '记得补水')
  await page.tapAll('主图（0/1）', '护理提醒', '赠送优惠券', '赠送项目卡')
  fail(addGreetingRecord, 'silent')
  await page.tap('保存')
  expect(page.handedBack).toEqual([])
  fail(addGreetingRecord, null)
  await page.tapAll('保存', '继续')
  expect(bodiesOf(addGreetingRecord).at(-1)).toMatchObject({ memberList: [member], isTimingSend: 0 })
  await page.wait(1500)
  expect(page.handedBack).toContainEqual(['updateSmartRecommendRecord', '日常问候一下ta'])
})

test('one that is edited keeps what is stored, and is told apart by its id', async () => {
  const data = { id: 9451, templateId: 9401, title: '圣诞快乐', content: '来喝热红酒', typeId: 2, imageUrl: 'a.png' }
  const memberList = [{ id: 501, nickname: '林晓燕' }]
  const page = await openPage('addGreet', { data: { ...data, memberList, couponList: [coupon], isSystemMsg: 1 } })
  expect([page.has('生日快乐，愿你天天好心情'), page.has('林晓燕'), page.has('新客立减券')]).toEqual([
    true,
    true,
    false,
  ])
  await page.tap('保存')
  expect(sent(addGreetingRecord)).toEqual([])
  expect(bodiesOf(editGreetingRecords)).toEqual([
    expect.objectContaining({ ...data, memberList: [{ customerId: 501, customerNickname: '林晓燕' }], couponList: [] }),
  ])
  await page.wait(0)
  expect([page.toast, page.route]).toEqual(['编辑成功', 'pages/opener'])
})

test('what is chosen and switched off goes along; a refusal leaves the form as it was', async () => {
  const page = await openPage('addGreet')
  await page.tapAll('请选择模板(非必选)', '提前祝你生日快乐', '确定', '请选择接收人', '林晓燕', '确定')
  await page.tapAll('请选择优惠券', '新客立减券', '确定', '定时发送', '赠送优惠券', '赠送项目卡')
  fail(addGreetingRecord, { msg: '系统繁忙' })
  await page.tap('保存')
  expect([page.toast, page.field('标题').value]).toEqual(['系统繁忙', '提前祝你生日快乐'])
  expect(bodiesOf(addGreetingRecord)).toMatchObject([{ isGiveCoupon: '0', couponList: [{ ...coupon, sendCount: 1 }] }])
})
