import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { paged } from '#demo/kit/server'
import { answer, bodiesOf, fail, open, picture, sent } from '#demo/kit/testing'
import { DRAFT } from '@/business/greeting/form'
import { addGreetingRecord, getGradeMember, getUserCareClassify, greetingRecord } from '@/common/net/generalApi'
import { goBack, read } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const FOLDER = 'pages/beautician-workbench/regards-concerns'
const openPage = (name: string, query = {}) => open(`${FOLDER}/${name}`, query, { as: 'technician' })

test('a greeting starts from a template and goes out with a gift, once', async () => {
  const page = await openPage('create')
  await page.type('输入链接地址', 'https://own')
  await page.tapAll('选择模版', '节日问候', '节日问候 2', '确定')
  await page.tap('保存')
  expect([page.toast, sent(addGreetingRecord)]).toEqual(['请选择接收人', []])
  await page.tapAll('选择接收的客户', '林晓燕', '何丽华', '确定', ['删除', 1])
  await page.tapAll('赠送优惠券', '选择赠送优惠券', '新客立减券', '增加', '确定', '赠送项目卡', '定时发送')
  await page.tapAll('选择发送时间', '确定', '赠送项目卡', '短信', '保存', '保存')
  expect(bodiesOf(addGreetingRecord)).toEqual([
    expect.objectContaining({
      templateId: 9404,
      title: '节日问候 2',
      typeId: 2,
      link: 'https://own',
      memberList: [expect.objectContaining({ customerId: 502 })],
      couponList: [{ couponId: 901, couponName: '新客立减券', sendCount: 2 }],
      isGiveCard: '0',
      sendTime: '2026-12-22 14:26:00',
      isShortMsg: 1,
    }),
  ])
  expect(page.toast).toBe('创建成功')
  await page.wait(1100)
  await page.tap('保存')
  expect(sent(addGreetingRecord)).toHaveLength(1)
  await page.wait(100)
  expect([page.route, page.has('节日问候 2')]).toEqual([`${FOLDER}/index`, true])
})

test('a refused greeting stays as it was written, and what is missing comes into view', async () => {
  phone.choosePictures.mockResolvedValue([picture('a.png')])
  const page = await openPage('create')
  await page.tapAll('上传图片', '生日关怀')
  await page.type('标题', '你好')
  await page.type('正文', '天冷了')
  await page.tapAll('选择接收的客户', '会员等级', '金卡会员', '确定', '定时发送', ['收起', 1], '保存')
  expect([page.toast, page.find('选择发送时间').closest<HTMLElement>('.body')!.style.display]).toEqual([
    '请选择发送时间',
    '',
  ])
  await page.tap('定时发送')
  fail(addGreetingRecord, { msg: '系统繁忙' })
  await page.tap('保存')
  expect([page.toast, page.field('标题').value, page.route]).toEqual(['系统繁忙', '你好', `${FOLDER}/create`])
})

test('where nobody knows whether a greeting went out, no second one does unasked', async () => {
  const asked = '可能已经成功'
  let page = await openPage('create')
  await page.tapAll('选择模版', '提前祝你生日快乐', '确定', '选择接收的客户', '林晓燕', '确定')
  for (const how of ['silent', { status: 504 }] as const) {
    fail(addGreetingRecord, how)
    await page.tap('保存')
    if (page.has(asked)) await page.tap('继续')
    expect(page.toast).toBe('网络开小差啦，请稍后再试')
  }
  fail(addGreetingRecord, null)
  await page.tapAll('保存', '取消')
  expect(sent(addGreetingRecord)).toHaveLength(2)
  goBack()
  await page.settle()
  await page.tap('保留')
  page = await openPage('create')
  await page.tap('保存')
  expect(page.has(asked)).toBe(true)
  await page.tap('继续')
  expect([page.toast, sent(addGreetingRecord)]).toMatchObject(['创建成功', { length: 3 }])
})

test('a greeting over which the sign-in has expired has not gone out', async () => {
  const page = await openPage('create')
  await page.tapAll('选择模版', '提前祝你生日快乐', '确定', '选择接收的客户', '林晓燕', '确定')
  fail(addGreetingRecord, { status: 401 })
  await page.tap('保存')
  fail(addGreetingRecord, null)
  await (await openPage('create')).tap('保存')
  expect([page.toast, sent(addGreetingRecord)]).toMatchObject(['创建成功', { length: 2 }])
})

test('whichever way it is left, the list takes its place; what is kept is there again', async () => {
  let page = await openPage('create')
  goBack()
  await page.settle()
  expect(page.route).toBe(`${FOLDER}/index`)
  await page.tap('自定义问候')
  await page.type('标题', '没写完')
  goBack()
  await page.settle()
  expect(page.has('您填写的内容还未保存，是否保留此次填写的内容？')).toBe(true)
  await page.tap('保留')
  expect(page.route).toBe(`${FOLDER}/index`)
  page = await openPage('create')
  expect([page.field('标题').value, read(DRAFT)]).toEqual(['没写完', ''])
  await page.tap('清空')
  goBack()
  await page.settle()
  expect(page.route).toBe(`${FOLDER}/index`)
})

test('the list is narrowed to what was sent or was not', async () => {
  const page = await openPage('index')
  await page.tap('未发送')
  expect([page.has('圣诞快乐，来喝杯热红酒'), page.has('提前祝你生日快乐')]).toEqual([true, false])
  await page.tap('圣诞快乐，来喝杯热红酒')
  expect([page.route, page.query]).toEqual([`${FOLDER}/details`, { id: '9451' }])
  expect(bodiesOf(greetingRecord)).toEqual([
    { current: '1', size: '10' },
    { current: '1', size: '10', sendStatus: '0' },
  ])
})

test.each([
  [
    9451,
    ['未发送', '节日问候', '林晓燕（13857126604）未读', '新客立减券-各发2张', '定时放送', '系统消息、短信'],
    '已读',
  ],
  [9452, ['已发送', '生日关怀', '林晓燕（13857126604）已读', '使用模版：', '深层补水护理十次卡-各发1张'], '定时放送'],
])('greeting %i tells who gets what', async (id, texts, missing) => {
  const page = await openPage('details', { id })
  for (const text of texts) expect(page.text).toContain(text)
  expect(page.text).not.toContain(missing)
})

test('without its categories a greeting can still be read', async () => {
  fail(getUserCareClassify, { msg: '系统繁忙' })
  const page = await openPage('details', { id: 9452 })
  expect([page.has('生日快乐，愿你天天好心情'), page.toast]).toEqual([true, ''])
})

test('of a large group those are drawn whom the user has come to; all of them get the greeting', async () => {
  const members = Array.from({ length: 100 }, (_, at) => ({ id: at, nickname: `第${at + 1}位` }))
  answer(getGradeMember, query => paged(members, query))
  const page = await openPage('create')
  await page.tapAll('选择模版', '提前祝你生日快乐', '确定', '选择接收的客户', '会员等级', '金卡会员', '确定')
  expect([page.has('第1位'), page.has('第100位')]).toEqual([true, false])
  for (let nth = 0; nth < 2; nth++) await page.scrollDown()
  expect(page.has('第100位')).toBe(true)
  await page.tap('保存')
  expect(bodiesOf(addGreetingRecord)).toMatchObject([{ gradeList: [{ childrenList: { length: 100 } }] }])
})
