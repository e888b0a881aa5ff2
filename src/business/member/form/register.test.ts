import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { members } from '#demo/member/members'
import { addMember, getSource } from '@/common/net/generalApi'
import { backKey, openPage } from '@/shell'

const quick = 'pages/singStore-member/addMember/addMember'
const shortest = 'pages/member/addMember/addMember'
const customer = 'pages/member/addCustomer/addCustomer'

const mine = { companyCode: '0,12,34', companyId: 34 }

test('a front desk registers a member, who is handed back once', async () => {
  const page = await open(quick)
  await page.type('会员名称', '沈知夏')
  await page.type('联系方式', '13757188206')
  page.find('提交').click()
  await page.tap('提交')
  const added = { nickname: '沈知夏', name: '沈知夏', mobilePhone: '13757188206', birthday: '', gender: '0' }
  expect(bodiesOf(addMember)).toEqual([{ ...added, ...mine, storeId: 34, belongingTechnician: '' }])
  expect([page.toast, page.handedBack]).toMatchObject([
    '添加会员成功！',
    [['handleSelectMember', { nickname: '沈知夏' }]],
  ])
  await page.wait(1500)
  expect(page.route).toBe('pages/opener')
})

test('a member who is edited there keeps her origin and grade, known by their names', async () => {
  const { tagName, ...member } = members.rows[0]!
  const page = await open(quick, { data: { ...member, origin: '美团', gradeName: '金卡会员' } })
  expect([page.has('编辑会员'), page.ticked, page.has('周敏')]).toEqual([true, ['女', '美团'], true])
  await page.tapAll('删除', '提交并继续')
  expect(bodiesOf(addMember)).toMatchObject([
    { id: 501, origin: 'meituan', memberGradeId: 23, belongingTechnician: '', birthday: '1994-06-18' },
  ])
  // the next one is new
  expect([page.toast, page.has('新增会员'), page.ticked]).toEqual(['编辑会员成功', true, ['女']])
})

test('a short form comes back as it was left, also with a technician alone', async () => {
  const page = await open(quick)
  await page.tapAll('归属美容师', '陈思雨', '返回', '保留')
  await openPage(quick)
  await page.settle()
  expect(page.has('陈思雨')).toBe(true)
})

test('without origins a member is registered all the same', async () => {
  fail(getSource, { msg: '系统繁忙' })
  const page = await open(quick)
  await page.type('会员名称', '沈知夏')
  await page.type('联系方式', '13757188206')
  await page.tap('提交')
  expect([page.has('来源渠道'), sent(addMember).length]).toEqual([false, 1])
})

test.each([
  [quick, '提交', {}, '请输入会员名称'],
  [quick, '提交', { 会员名称: '沈知夏' }, '请输入联系方式'],
  [quick, '提交', { 会员名称: '沈知夏', 联系方式: '12757188206' }, '请输入正确格式的手机号'],
  [shortest, '确定', { '邮箱：': 'x' }, '请输入联系方式'],
  [shortest, '确定', { '联系方式：': '1375718820' }, '请输入正确格式的手机号'],
  [shortest, '确定', { '联系方式：': '13757188206', '邮箱：': 'shen@x.cn' }, '请输入正确的邮箱'],
  [shortest, '确定', { '联系方式：': '13757188206', '邮箱：': 'shen@mail.a1.cn' }, '请输入正确的邮箱'],
  [shortest, '确定', { '联系方式：': '13757188206', '邮箱：': 'shen@mail.hz.com.cn' }, '请输入正确的邮箱'],
  [customer, '确定', { 客户姓名: '沈知夏' }, '请输入联系方式'],
  [customer, '确定', { 联系方式: '23757188206' }, '请输入正确格式的手机号'],
])('%s: %s with %j says %s', async (route, button, typed, said) => {
  const page = await open(route)
  for (const [label, text] of Object.entries(typed)) await page.type(label, text)
  await page.tap(button)
  expect([page.toast, sent(addMember)]).toEqual([said, []])
})

test('somebody is called as the opener says, and belongs to the technician who adds her', async () => {
  const page = await open(shortest, { typeName: '顾客', storeId: 35 }, { as: 'technician' })
  const texts = ['新增顾客', '顾客名称：', '顾客生日：', '请选择顾客生日']
  expect(texts.filter(page.has)).toEqual(texts)
  await page.tapAll('男', '清空')
  expect(page.ticked).toEqual(['女'])
  await page.type('请输入顾客的联系方式', '13757188206')
  await page.type('邮箱：', 'Shen_1@mail.com.cn')
  fail(addMember, { msg: '手机号已存在' })
  await page.tap('确定')
  expect([page.toast, page.route]).toEqual(['手机号已存在', shortest])
  fail(addMember, null)
  await page.tapAll('男', '确定')
  expect(bodiesOf(addMember)[1]).toEqual({
    ...mine,
    nickname: '',
    mobilePhone: '13757188206',
    gender: 1,
    birthday: '',
    email: 'Shen_1@mail.com.cn',
    storeId: '35',
    memberGradeId: 3,
    belongingTechnician: 3002,
  })
  expect([page.toast, page.route, page.handedBack]).toEqual(['添加顾客成功！', 'pages/opener', [['renewed']]])
})

test.each([
  ['bookTime', ['upDateMember', 'renewed']],
  ['', ['renewed']],
])('a customer who is added for "%s" goes to %j', async (source, methods) => {
  const page = await open(customer, { source, storeId: 34 })
  await page.type('联系方式', '13757188206')
  await page.tap('确定')
  expect([page.toast, page.route, page.handedBack.map(([name]) => name)]).toEqual([
    '添加会员成功！',
    'pages/opener',
    methods,
  ])
})

test('who has no patience any more finds the new customer there all the same', async () => {
  fail(addMember, { delay: 12_000 })
  const page = await open(customer, { source: 'bookTime', storeId: 34 })
  await page.type('联系方式', '13757188206')
  await page.tap('确定')
  await page.wait(10_000)
  backKey()
  await page.settle()
  expect(page.route).toBe('pages/opener')
  await page.wait(2000)
  expect([page.toast, page.handedBack]).toEqual([
    '添加会员成功！',
    expect.arrayContaining([['upDateMember', expect.objectContaining({ mobilePhone: '13757188206' })]]),
  ])
})

test.each([
  [quick, '会员名称', '提交'],
  [shortest, '会员名称：', '确定'],
])('from a booking’s member picker %s goes back to the booking', async (route, name, button) => {
  const page = await open('pages/techSalesOrder/chooseMember/chooseMember')
  await openPage(route, { source: 'bookTime' })
  await page.settle()
  await page.type(name, '沈知夏')
  await page.type('联系方式', '13757188206')
  await page.tap(button)
  expect([page.route, page.handedBack]).toMatchObject([
    'pages/opener',
    [['selectMember', { nickname: '沈知夏' }], ['renewed']],
  ])
})
