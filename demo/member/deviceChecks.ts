/*
 * Answers the requests for skin checks from one shared table of sample checks. A check knows its
 * member by id alone, so each answer first joins in the member's name, avatar and store. The two
 * lists are filtered after that join and before paging, since they search by the joined name.
 */
import { getCheckRecordRecord, getCheckRecordRecordInfo } from '@/common/net/generalApi'
import { getCheckRecord } from '@/common/net/orderApi'
import type { CheckRecord } from '@/common/net/records/check'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { advice, checkOf, checks, indices, pictures, rates } from './memberFigures'
import { members } from './members'

/** The members' checks as the stores list them. */

const named = (check: CheckRecord) => {
  // A check whose member is not found gets an empty name, so that the `includes` in the lists
  // still has a string to work on.
  const { nickname = '', avatar, storeId } = members.find(check.memberId) ?? {}
  return { ...check, memberName: nickname, avatar, storeId }
}

/**
 * For the product `mc` a rate goes out as a fraction: 62 becomes 0.62. Pictures repeat after three
 * indices and advice after four.
 */
const told = (check: CheckRecord) => ({
  ...named(check),
  recordResultInfoVos: indices.slice(0, 5).map((name, at) => ({
    name,
    rate: check.product === 'mc' ? rates[at]! / 100 : rates[at],
    img: pictures[at % 3],
    suggest: advice[at % 4],
  })),
})
// Without a `companyId` the checks of all stores stay in.
answer(getCheckRecordRecord, ({ memberName, companyId, ...query }) =>
  paged(
    checks.rows
      .map(told)
      .filter(one => one.memberName.includes(memberName) && (!companyId || same(one.storeId, companyId))),
    query,
  ),
)
answer(getCheckRecordRecordInfo, ({ checkId }) => told(checkOf(checkId)))

answer(getCheckRecord, ({ checkType, keyword, ...query }) =>
  paged(
    checks.rows
      .filter(one => one.checkType === checkType)
      .map(one => ({
        ...named(one),
        deviceName: '智能皮肤检测仪',
        updateTime: one.createTime,
        recommendation: '每周两次补水护理，四周后复测；期间避免去角质和高温环境。',
      }))
      .filter(({ memberName }) => memberName.includes(keyword)),
    query,
  ),
)

export const visits: Visits = {
  'pages/checkManagement/checkManagement': { as: 'companyAdmin' },
  'pages/checkManagement/checkDetail': { as: 'companyAdmin', query: { checkId: 6100 } },
  'pages/checkRecord/checkRecord': { as: 'companyAdmin' },
  'pages/checkRecord/checkRecordDetail': { as: 'companyAdmin', query: { id: 6100 } },
}
