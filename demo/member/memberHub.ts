/*
 * Answers the requests for a member's files, labels, recommendations and remaining services. Files
 * and recommendations live in tables of their own, where uploading, deleting and handling change
 * what the next listing returns. Labels and services are derived on request from the shared
 * members, owned services and catalogue. Handling a recommendation moves it from the open list to
 * the handled one, because the listing filters by status.
 */
import {
  deleteMemberDetailFile,
  getMemberDetailFileList,
  getMemberTag,
  memberDetailUploadFile,
} from '@/common/net/generalApi'
import { geSmartRecommendRecord, getUserServicePage, updateSmartRecommendRecord } from '@/common/net/memberRecordApi'
import type { MemberFile, TargetMessage } from '@/common/net/records/memberDetail'
import { $day, now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import water from '../pictures/water.svg?inline'
import { ownServices } from './memberCards'
import { members } from './members'

/** What only the company's page of a member shows: her files, how often she was labelled, what the server recommends. */

const files = table<MemberFile & { id: number; userId: number }>(() =>
  [
    { name: '护理前对比.png', resourceLink: water, size: '186.4KB', type: 'image' as const },
    {
      name: '手法示范.mp4',
      resourceLink: '/static/static-html/tutorials/1.mp4',
      size: '12.6MB',
      type: 'video' as const,
    },
    { name: '护理计划.xlsx', resourceLink: '/static/plan.xlsx', size: '24KB', type: 'excel' as const },
    { name: '知情同意书.pdf', resourceLink: '/static/consent.pdf', size: '1.25MB', type: 'pdf' as const },
  ].map((file, at) => ({ ...file, id: 9751 + at, userId: 501 })),
)
answer(getMemberDetailFileList, query => files.rows.filter(({ userId }) => same(userId, query.userId)))
answer(memberDetailUploadFile, ({ userId, ...file }) => {
  // The id may arrive as text, but the table holds numbers.
  files.add({ ...file, userId: Number(userId) })
})
answer(deleteMemberDetailFile, id => {
  // Tested first, so an unknown id is refused before `remove` is reached.
  if (!files.find(id)) refuse('文件不存在')
  files.remove(id)
})

// The count is made from the label's position: 0, 2, 4 and so on, so the first label shows 0. A
// member who is unknown or has no labels gives an empty list.
answer(getMemberTag, ({ memberId }) =>
  (members.find(memberId)?.tagName ?? []).map((tagName, at) => ({ tagName, tagCount: at * 2 })),
)

const said = [
  '客户已有 28 天没有到店，常做的深层补水护理到了间隔时间。',
  '客户三天后生日，可以送上祝福和一张优惠券。',
  '客户浏览了 5 次肩颈舒缓套卡，还没有下单。',
]
/**
 * Fourteen messages for member 501, newest first and 6 days apart. The first eleven are open with
 * an empty list of records; 9812 to 9814 are handled, with one record each. Handling always lies
 * after creation: the message at 11 was created 67 days ago and handled 11 days ago.
 */
const messages = table<TargetMessage & { id: number; customerId: number; status: 0 | 1 }>(() =>
  Array.from({ length: 14 }, (_, at) => ({
    id: 9801 + at,
    customerId: 501,
    content: said[at % 3],
    createTime: $day()
      .subtract(at * 6 + 1, 'day')
      .format('YYYY-MM-DD HH:mm:ss'),
    status: at < 11 ? 0 : 1,
    targetMessageHandleRecordList:
      at < 11
        ? []
        : [
            {
              targetMessageId: 9801 + at,
              companyId: 12,
              handlerId: 3003,
              handlerName: '高远',
              handlerWay: '日常问候一下ta',
              createTime: $day().subtract(at, 'day').format('YYYY-MM-DD HH:mm:ss'),
            },
          ],
  })),
)
// Both the customer and the status have to match, so open and handled messages are fetched by
// separate queries.
answer(geSmartRecommendRecord, query =>
  paged(
    messages.rows.filter(({ customerId, status }) => same(customerId, query.customerId) && same(status, query.status)),
    query,
  ),
)
answer(updateSmartRecommendRecord, handling => {
  const message = messages.find(handling.targetMessageId) ?? refuse('推荐不存在')
  // From here on the message is listed under status 1 and no longer under 0.
  message.status = 1
  // The newest record goes to the front. `createTime` stands after the spread, so the time of
  // handling is set here even if the request brings one.
  message.targetMessageHandleRecordList?.unshift({ ...handling, createTime: now() })
})

answer(getUserServicePage, query => {
  const own = ownServices.rows.filter(({ memberId }) => same(memberId, query.userId))
  // The owned row knows only the goods id and a count, so picture and name come from the
  // catalogue. A service no longer found there stays in the list with its count, but without
  // either.
  return paged(
    own.map(({ goodsId, count: residueCount }) => {
      const service = services.rows.find(one => same(one.goodsId, goodsId))
      return { serviceImage: service?.mainUrl, serviceName: service?.goodsName, residueCount }
    }),
    query,
  )
})

const ofMember = { as: 'companyAdmin', query: { memberId: 501 } } as const

export const visits: Visits = {
  'pages/member/memberSmartRecommendRecord/memberSmartRecommendRecord': {
    as: 'companyAdmin',
    query: { member: { id: 501, name: '林晓燕' } },
  },
  'pages/member/memberOperCareRecord': { as: 'companyAdmin', query: { memberId: 502 } },
  'pages/member/memberDetails/memberDetails': {
    as: 'companyAdmin',
    query: { member: { id: 501, convertorFlag: '0' } },
  },
  'pages/member/memberServerProject/memberServerProject': ofMember,
  'pages/member/memberActivityRecord/memberActivityRecord': ofMember,
}
