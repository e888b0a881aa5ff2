/*
 * Generates one list of ratings, by staff of a member and by members of staff, stores and
 * services, and answers both the list and the detail request from it. The four groups share one
 * shape and are told apart by `appriseItemCode`. The detail request searches by id alone, so the
 * id ranges of the groups must not overlap.
 */
import { getCommentDetail, getCommentList } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { AppriseRecord } from '@/common/net/records/member'
import { same } from '@/common/utils/same'
import { services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, paged, refuse, sample } from '../kit/server'
import { ago } from '../order/orderSeeds'
import { accounts } from '../staff/people'
import { stores } from '../store/stores'
import { members } from './members'

/** What members and staff say of each other, of stores and of services. */

const byStaff = (at: number) => {
  // Wraps around after nine accounts: the tenth and eleventh ratings come from the first two
  // again.
  const { realName, avatar } = accounts.rows[at % 9]!
  return { evaluatorName: realName, evaluatorType: 1, head: avatar }
}
const byMember = (at: number) => {
  // This one does not wrap: the ratings of staff ask for rows 0 to 13, so there must be at least
  // fourteen members.
  const { nickname, avatar } = members.rows[at]!
  return { evaluatorName: nickname, evaluatorType: 0, evaluatorAvatar: avatar }
}
const tags = ['准时', '有礼貌', '喜欢安静'].map(tagName => ({ tagName }))

/**
 * Scores, texts and tags follow from the position. In the first group position 0 gives score 5
 * with tags, position 2 gives score 3 with an empty text.
 */
const evaluations = sample<(AppriseRecord & { appriseId: Id })[]>(() => [
  ...Array.from({ length: 11 }, (_, at) => ({
    ...byStaff(at),
    id: 7800 + at,
    appriseItemCode: 'member',
    appriseId: 501,
    appriseName: members.rows[0]!.nickname,
    createTime: ago(24 * (4 + at * 23)),
    content: at % 3 === 2 ? '' : '沟通顺畅，准时到店，对手法力度有要求，喜欢安静的房间。',
    objServiceTagList: at % 3 ? [] : tags,
    score: 5 - (at % 3),
  })),
  ...Array.from({ length: 14 }, (_, at) => {
    // Positions 0 and 7 rate account 3102, the other twelve rate 3002.
    const { id, realName } = accounts.find(at % 7 ? 3002 : 3102)!
    return {
      ...byMember(at),
      id: 7850 + at,
      appriseItemCode: 'staff',
      appriseId: id,
      appriseName: realName,
      createTime: ago(24 * (2 + at * 9)),
      content: at % 4 ? '手法很舒服，讲解也细致。' : '',
      score: 5 - (at % 4),
    }
  }),
  ...stores.rows.slice(0, 4).map(({ id, name }, at) => ({
    ...byMember(at),
    id: 7870 + at,
    appriseItemCode: 'store',
    appriseId: id,
    appriseName: name ?? '',
    createTime: ago(24 * (3 + at * 5)),
    content: '环境安静，前台很热情。',
    score: 5 - (at % 2),
  })),
  ...services.rows.slice(0, 5).map(({ id, goodsName }, at) => ({
    ...byMember(at + 3),
    id: 7880 + at,
    appriseItemCode: 'goods',
    appriseId: id,
    appriseName: goodsName ?? '',
    createTime: ago(24 * (1 + at * 6)),
    content: at % 2 ? '' : '做完皮肤很水润，第二天上妆也服帖。',
    score: 4,
  })),
])

// The keyword is looked for in the name of whoever or whatever was rated, not in the evaluator's.
// Without an `appriseId` all ratings of the kind are listed.
answer(getCommentList, ({ appriseItemCode, appriseId, keyWord = '', ...query }) =>
  paged(
    evaluations.value.filter(
      one =>
        one.appriseItemCode === appriseItemCode &&
        (appriseId === undefined || same(one.appriseId, appriseId)) &&
        one.appriseName!.includes(keyWord),
    ),
    query,
  ),
)
answer(getCommentDetail, id => evaluations.value.find(one => same(one.id, id)) ?? refuse('评价不存在'))

export const visits: Visits = {
  'pages/storeComment/storeComment': { as: 'companyAdmin' },
  'pages/storeComment/storeCommentDetail': { as: 'companyAdmin', query: { id: 7800 } },
  'pages/evaluationManagement/evaluationManagement': { as: 'companyAdmin' },
  'pages/storeEvaluationManagement/storeEvaluationManagement': { as: 'companyAdmin' },
}
