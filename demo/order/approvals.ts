/*
 * Answers the list of requests that wait for approval or have been decided, and the two decisions
 * on them. Both decisions run through `decide`, which writes the result into the row that the list
 * filters, so a decided request leaves the pending ones at once.
 */
import { businessExamineAgree, businessExamineRefuse, getExamineList } from '@/common/net/generalApi'
import type { BusinessExamine } from '@/common/net/records/approval'
import type { Id } from '@/common/net/records/common'
import { now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { me } from '../staff/people'
import { ago } from './orderSeeds'

/** What stores want to do, and who has allowed it. */

const seeds: [dataType: string, businessId: Id, title: string][] = [
  ['order', 88010, '林晓燕的深层补水护理，优惠 60 元'],
  ['suit', 601, '冬日焕新套装上架'],
  ['diary', 1, '敏感肌修复日记'],
  ['service', 8001, '热石背部放松与肩颈深层舒缓联合护理（含草本精油导入，周末专场）'],
]

export const approvals = table<BusinessExamine>(() =>
  Array.from({ length: 20 }, (_, at) => {
    const [dataType, businessId, title] = seeds[at % 4]!
    // The first 13 are pending. After them the results alternate: index 13 gives '2', refused, and
    // index 14 gives '1', agreed.
    const status = at < 13 ? '0' : `${(at % 2) + 1}`
    return {
      id: 5201 + at,
      dataType,
      title,
      businessId,
      status,
      createTime: ago(at * 5 + 2),
      ...(status !== '0' && { realName: '高远', updateTime: ago(at * 5) }),
    }
  }),
)

/** All of them come from one store. */
const STORE = 34
// Dates are compared as text. A missing begin date lets everything through, as no string sorts
// before the empty one. The end date is inclusive because the time is cut off before comparing;
// without an end date '9' stands in, which sorts after a year such as 2025.
answer(getExamineList, ({ status: asked, storeId = STORE, beginDate, endDate, ...query }) =>
  paged(
    approvals.rows.filter(
      ({ status, createTime = '' }) =>
        (!asked || status === asked) &&
        same(storeId, STORE) &&
        createTime >= (beginDate ?? '') &&
        createTime.slice(0, 10) <= (endDate || '9'),
    ),
    query,
  ),
)

function decide([id]: [Id], status: string) {
  const one = approvals.find(id) ?? refuse('审核记录不存在')
  // A decision is final: a second one would overwrite who decided and when.
  if (one.status !== '0') refuse('该申请已审核')
  Object.assign(one, { status, realName: me().realName, updateTime: now() })
}
answer(businessExamineAgree, ({ operationIdList }) => decide(operationIdList, '1'))
answer(businessExamineRefuse, ({ operationIdList }) => decide(operationIdList, '2'))

const as = 'companyAdmin'
export const visits: Visits = {
  'pages/examine/examine': { as },
  'pages/storeManage/examine': { as, query: { storeId: STORE } },
}
