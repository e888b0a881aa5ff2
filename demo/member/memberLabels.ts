/*
 * Answers the requests for a member's relations and for labels out of two tables kept in memory,
 * so what one request saves the next one reads. Relations hold ids only; names, phones and
 * pictures are fetched from `members` for each reply. Labels live in a table of their own, while a
 * member carries plain names in `tagName`, and the two are matched by name when her labels are
 * read. `visits` gives the pages that show this, with the queries they open with.
 */
import {
  archivalRelationAllCustomer,
  archivalRelationDelete,
  archivalRelationSave,
  delMemberTagList,
  editMemberTagList,
  getMemberDetailFriendDictList,
  getMemberDetailFriendList,
  getMemberTagList,
} from '@/common/net/generalApi'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { members } from './members'

/** Whom a member knows, and which labels she carries. */

const relationKinds = [
  { id: 670, dictName: '闺蜜' },
  { id: 671, dictName: '朋友' },
  { id: 672, dictName: '同事' },
  { id: 673, dictName: '母女' },
]

/** `targetUserId` is to `userId` what the kind says. */
export const relations = table<{ id: number; userId: number; targetUserId: number; type: number }>(() => [
  { id: 801, userId: 501, targetUserId: 502, type: 670 },
  { id: 802, userId: 501, targetUserId: 504, type: 671 },
  { id: 803, userId: 501, targetUserId: 503, type: 672 },
])

/**
 * Compared as strings, since a request may bring the id as a string while the rows hold numbers.
 */
const relationsOf = (userId: unknown) => relations.rows.filter(relation => `${relation.userId}` === `${userId}`)

/**
 * The id must be that of a member in the table: the result is taken apart at once, so an unknown
 * one would throw.
 */
function personOf(id: number) {
  const { nickname, mobilePhone, avatar } = members.find(id)!
  return { targetUserId: id, targetUserName: nickname, targetUserPhone: mobilePhone, targetUserAvatar: avatar }
}

answer(getMemberDetailFriendDictList, () => relationKinds)
answer(getMemberDetailFriendList, ({ userId }) =>
  relationsOf(userId).map(({ id, targetUserId, type }) => ({
    ...personOf(targetUserId),
    id,
    type,
    typeName: relationKinds.find(kind => kind.id === type)?.dictName,
  })),
)
answer(archivalRelationAllCustomer, query => {
  const { userId, keyWord = '' } = query
  // People already related to her come back with their `type`, the rest with `undefined`. For user
  // 501, member 502 gets 670 and member 505 none; she herself is left out.
  const known = relationsOf(userId)
  const found = members.rows
    .filter(
      ({ id, nickname, mobilePhone }) => `${id}` !== `${userId}` && `${nickname} ${mobilePhone}`.includes(keyWord),
    )
    .map(({ id }) => ({ ...personOf(id), type: known.find(({ targetUserId }) => targetUserId === id)?.type }))
  return paged(found, query)
})
answer(archivalRelationSave, ({ userId, relationDictId, targetUserIdList }) => {
  const type = Number(relationDictId)
  for (const targetUserId of targetUserIdList.map(Number)) {
    // One row for each pair: somebody already known only has her `type` changed, so saving twice
    // makes no second relation.
    const known = relationsOf(userId).find(relation => relation.targetUserId === targetUserId)
    if (known) known.type = type
    else relations.add({ userId: Number(userId), targetUserId, type })
  }
})
answer(archivalRelationDelete, id => {
  if (!relations.find(id)) refuse('关系不存在')
  relations.remove(id)
})

/** The company's labels. A member carries them by name. */
export const labels = table(() =>
  ['敏感肌', '周末到店', '对香味过敏', '喜欢安静', 'VIP', '爱聊天', '怕痛', '夜班', '孕期'].map((name, index) => ({
    id: 851 + index,
    name,
  })),
)

// A name with no row in `labels` keeps its `tagName` but has no `tagId`. The ids from 8800 count
// places in the list, so they shift when a label before them goes.
answer(getMemberTagList, ({ memberId }) => ({
  memberTagList: members.find(memberId)?.tagName?.map((tagName, index) => ({
    id: 8800 + index,
    memberId,
    tagId: labels.rows.find(({ name }) => name === tagName)?.id,
    tagName,
  })),
  memberLabelList: labels.rows,
}))
answer(editMemberTagList, ({ memberId, memberTagList }) => {
  const names = memberTagList.map(({ tagName }) => tagName)
  // The names sent replace the old ones altogether. This comes before the new labels are added, so
  // an unknown member leaves `labels` as it was.
  Object.assign(members.find(memberId) ?? refuse('会员不存在'), { tagName: names })
  for (const name of names) if (!labels.rows.some(label => label.name === name)) labels.add({ name })
})
answer(delMemberTagList, ids => {
  // Only the row in `labels` goes; members go on carrying the name.
  for (const id of ids) labels.remove(id)
})

export const visits: Visits = {
  'pages/singStore-member/memberRelationships/memberRelationships': { query: { id: 501 } },
  'pages/singStore-member/memberEditLabel/memberEditLabel': { query: { id: 501 } },
  'pages/member/labelEdit/labelEdit': { query: { memberId: 501 } },
  'pages/singStore-member/giveCoupon/giveCoupon': { query: { memberId: 501 }, taps: ['新客立减券', '老客感谢券 1'] },
  'pages/member/giveCoupon/giveCoupon': {
    query: { memberId: 501, fromRe: 'true' },
    taps: ['新客立减券', '老客感谢券 1', '已选2款券'],
  },
}
