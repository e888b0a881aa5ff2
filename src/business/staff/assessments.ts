import type { AssessRecord } from '@/common/net/records/assessment'
import { same } from '@/common/utils/same'

/** How somebody was assessed. */
export const styleOf = (code: unknown) => ['实操', '考试'].find((_, at) => same(code, at)) ?? '其他'

type Assessed = Pick<AssessRecord, 'result'>
export const hasPassed = ({ result }: Assessed) => result === 'pass' || result === '通过'
export const hasFailed = ({ result }: Assessed) => result === 'un_pass' || result === '不通过'
