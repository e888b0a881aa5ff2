import { expect, test } from 'vitest'
import { archiveAnswers } from '@/business/member/form/answers'
import type { MemberRecord } from '@/common/net/records/memberDetail'
import { archiveCmd } from './archive'
import { type BaseForm, baseFaults, baseForm, settingCmd } from './base'

const option = (code: number | string, name: string) => ({ code, name })
const lists = {
  origins: [option('friend', '老客介绍'), option('meituan', '美团')],
  grades: [option(21, '金卡会员'), option(22, '金卡会员')],
  technicians: [option(7, '白薇'), option(9, '白薇')],
  hobbies: [option(1, '旅行'), option(2, '瑜伽'), option(3, '阅读')],
}
const member = (more: Partial<MemberRecord>): MemberRecord => ({ id: 501, nickname: '林晓燕', ...more })

/** What a save sends of a record in which the user has changed this much. */
function saved(more: Partial<MemberRecord>, changes: Partial<BaseForm> = {}) {
  const record = member(more)
  return settingCmd({ ...baseForm(record, lists), ...changes }, record, lists.hobbies)
}

test.each<[what: string, record: Partial<MemberRecord>, sent: object]>([
  [
    'a technician whom the list lacks',
    { belongingTechnician: 33, technicianName: '白薇' },
    { belongingTechnician: 33 },
  ],
  ['a technician of whom only the name is known', { technicianName: '白薇' }, { belongingTechnician: 9 }],
  ['an origin by its code', { origin: 'friend' }, { origin: 'friend' }],
  ['an origin by its name', { origin: '美团' }, { origin: 'meituan' }],
  ['an origin that is offered no more', { origin: 'passing' }, { origin: 'passing' }],
  ['the later of two grades of one name', { gradeName: '金卡会员' }, { memberGradeId: 22 }],
  [
    'a grade and a technician whose ids nobody knows',
    { gradeName: '钻石会员', technicianName: '柳如是' },
    { memberGradeId: undefined, belongingTechnician: undefined },
  ],
  [
    'a region',
    { district: '440106', provinceName: '广东省', cityName: '广州市', districtName: '天河区' },
    { province: '440000', city: '440100', district: '440106', provinceName: '广东省', districtName: '天河区' },
  ],
  ['a region without names', { district: 440106 }, { province: '440000', district: '440106', provinceName: null }],
  ['no region', {}, { province: null, city: null, district: null, provinceName: null, districtName: null }],
  ['a state of 0', { familyStatus: 0, maritalStatus: 2 }, { familyStatus: '', maritalStatus: 2, fertilityStatus: '' }],
  ['nothing chosen', {}, { gender: null, origin: null, memberGradeId: null, belongingTechnician: null }],
])('%s goes back as it came', (_, record, sent) => expect(saved(record)).toMatchObject(sent))

test('hobbies go in the order of the list, all typed ones last', () => {
  const hobbiesList = [{ hobbiesName: '插花' }, { id: '3', hobbiesName: '阅读' }, { id: null, hobbiesName: '茶道' }]
  expect(saved({ hobbiesList }, { hobbies: [3, 1] }).hobbiesList).toEqual([
    { hobbiesId: 1, hobbiesName: '旅行' },
    { hobbiesId: 3, hobbiesName: '阅读' },
    { hobbiesId: null, hobbiesName: '插花、茶道' },
  ])
})

test.each([
  ['', '', '请输入手机号码'],
  ['13857126604', '', undefined],
  ['+8613857126604', 'a_b@mail.com.cn', undefined],
  ['008613857126604', '', undefined],
  ['8613857126604', '', '请输入正确格式的手机号码'],
  ['13857126604', 'lin@mail.c', '请输入正确格式的邮箱'],
  ['13857126604', 'lin@', '请输入正确格式的邮箱'],
])('phone %j and address %j: %s', (phone, email, say) =>
  expect(baseFaults({ ...baseForm(member({}), lists), phone, email })[0]?.say).toBe(say),
)

test('an archive goes whole, with nothing where nothing is chosen', () => {
  const offered = {
    consumer_psychology: [option(71, '求实'), option(72, '求美')],
    price_sensitivity: [option(81, '高')],
  }
  const answers = archiveAnswers({
    consumerPsychology: [{ itemType: 'consumer_psychology', linkId: 72 }],
    priceSensitivity: '81',
    subordinateCompanies: '杭州第二中学',
  })
  expect(archiveCmd(501, answers, offered)).toEqual({
    userId: 501,
    consumerPsychology: [{ itemType: 'consumer_psychology', linkId: 72, userId: 501 }],
    property: [],
    commonTools: [],
    servicePreference: [],
    priceSensitivity: 81,
    cognitiveLevel: '',
    customerCompactness: '',
    subordinateCompanies: '杭州第二中学',
    industryType: null,
    position: null,
  })
})
