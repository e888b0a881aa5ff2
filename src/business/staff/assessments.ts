import type { AssessRecord } from '@/common/net/records/assessment'
import { same } from '@/common/utils/same'
import { byPlace } from '@/components/forms/options'

/** How somebody was assessed. */
export const styles = byPlace(['实操', '考试', '其他'])
export const styleOf = (code: unknown) => styles.find(style => same(style.code, code))?.name ?? '其他'

type Assessed = Pick<AssessRecord, 'result'>
/** On a technician's own pages, which take the words as well as the code. */
export const hasPassed = ({ result }: Assessed) => result === 'pass' || result === '通过'
export const hasFailed = ({ result }: Assessed) => result === 'un_pass' || result === '不通过'
