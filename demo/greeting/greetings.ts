/*
 * Answers the greeting calls from rows kept in memory. What a form sends goes through sending,
 * where stored brings the recipients into the shape the records use and readersOf turns them into
 * a list of people. Adding puts the result in the greetings table and editing writes it over a row
 * that has not gone out, so lists and details show the change on the next call. The member, grade
 * and group calls feed the recipient pickers from the members and groups tables. The visits at the
 * end name page paths with the role, query, taps and picked values they use.
 */
import { groupKinds } from '@/business/greeting/groups'
import { isGroup } from '@/business/greeting/recipients'
import {
  addGreetingRecord,
  editGreetingRecords,
  getGradeMember,
  getGreetingTemplate,
  getGroupMember,
  getGroupMemberById,
  getMemberGroup,
  getUserCareClassify,
  greetingRecord,
  greetingRecordDetail,
} from '@/common/net/generalApi'
import type {
  CustomGreeting,
  GreetingCmd,
  GreetingDetail,
  GreetingGroup,
  GreetingMaster,
  GroupMembersQuery,
  RecipientGroup,
} from '@/common/net/records/greeting'
import { $day, now } from '@/common/utils/day'
import { isOn, same } from '@/common/utils/same'
import { coupons } from '../gift/coupons'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { found, groups } from '../member/memberLists'
import { members } from '../member/members'
import leaf from '../pictures/leaf.svg?inline'
import salon from '../pictures/salon.svg?inline'
import spa from '../pictures/spa.svg?inline'
import water from '../pictures/water.svg?inline'
import { me } from '../staff/people'

/** Greetings that members get, with gifts or without. */

const careTypes = [
  { id: 1, classifyName: '生日关怀' },
  { id: 2, classifyName: '节日问候' },
  { id: 3, classifyName: '护理提醒' },
]

/**
 * The order counts: the greetings table takes the first two entries by position, and visits uses
 * templates[0]. The generated ones run from 9403 to 9425 with leaf and water pictures in turn, so
 * a new id has to stay clear of that range and of 9430.
 */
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

/**
 * Turns ids into recipient rows in the order given. An id without a member gives an empty array,
 * which flatMap drops, so the result can be shorter than the input.
 */
const membersFor = (ids: number[]) =>
  ids.flatMap(id => {
    // The empty object lets the destructuring go through when no member is found; nickname is then
    // undefined, and the next test leaves the id out.
    const { nickname, avatar, gradeName, mobilePhone } = members.find(id) ?? {}
    // The id goes out twice because the rows are read under both names: readersOf and stored look
    // at customerId. The nickname is doubled in the same way.
    return nickname
      ? [{ id, customerId: id, customerNickname: nickname, nickname, avatar, gradeName, mobilePhone }]
      : []
  })

/** One form sends groups as its picker holds them, the other as they are kept. */
const kept = (list: (RecipientGroup | GreetingGroup)[], keep: (group: RecipientGroup) => GreetingGroup) =>
  list.map(group => ('statisticsType' in group && isGroup(group) ? keep(group) : (group as GreetingGroup)))
/**
 * Rebuilds the recipients of a form. Of a sent member just customerId is used, made a number
 * ('501' becomes 501), and name, picture and grade come afresh from the members table. The three
 * group lists go through kept, which converts picker groups and passes on those already in record
 * shape, so both kinds of form end up alike.
 */
const stored = ({ dimensionList, gradeList, groupList, ...greeting }: GreetingCmd | CustomGreeting) => ({
  ...greeting,
  memberList: membersFor(greeting.memberList.map(({ customerId }) => Number(customerId))),
  dimensionList: kept(dimensionList, groupKinds.dimensionList.keep),
  gradeList: kept(gradeList, groupKinds.gradeList.keep),
  groupList: kept(groupList, groupKinds.groupList.keep),
})

/**
 * Translates a kept group into the query that found takes. A group fills just the fields of its
 * own kind: { gradeName, memberGradeId: 23 } becomes gradeId 23 with the other three undefined.
 */
const membersIn = ({ dimensionType, dimensionValue, memberGradeId, memberGroupId }: GreetingGroup) =>
  found({ statisticsType: dimensionType, dateKey: dimensionValue, gradeId: memberGradeId, groupId: memberGroupId })

/**
 * Lists the people a greeting goes to: first the members picked by hand, then those of the
 * dimension, grade and group lists in that order. The groups must already be in record shape,
 * since membersIn reads memberGradeId and its like. Lists left out count as empty, so the samples
 * can pass memberList alone.
 */
const readersOf = ({ memberList, dimensionList, gradeList, groupList }: Partial<CustomGreeting>) =>
  [
    ...(memberList ?? []).map(({ customerId }) => customerId),
    ...[dimensionList, gradeList, groupList]
      .flatMap(list => list ?? [])
      .flatMap(membersIn)
      .map(({ id }) => id),
  ].flatMap(id => {
    // Members are looked up here once more because the groups and the hand-picked list are reduced
    // to bare ids. New rows start with readFlag 0, unread.
    const { nickname, avatar, mobilePhone } = members.find(id) ?? {}
    return nickname ? [{ id, nickname, avatar, mobilePhone, readFlag: 0 }] : []
  })

/**
 * Defaults for the sample greetings. It is spread first in each of them, so fields written after
 * it win. The spread is shallow: samples that don't set a list share the same empty array, so
 * replace such a list, as editing does, and don't push into it.
 */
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
/**
 * The digits in the format are no date tokens and come out as they stand, so the time of day is
 * fixed and just the date moves with today.
 */
const ago = (days: number) => $day().subtract(days, 'day').format('YYYY-MM-DD 10:12:30')

/**
 * Sixteen greetings dated around today. Status '0' waits for its sendTime and '1' has gone out;
 * sent samples carry a recipientVoList, the waiting ones don't. The three group greetings take ids
 * 9470 to 9472, one for each kind of group, due in 7, 8 and 9 days. The last eleven take 9453 to
 * 9463, with one member each from 507 to 517, sent 10, 17 and so on up to 80 days ago.
 */
export const greetings = table<GreetingDetail & { id: number }>(() => {
  // The cast tells the type checker that the first two templates exist; shortening or reordering
  // templates changes what these samples say.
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
    ...[
      {
        title: '生日月来店，送你一次手部护理',
        dimensionList: [
          {
            dimensionType: 'birthday',
            dimensionValue: '7',
            codeId: 'member_birthday-7',
            dimensionName: '7天内生日',
          } as const,
          {
            dimensionType: 'sleep',
            dimensionValue: '90',
            codeId: 'member_sleep-90',
            dimensionName: '90天未到店',
          } as const,
        ],
      },
      {
        title: '金卡会员新年答谢',
        gradeList: [
          { gradeName: '金卡会员', memberGradeId: 23 },
          { gradeName: '银卡会员', memberGradeId: 22 },
        ],
      },
      {
        title: '冬日焕新回访',
        groupList: [
          { groupName: '冬日焕新回访', memberGroupId: 71 },
          { groupName: '生日关怀', memberGroupId: 72 },
        ],
      },
    ].map((greeting, at) => ({
      ...nothing,
      ...greeting,
      id: 9470 + at,
      sendStatus: '0',
      creatorName: '周敏',
      createTime: ago(1),
      imageUrl: leaf,
      content: '天冷了，记得早晚多抹一层面霜。想来坐坐，提前说一声就好。',
      typeId: 3,
      isTimingSend: '1',
      sendTime: $day()
        .add(7 + at, 'day')
        .format('YYYY-MM-DD 10:00:00'),
    })),
    ...Array.from({ length: 11 }, (_, at) => ({
      ...nothing,
      id: 9453 + at,
      sendStatus: '1',
      creatorName: '陈思雨',
      createTime: ago(10 + at * 7),
      sendTime: ago(10 + at * 7),
      title: at ? early.title : '提前祝你生日快乐，我们为你留好了下周位置',
      imageUrl: early.url,
      content: early.content,
      typeId: 1,
      memberList: membersFor([507 + at]),
      recipientVoList: readersOf({ memberList: membersFor([507 + at]) }),
    })),
  ]
})

answer(getUserCareClassify, () => careTypes)
// Without a typeId the whole list is paged. With typeId 1 the templates 9401 and 9402 remain.
answer(getGreetingTemplate, query =>
  paged(
    templates.filter(({ typeId }) => !query.typeId || same(typeId, query.typeId)),
    query,
  ),
)
// The string '0' is truthy, so asking for waiting greetings does filter. A missing or empty status
// lets all rows through.
answer(greetingRecord, query =>
  paged(
    greetings.rows.filter(({ sendStatus }) => !query.sendStatus || same(sendStatus, query.sendStatus)),
    query,
  ),
)
// An id without a greeting is refused before anything is read from the row.
answer(greetingRecordDetail, ({ greetingId }) => {
  const greeting = greetings.find(greetingId) ?? refuse('问候不存在')
  // A greeting keeps just id, name and count of a coupon; how long it is valid is looked up on
  // reading. When the coupon is not found, the gift stays in the list with those four fields
  // undefined.
  const couponList = greeting.couponList?.map(gift => {
    const { validateType, validateDays, startDate, expireDate } = coupons.find(gift.couponId) ?? {}
    return { ...gift, validateType, validateDays, startDate, expireDate }
  })
  // Answers with a copy, so the validity fields don't get into the stored row.
  return { ...greeting, couponList }
})
/**
 * Shared by adding and editing, so both follow one rule. A timed greeting keeps its sendTime, gets
 * status '0' and has no readers yet. Any other counts as sent at this moment: status '1', sendTime
 * now, and the readers worked out from the groups as they stand.
 */
function sending(sent: GreetingCmd | CustomGreeting) {
  // isOn reads the flag whichever way the form wrote it; below it is stored again as '1' or '0'.
  const waits = isOn(sent.isTimingSend)
  // Has to come before readersOf, which needs the converted groups and member ids.
  const greeting = stored(sent)
  return {
    ...greeting,
    isTimingSend: waits ? '1' : '0',
    sendStatus: waits ? '0' : '1',
    sendTime: waits ? greeting.sendTime : now(),
    recipientVoList: waits ? null : readersOf(greeting),
  }
}
// The creator and the creation time are written after the spread, so they win over whatever the
// form sent under those names.
answer(addGreetingRecord, greeting => {
  greetings.add({ ...sending(greeting), creatorName: me().realName, createTime: now() })
})
// Just a waiting greeting can be edited. An edit that switches the timing off sends it: sending
// gives it status '1', and the next edit is refused.
answer(editGreetingRecords, greeting => {
  const had = greetings.find(greeting.id) ?? refuse('问候不存在')
  if (isOn(had.sendStatus)) refuse('问候已发送')
  // Changes the row in place, so the table shows it at once and fields that the form leaves out
  // keep their values. The id is set last to hold on to the table's own one whatever the form
  // sent.
  Object.assign(had, sending(greeting), { id: had.id })
})

/**
 * Searches nickname and phone number in one string. An empty keyword is contained in any text, so
 * without one all members pass.
 */
const among = (keyword = '') =>
  members.rows.filter(({ nickname, mobilePhone }) => `${nickname} ${mobilePhone}`.includes(keyword))

// The id in this query is that of a grade, not of a member.
answer(getGradeMember, query =>
  paged(
    among(query.keyword).filter(({ gradeId }) => same(gradeId, query.id)),
    query,
  ),
)
answer(getMemberGroup, () => groups.rows.map(({ id, name }) => ({ id, groupName: name })))
/**
 * Serves both group calls below. The members come in the order of the members table, not in that
 * of the group's id list. includes compares strictly, so the group must hold its ids as the
 * members table does. An unknown group is refused.
 */
function inGroup(query: GroupMembersQuery) {
  const { members: ids } = groups.find(query.id) ?? refuse('会员组不存在')
  return paged(
    among(query.keyword).filter(({ id }) => ids.includes(id)),
    query,
  )
}
answer(getGroupMemberById, inGroup)
answer(getGroupMember, inGroup)

const as = 'technician'
/**
 * Several values repeat the data above: the ids 9451 and 9452, and the title of the first template
 * among the taps. Change them together.
 */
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
  'pages/caringGreetings/addGreet': {
    as: 'companyAdmin',
    taps: ['短信'],
    picked: {
      selectTemplate: [templates[0]!],
      selectRecipients: [
        { memberList: membersFor([501, 502, 503, 504, 505, 506]), dimensionList: [], gradeList: [], groupList: [] },
      ],
      selectGifts: [
        {
          couponList: [
            { couponId: 901, couponName: '新客立减券', sendCount: 2 },
            { couponId: 904, couponName: '圣诞补水护理立减券（全门店通用）', sendCount: 1 },
          ],
          cardList: [
            { cardId: 501, cardName: '深层补水护理十次卡', sendCount: 1, cardImageUrl: water, cardType: '套卡' },
          ],
        },
      ],
    },
  },
  'pages/caringGreetings/caringGreetings': { as: 'companyAdmin' },
  'pages/caringGreetings/caringGreetingsDetail': { as: 'companyAdmin', query: { id: 9451 } },
  'pages/caringGreetings/coupon': {
    as: 'companyAdmin',
    query: {
      data: [
        { couponId: 904, couponName: '圣诞补水护理立减券（全门店通用）', sendCount: 1 },
        { couponId: 902, couponName: '护理八折券', sendCount: 2 },
      ],
    },
  },
  'pages/caringGreetings/projectCard': {
    as: 'companyAdmin',
    query: { data: [{ cardId: 501, cardName: '深层补水护理十次卡', sendCount: 2 }] },
  },
  'pages/caringGreetings/member': {
    as: 'companyAdmin',
    query: { memberList: membersFor([501, 504]) },
  },
  'pages/caringGreetings/greetingsTemplate': { as: 'companyAdmin', query: { data: templates[0]! } },
}
