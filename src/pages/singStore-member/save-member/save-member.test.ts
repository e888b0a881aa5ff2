import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { members } from '#demo/member/members'
import { bodyFields } from '@/business/member/form/answers'
import { changed } from '@/common/changes'
import { getUserInfo } from '@/common/handler/userDataHandler'
import {
  getBodyStatusDicList,
  getCustomerArchivalInformationCondition,
  getCustomerBody,
  getMemberArchivalInformation,
  getMemberDetails,
  getUserOperatorList,
  memberSave,
} from '@/common/net/generalApi'
import { backKey, goBack, openPage, read, write } from '@/shell'

const route = 'pages/singStore-member/save-member/save-member'

async function introduce(page: Screen, name = '沈知夏', phone = '13757188206') {
  await page.type('会员名称', name)
  await page.type('联系方式', phone)
}

test('a name and a phone number are enough, and two taps register one member', async () => {
  const page = await open(route)
  await introduce(page)
  page.find('提交').click()
  await page.tap('提交')
  expect(page.toast).toBe('新增会员成功!')
  await page.wait(1400)
  await page.tap('提交')
  expect(page.route).toBe(route)
  await page.wait(100)
  expect([page.route, sent(memberSave).length]).toEqual(['pages/opener', 1])

  const { detailDto, customerArchivalInformation, customerBody } = bodiesOf(memberSave)[0]!
  expect(detailDto).toEqual({
    id: '',
    name: '沈知夏',
    nickname: '沈知夏',
    mobilePhone: '13757188206',
    gender: '0',
    origin: '',
    birthday: '',
  })
  expect(customerArchivalInformation).toEqual({
    consumerPsychology: [],
    property: [],
    commonTools: [],
    servicePreference: [],
    priceSensitivity: '',
    cognitiveLevel: '',
    customerCompactness: '',
    industryType: '',
    subordinateCompanies: '',
  })
  expect(Object.values(customerBody)).toEqual(Array(36).fill(''))
})

test('what is chosen goes out in the order in which it was offered', async () => {
  const page = await open(route)
  await introduce(page)
  await page.tapAll('男', '男', '美团', '归属美容师', '陈思雨', '档案信息')
  await page.tapAll('从众', '求美', '面部护理', '金融', '经理', '医疗')
  // another industry: the manager is none any more
  expect([page.has('经理'), page.ticked]).toEqual([false, ['求美', '从众', '面部护理', '医疗']])
  await page.tapAll('护士', '身体状况', '6-8小时', '8小时以上', '背部酸痛', '胸闷')
  await page.tapAll('饮食喜好', '火锅', '蔬菜', '确定')
  await page.type('体重', '52.5')
  await page.type('过敏补充', '酒精')
  await page.tap('提交')

  const asked = bodyFields.map(({ typeCode = '' }) => ({ typeCode }))
  const { data: dictionaries } = await getBodyStatusDicList(asked)
  const ids = Object.fromEntries(dictionaries!.map(({ dictName, id }) => [dictName, id]))
  const { data: lists } = await getCustomerArchivalInformationCondition()
  const [, beauty, , , others] = lists!.consumer_psychology!.map(({ id }) => id)
  expect(bodiesOf(memberSave)[0]).toMatchObject({
    detailDto: { gender: '1', origin: 'meituan', belongingTechnician: 3102 },
    customerArchivalInformation: {
      consumerPsychology: [
        { itemType: 'consumer_psychology', linkId: beauty },
        { itemType: 'consumer_psychology', linkId: others },
      ],
      servicePreference: [{ itemType: 'service_preference' }],
      industryType: expect.stringMatching(/^\d+$/),
      position: expect.stringMatching(/^\d+1$/),
    },
    customerBody: {
      sleepTime: `${ids['8小时以上']}`,
      thoraxAndBack: `${ids.胸闷},${ids.背部酸痛}`,
      eatingHabits: `${ids.蔬菜},${ids.火锅}`,
      weight: '52.5',
      otherAllergyHistory: '酒精',
    },
  })
})

test.each([
  [{}, '请输入会员名称!'],
  [{ 会员名称: ' ', 联系方式: '13757188206' }, '请输入会员名称!'],
  [{ 会员名称: '沈知夏' }, '请输入联系方式!'],
  [{ 会员名称: '沈知夏', 联系方式: '12757188206' }, '请输入正确的手机号格式!'],
  [{ 会员名称: '沈知夏', 联系方式: '137571882066' }, '请输入正确的手机号格式!'],
])('with %j it says %s', async (typed, said) => {
  const page = await open(route)
  for (const [label, text] of Object.entries(typed)) await page.type(label, text)
  await page.tap('提交')
  expect([page.toast, sent(memberSave)]).toEqual([said, []])
})

test.each([
  ['165', true],
  ['52.5', true],
  ['12345678.25', true],
  ['52.555', false],
  ['123456789', false],
  ['-5', false],
  ['.5', false],
  ['5.', false],
  ['五十', false],
])('a weight of %s counts: %s', async (weight, counts) => {
  const page = await open(route)
  await introduce(page)
  await page.tap('身体状况')
  await page.type('体重', weight)
  expect(page.toast).toBe(counts ? '' : '请输入数值并最多两位小数!')
  await page.tapAll('体格类', '档案信息', '提交')
  expect(sent(memberSave)).toHaveLength(counts ? 1 : 0)
  if (counts) return
  // unfolded and marked, until it is another
  const isMarked = () => page.field('体重').closest('.wrong') !== null
  expect([page.has('体格类收起'), isMarked()]).toEqual([true, true])
  await page.type('体重', '60')
  expect(isMarked()).toBe(false)
})

test('a birthday is today at the latest', async () => {
  const page = await open(route)
  await page.tapAll('会员生日：', '2026年', '12月', '23日', '确定')
  expect([page.toast, page.has('出生日期')]).toEqual(['出生日期不能大于今天', true])
  await page.tapAll('会员生日：', '2026年', '12月', '22日', '确定')
  expect(page.has('2026-12-22')).toBe(true)
})

test('an untouched edit sends back all that was stored', async () => {
  const before = [await getMemberArchivalInformation({ userId: 501 }), await getCustomerBody(501)]
  const page = await open(route, { id: 501 })
  expect([page.has('提交并继续'), page.field('会员名称').value]).toEqual([false, '林晓燕'])
  await page.tap('提交')
  expect([page.toast, bodiesOf(memberSave)[0]?.detailDto]).toMatchObject([
    '编辑会员成功!',
    { id: '501', name: '林晓燕', origin: 'friend', belongingTechnician: 3002 },
  ])
  const after = [await getMemberArchivalInformation({ userId: 501 }), await getCustomerBody(501)]
  const texts = (replies: unknown[]) =>
    JSON.parse(JSON.stringify(replies), (_, one) => (typeof one === 'number' ? `${one}` : one))
  expect(texts(after)).toEqual(texts(before))
  await page.wait(1500)
  expect(page.route).toBe('pages/opener')
})

test.each([getMemberDetails, getMemberArchivalInformation, getCustomerBody, getBodyStatusDicList])(
  'nothing of an edited member can be saved before all of it has come (%#)',
  async part => {
    fail(part, { msg: '系统繁忙' })
    const page = await open(route, { id: 501 })
    expect([page.has('提交'), page.has('重新加载')]).toEqual([false, true])
    fail(part, null)
    await page.tap('重新加载')
    expect([page.has('提交'), page.field('会员名称').value]).toEqual([true, '林晓燕'])
  },
)

test('what a new member is chosen from stands there, whatever else failed', async () => {
  fail(getBodyStatusDicList, { msg: '系统繁忙' })
  const page = await open(route)
  await introduce(page)
  await page.tapAll('美团', '档案信息', '求美', '身体状况')
  expect(page.has('重新加载')).toBe(true)
  await page.tap('提交')
  const { detailDto, customerArchivalInformation, customerBody } = bodiesOf(memberSave)[0]!
  expect([detailDto.origin, customerArchivalInformation.consumerPsychology]).toMatchObject(['meituan', [{}]])
  expect(customerBody).not.toHaveProperty('sleepTime')
})

test('where a list of the archive is missing, what was stored stays', async () => {
  fail(getCustomerArchivalInformationCondition, 'silent')
  const page = await open(route, { id: 501 })
  await page.tap('提交')
  const { customerArchivalInformation } = bodiesOf(memberSave)[0]!
  expect(customerArchivalInformation.consumerPsychology).toHaveLength(3)

  const fresh = await open(route)
  await introduce(fresh)
  await fresh.tap('提交')
  expect(Object.keys(bodiesOf(memberSave)[1]!.customerArchivalInformation)).toEqual([
    'servicePreference',
    'subordinateCompanies',
    'industryType',
  ])
})

test('what isn’t offered any more is saved empty, and a position goes with its industry', async () => {
  await memberSave({
    detailDto: { id: 501, name: '林晓燕', nickname: '林晓燕', mobilePhone: '13857126604', origin: 'fair' },
    customerArchivalInformation: { industryType: '99' },
    customerBody: {},
  })
  const page = await open(route, { id: 501 })
  await page.tap('提交')
  const { detailDto, customerArchivalInformation } = bodiesOf(memberSave)[1]!
  expect([detailDto.origin, customerArchivalInformation.industryType]).toEqual(['', ''])
  expect(customerArchivalInformation).not.toHaveProperty('position')
})

test('a phone number that was stored otherwise doesn’t stop an edit', async () => {
  members.rows[0]!.mobilePhone = '0571-8888'
  const page = await open(route, { id: 501 })
  await page.tap('提交')
  expect(sent(memberSave)).toHaveLength(1)
})

test('a new form comes back as it was left, and an edit takes no part in that', async () => {
  const page = await open(route)
  await page.tapAll('归属美容师', '陈思雨', '美团', '档案信息', '求美', '金融', '经理')
  backKey()
  await page.settle()
  await page.tap('保留')
  expect(page.route).toBe('pages/opener')

  await openPage(route, { id: 501 })
  await page.settle()
  await page.type('会员名称', '林小燕')
  goBack()
  await page.settle()
  expect(page.route).toBe('pages/opener')

  await openPage(route)
  await page.settle()
  expect([page.ticked, page.has('陈思雨')]).toEqual([['女', '美团'], true])
  await page.tap('档案信息')
  expect([page.ticked, read('saveMemberData')]).toEqual([['求美', '金融', '经理'], ''])
})

test('a technician alone is no reason to ask', async () => {
  const page = await open(route)
  await page.tapAll('归属美容师', '陈思雨', '返回')
  expect(page.route).toBe('pages/opener')
})

test('the next member starts with an empty form, and what is refused stays', async () => {
  const page = await open(route)
  await introduce(page)
  await page.tap('美团')
  fail(memberSave, { msg: '手机号已存在' })
  await page.tap('提交并继续')
  expect([page.toast, page.field('会员名称').value, page.ticked]).toEqual(['手机号已存在', '沈知夏', ['女', '美团']])
  fail(memberSave, null)
  await page.tap('提交并继续')
  expect([page.toast, page.field('会员名称').value, page.ticked]).toEqual(['新增会员成功!', '', ['女']])
  await page.tap('返回')
  expect(page.route).toBe('pages/opener')
})

test('in an operator’s store only the basic data is asked, without the source', async () => {
  const page = await open(route)
  write('userInfo', { ...(getUserInfo() || {}), storeOperatorFlag: 1 })
  await openPage(route)
  await page.settle()
  expect(['档案信息', '身体状况', '来源渠道', '归属美容师'].filter(page.has)).toEqual(['归属美容师'])
})

test('the technicians are those of the store, found by the server', async () => {
  const page = await open(route)
  await page.tap('归属美容师')
  expect([page.has('周敏'), page.has('白薇')]).toEqual([true, false])
  await page.type('搜索美容师', '陈')
  await page.tap('搜索')
  await page.tap('陈思雨')
  await page.tap('归属美容师')
  expect(page.ticked).toEqual(['陈思雨'])
  expect(bodiesOf(getUserOperatorList)).toEqual([
    { isMentorAndTechnician: true, companyId: 34 },
    { isMentorAndTechnician: true, companyId: 34, keyword: '陈' },
    { isMentorAndTechnician: true, companyId: 34 },
  ])
  await page.tap('添加美容师')
  expect(page.route).toBe('pages/staffManage/add-staff')
  // somebody is added there
  changed()
  goBack()
  await page.settle()
  expect(sent(getUserOperatorList)).toHaveLength(4)
})
