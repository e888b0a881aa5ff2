import {
  addGreetingRecord,
  getGradeMember,
  getGreetingTemplate,
  getGroupMemberById,
  getMemberGroup,
  getUserCareClassify,
  greetingRecord,
  greetingRecordDetail,
} from '@/common/net/generalApi'
import type { GreetingCmd, GreetingDetail, GreetingMaster } from '@/common/net/records/greeting'
import { $day, now } from '@/common/utils/day'
import { isOn, same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { groups } from '../member/memberLists'
import { members } from '../member/members'
import leaf from '../pictures/leaf.svg?inline'
import salon from '../pictures/salon.svg?inline'
import spa from '../pictures/spa.svg?inline'
import water from '../pictures/water.svg?inline'
import { me } from '../staff/people'

/** Greetings that members get, with gifts or without. */

export const careTypes = [
  { id: 1, classifyName: '生日关怀' },
  { id: 2, classifyName: '节日问候' },
  { id: 3, classifyName: '护理提醒' },
]

export const templates: GreetingMaster[] = [
  {
    id: 9401,
    typeId: 1,
    title: '生日快乐，愿你天天好心情',
    content: '亲爱的会员，花间美肤祝你生日快乐！生日当月到店，护理后送一次手部护理。',
    url: spa,
    linkUrl: 'https://example.com/birthday?from=app&type=1#gift',
  },
  { id: 9402, typeId: 1, title: '提前祝你生日快乐', content: '下周就是你的生日，我们为你留好了位置。', url: salon },
  ...Array.from({ length: 23 }, (_, at) => ({
    id: 9403 + at,
    typeId: 2,
    title: `节日问候 ${at + 1}`,
    content: '节日到了，记得给自己放个假，也给皮肤放个假。',
    url: at % 2 ? water : leaf,
  })),
  {
    id: 9430,
    typeId: 3,
    title: '距离上次护理已经四周',
    content: '皮肤的更新周期是 28 天，这周来做一次补水正好。',
    url: water,
  },
]

const membersFor = (ids: number[]) =>
  ids.flatMap(id => {
    const { nickname, avatar, gradeName, mobilePhone } = members.find(id) ?? {}
    return nickname ? [{ id, customerId: id, customerNickname: nickname, avatar, gradeName, mobilePhone }] : []
  })

const readersOf = ({ memberList, dimensionList, gradeList, groupList }: Partial<GreetingCmd>) =>
  [
    ...(memberList ?? []).map(({ customerId }) => customerId),
    ...[dimensionList, gradeList, groupList]
      .flatMap(list => list ?? [])
      .flatMap(group => (group.childrenList ?? []).map(({ id }) => id)),
  ].flatMap(id => {
    const { nickname, avatar, mobilePhone } = members.find(id) ?? {}
    return nickname ? [{ id, nickname, avatar, mobilePhone, readFlag: 0 }] : []
  })

const nothing = {
  link: '',
  dimensionList: [],
  gradeList: [],
  groupList: [],
  isTimingSend: '0',
  sendTime: '',
  isGiveCoupon: '0',
  couponList: [],
  isGiveCard: '0',
  cardList: [],
  isSystemMsg: 1,
  isShortMsg: 0,
}
const ago = (days: number) => $day().subtract(days, 'day').format('YYYY-MM-DD 10:12:30')

export const greetings = table<GreetingDetail & { id: number }>(() => {
  const [birthday, early] = templates as [GreetingMaster, GreetingMaster]
  const recipients = membersFor([501, 502, 503, 504, 505, 506])
  return [
    {
      ...nothing,
      id: 9451,
      sendStatus: '0',
      creatorName: '周敏',
      createTime: ago(0),
      title: '圣诞快乐，来喝杯热红酒',
      imageUrl: salon,
      content: '圣诞当天到店，送你一杯热红酒和一次肩颈舒缓，记得提前一天告诉我们你几点来。',
      typeId: 2,
      memberList: membersFor([501, 504]),
      isTimingSend: '1',
      sendTime: $day().add(3, 'day').format('YYYY-MM-DD 09:00:00'),
      isGiveCoupon: '1',
      couponList: [{ couponId: 901, couponName: '新客立减券', sendCount: 2 }],
      isShortMsg: 1,
    },
    {
      ...nothing,
      id: 9452,
      sendStatus: '1',
      creatorName: '周敏',
      createTime: ago(4),
      templateId: birthday.id,
      title: birthday.title,
      imageUrl: birthday.url,
      content: birthday.content,
      typeId: 1,
      link: birthday.linkUrl,
      sendTime: ago(4),
      memberList: recipients,
      recipientVoList: readersOf({ memberList: recipients }).map((one, at) => ({ ...one, readFlag: at < 2 ? 1 : 0 })),
      isGiveCard: '1',
      cardList: [{ cardId: 501, cardName: '深层补水护理十次卡', sendCount: 1, cardImageUrl: water, cardType: '套卡' }],
    },
    ...Array.from({ length: 11 }, (_, at) => ({
      ...nothing,
      id: 9453 + at,
      sendStatus: '1',
      creatorName: '陈思雨',
      createTime: ago(10 + at * 7),
      sendTime: ago(10 + at * 7),
      title: early.title,
      imageUrl: early.url,
      content: early.content,
      typeId: 1,
      memberList: membersFor([507 + at]),
      recipientVoList: readersOf({ memberList: membersFor([507 + at]) }),
    })),
  ]
})

answer(getUserCareClassify, () => careTypes)
answer(getGreetingTemplate, query =>
  paged(
    templates.filter(({ typeId }) => same(typeId, query.typeId)),
    query,
  ),
)
answer(greetingRecord, query =>
  paged(
    greetings.rows.filter(({ sendStatus }) => !query.sendStatus || same(sendStatus, query.sendStatus)),
    query,
  ),
)
answer(greetingRecordDetail, ({ greetingId }) => greetings.find(greetingId) ?? refuse('问候不存在'))
answer(addGreetingRecord, greeting => {
  const waits = isOn(greeting.isTimingSend)
  greetings.add({
    ...greeting,
    isTimingSend: waits ? '1' : '0',
    sendStatus: waits ? '0' : '1',
    sendTime: waits ? greeting.sendTime : now(),
    recipientVoList: waits ? null : readersOf(greeting),
    creatorName: me().realName,
    createTime: now(),
  })
})

const among = (keyword = '') =>
  members.rows.filter(({ nickname, mobilePhone }) => `${nickname} ${mobilePhone}`.includes(keyword))

answer(getGradeMember, query =>
  paged(
    among(query.keyword).filter(({ gradeId }) => same(gradeId, query.id)),
    query,
  ),
)
answer(getMemberGroup, () => groups.rows.map(({ id, name }) => ({ id, groupName: name })))
answer(getGroupMemberById, query => {
  const { members: ids } = groups.find(query.id) ?? refuse('会员组不存在')
  return paged(
    among(query.keyword).filter(({ id }) => ids.includes(id)),
    query,
  )
})

const as = 'technician'
export const visits: Visits = {
  'pages/beautician-workbench/regards-concerns/index': { as },
  'pages/beautician-workbench/regards-concerns/create': {
    as,
    taps: [
      ...['选择模版', '生日快乐，愿你天天好心情', '确定', '选择接收的客户', '全选', '确定'],
      ...[
        '赠送优惠券',
        '选择赠送优惠券',
        '新客立减券',
        '确定',
        '赠送项目卡',
        '选择赠送项目卡',
        '十次卡',
        '确定',
        '定时发送',
      ],
    ],
  },
  'pages/beautician-workbench/regards-concerns/details': { as, query: { id: 9452 } },
  'pages/caringGreetings/greetingsTemplate': { as: 'companyAdmin', query: { data: templates[0]! } },
}
