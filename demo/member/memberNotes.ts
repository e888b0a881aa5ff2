/*
 * Serves what was said to and about member 501: communication notes, return visits and her
 * behaviour in the app. Notes are a table that grows when one is added; return visits and
 * behaviours are fixed samples that are only filtered and paged. Colleagues' names come from the
 * staff accounts and item names from the catalogue. For other members the last two give empty
 * pages, while notes may be added for anybody.
 */
import { addMemberLog, getMemberactionweight, getmemberLogList, getUserBehavior } from '@/common/net/generalApi'
import { geReviewRecord } from '@/common/net/memberRecordApi'
import type { CommunicateRecord, ReturnVisit, UserBehaviorItem } from '@/common/net/records/member'
import { now } from '@/common/utils/day'
import { services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, paged, sample, table } from '../kit/server'
import { accounts, me } from '../staff/people'
import { ago as hoursAgo } from '../store/openingHours'

/** What was said to the members, and of them, and what they do themselves. All of it is about member 501. */

const daysAgo = (days: number) => hoursAgo(days * 24)
/**
 * Needs at least nine accounts, as the remainder runs from 0 to 8.
 */
const colleague = (at: number) => accounts.rows[at % 9]!

/**
 * The text at index 1 mentions its items as `@{type=id}`. The same types and ids stand in
 * `mentioned`, which the notes attach where `at % 4` is 1, so the order of these texts and that
 * condition must change together.
 */
const said = [
  '电话回访，皮肤状态稳定，预约了下周六下午两点。',
  '客户询问@{service=7001}的间隔时间，建议三周一次，并介绍了@{card=501}，说考虑一下。',
  '微信发送护理后注意事项，客户表示这两天脸颊偏干，提醒她夜间加强保湿，先不要去角质。',
  '生日祝福，赠送了一张优惠券。',
]
const mentioned = [
  { itemType: 'service', itemId: 7001, itemName: '深层补水护理' },
  { itemType: 'card', itemId: 501, itemName: '补水护理套卡' },
]

/** What was talked about with a member, the latest first. */
export const notes = table<CommunicateRecord & { id: number; customerId: number }>(() =>
  Array.from({ length: 25 }, (_, at) => ({
    id: 7700 + at,
    customerId: 501,
    createTime: daysAgo(2 + at * 19),
    creatorName: colleague(at).realName,
    content: said[at % 4],
    memberCommunicateRecordItemList: at % 4 === 1 ? mentioned : [],
  })),
)

// The id asked for must be a string: a number would equal no row.
answer(getmemberLogList, query =>
  paged(
    notes.rows.filter(({ customerId }) => `${customerId}` === query.customerId),
    query,
  ),
)
// A note added here has no `memberCommunicateRecordItemList`, so readers must allow for it to be
// missing. Its author is whoever is signed in at that moment.
answer(addMemberLog, ({ customerId, content }) => {
  notes.add({ customerId: Number(customerId), content, createTime: now(), creatorName: me().realName })
})

/**
 * The end dates come from `at * 30 - 3`: the first is three days ahead, the others 27 and 57 days
 * back, so both a coming and a past visit are there.
 */
const returnVisits = sample<ReturnVisit[]>(() =>
  [
    { status: '0', title: '护理后三天回访', remark: '询问两颊泛红是否消退，提醒避免高温环境。' },
    { status: '1', title: '沉睡客户回访', remark: '客户出差，下月初回来后到店。' },
    { status: '2', title: '生日关怀', remark: '' },
  ].map((visit, at) => ({
    ...visit,
    endDate: daysAgo(at * 30 - 3).slice(0, 10),
    returnVisitorName: colleague(at).realName,
  })),
)
answer(geReviewRecord, query => paged(query.memberId === '501' ? returnVisits.value : [], query))

answer(getMemberactionweight, () => [
  { code: 'action_1', name: '登录' },
  { code: 'action_3', name: '浏览次数' },
  { code: 'action_6', name: '购买次数' },
  { code: 'action_9', name: '分享次数' },
])
/**
 * The numbers fall by two from 40 and stay at 1 from the twenty-first service on. The types repeat
 * every four rows, so row 5 is a 'card' and row 7 'goods'.
 */
const behaviours = sample<UserBehaviorItem[]>(() =>
  services.rows.map(({ goodsName }, at) => ({
    itemName: goodsName,
    number: Math.max(40 - at * 2, 1),
    type: (['server', 'card', 'server', 'goods'] as const)[at % 4]!,
  })),
)
answer(getUserBehavior, ({ memberId, action, typeList, ...query }) => {
  // Goods pass whatever `typeList` says; the other types must be named in it. An empty list
  // therefore still yields the goods.
  const asked = behaviours.value.filter(({ type }) => type === 'goods' || typeList.includes(type))
  // Only 'action_3' sees the full list, the other actions at most the first four rows, which makes
  // a short page to compare with a long one.
  const seldom = action === 'action_3' ? asked : asked.slice(0, 4)
  return paged(`${memberId}` === '501' ? seldom : [], query)
})

const about = { query: { memberId: 501 } }
/**
 * The same query as `about`, opened as the company's administrator.
 */
const inCompany = { as: 'companyAdmin', ...about } as const

export const visits: Visits = {
  'pages/singStore-member/memberLog/memberLog': about,
  'pages/member/memberLog/memberLog': inCompany,
  'pages/singStore-member/UserBehavior/UserBehavior': about,
  'pages/member/UserBehavior/UserBehavior': inCompany,
  'pages/singStore-member/memberEvaluate': about,
  'pages/member/memberEvaluate': inCompany,
  'pages/member/memberReviewRecord/memberReviewRecord': inCompany,
}
