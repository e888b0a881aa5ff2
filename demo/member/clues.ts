import {
  addFollow,
  clueCreate,
  clueUpdate,
  clueUpdateFollower,
  getClueCount,
  getClueDetail,
  getClueList,
  releaseClue,
} from '@/common/net/generalApi'
import type { ClueDetail, ClueScope, ClueStatus } from '@/common/net/records/clue'
import { now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { goods } from '../catalogue/goods'
import { cards, services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import spa from '../pictures/spa.svg?inline'
import water from '../pictures/water.svg?inline'
import { me } from '../staff/people'
import { staff } from '../staff/staff'
import { ago as hoursAgo } from '../store/openingHours'
import { members } from './members'

/** What members may be won for, and who works on it. Most is about member 501. */

interface SampleClue extends ClueDetail {
  id: number
  userId: number
  followList: NonNullable<ClueDetail['followList']>
}

const ago = (days: number) => hoursAgo(days * 24)

const follows = [
  {
    createTime: ago(2),
    followerName: '陈思雨',
    followContent: '电话里聊了十分钟，她想先看看补水后的对比照片，约好周五再联系。',
    followResList: [water, spa].map(url => ({ type: 1 as const, url })),
  },
  { createTime: ago(9), followerName: '周敏', followContent: '微信发了活动海报。', followResList: [] },
]

const written: [title: string, content: string, status: ClueStatus, follower?: number][] = [
  [
    '想了解补水类项目',
    '<strong>换季后两颊起皮</strong>，看过@{service=7001}的海报；<p>朋友推荐了@{card=501}，预算 2000 元左右。</p>',
    '1',
    3102,
  ],
  ['年底想办一张肩颈卡', '长期伏案，肩颈酸痛，问过@{card=502}和@{goods=701}。', '0'],
  ['母亲生日想送护理', '已经购买套卡。', '2', 3002],
]

const clues = table<SampleClue>(() => {
  const about = (userId: number, at: number, [title, content, status, follower]: (typeof written)[number]) => ({
    id: 9601 + at,
    userId,
    title,
    content,
    status,
    follower,
    followerName: staff.find(follower)?.name,
    creatorName: '林夕',
    createTime: ago(3 + at * 4),
    followList: at === 0 ? follows : [],
  })
  const more = Array.from({ length: 12 }, (_, at): (typeof written)[number] => [
    `到店时提到的需求 ${at + 1}`,
    '下次到店时再问一问。',
    `${at % 3}` as ClueStatus,
    at % 3 ? 3002 : undefined,
  ])
  return [...[...written, ...more].map((one, at) => about(501, at, one)), about(601, 20, written[1]!)]
})

/** What the links in a text lead to. */
function linksIn(content = '') {
  const named = {
    service: (id: string) => services.rows.find(one => same(one.goodsId, id))?.goodsName,
    goods: (id: string) => goods.find(id)?.name,
    card: (id: string) => cards.find(id)?.name,
  }
  return [...content.matchAll(/@\{(service|goods|card)=(\w+)\}/g)].map(([, itemType = '', itemId = '']) => ({
    itemType,
    itemId,
    itemName: named[itemType as keyof typeof named](itemId),
  }))
}

const told = ({ followList, userId, ...clue }: SampleClue) => ({ ...clue, followCount: followList.length })
const within = ({ userId, storeId, follower }: ClueScope) =>
  clues.rows.filter(
    clue =>
      same(clue.userId, userId) &&
      (!storeId || same(members.find(userId)?.storeId, storeId)) &&
      (!follower || same(clue.follower, follower)),
  )

answer(getClueList, query =>
  paged(
    within(query)
      .filter(({ status, title }) => (!query.status || status === query.status) && title?.includes(query.keyWord))
      .map(told),
    query,
  ),
)
answer(getClueCount, query => {
  const found = within(query)
  const count = (status: ClueStatus) => found.filter(clue => clue.status === status).length
  return { allClueNum: found.length, releaseNum: count('0'), followNum: count('1'), finishedNum: count('2') }
})

const clueOf = (id: unknown) => clues.find(id) ?? refuse('线索不存在')
answer(getClueDetail, ({ clueId }) => {
  const clue = clueOf(clueId)
  return { ...told(clue), followList: clue.followList, contentItemList: linksIn(clue.content) }
})

const followedBy = (id: unknown) => {
  const follower = staff.find(id)
  return { follower: follower?.id, followerName: follower?.name, status: follower ? ('1' as const) : ('0' as const) }
}
answer(clueCreate, ({ clueTitle: title, clueContent: content, follower, userId }) => {
  const written = { title, content, creatorName: me().realName, createTime: now(), followList: [] }
  clues.add({ ...written, ...followedBy(follower), userId: Number(userId) })
})
answer(clueUpdate, ({ id, clueTitle: title, clueContent: content, follower }) => {
  Object.assign(clueOf(id), { title, content }, followedBy(follower))
})
answer(clueUpdateFollower, ({ clueId, follower }) => {
  Object.assign(clueOf(clueId), followedBy(staff.find(follower)?.id ?? refuse('技师不存在')))
})
answer(releaseClue, id => {
  Object.assign(clueOf(id), followedBy(undefined))
})
answer(addFollow, ({ clueId, followStatus, ...follow }) => {
  const clue = clueOf(clueId)
  clue.followList.unshift({ ...follow, createTime: now(), followerName: me().realName })
  if (same(followStatus, 2)) clue.status = '2'
})

const as = 'companyAdmin'
export const visits: Visits = {
  'pages/cluePool/cluePool': { as, query: { memberId: 501 } },
  'pages/cluePool/detail/detail': { as, query: { clueId: 9601, userId: 501 } },
  'pages/cluePool/create/create': {
    as,
    query: { userId: 501, clueItem: { id: 9602, title: written[1]![0], content: written[1]![1] } },
  },
}
