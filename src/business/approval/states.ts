import type { BusinessExamine } from '@/common/net/records/approval'
import { same } from '@/common/utils/same'

type Approval = Pick<BusinessExamine, 'status'>

export const waits = ({ status }: Approval) => same(status, 0)
const isApproved = ({ status }: Approval) => same(status, 1)

export const stateOf = (one: Approval) => (waits(one) ? '待审核' : isApproved(one) ? '审核通过' : '审核拒绝')
export const toneOf = (one: Approval) => ({ wait: waits(one), bad: !waits(one) && !isApproved(one) })
