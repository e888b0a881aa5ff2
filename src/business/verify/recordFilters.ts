import type { VerifyRecordQuery, VerifyType } from '@/common/net/records/verify'
import type { FilterSection } from '@/components/lists/filters'
import { ways } from './states'

/** What the lists of consumptions are narrowed by. */
type Marks = Pick<VerifyRecordQuery, 'typeList' | 'statusList'>

export const noMarks = (): Marks => ({ typeList: [], statusList: [] })

export const kinds = Object.entries(ways).map(([code, name]) => ({ code: code as VerifyType, name }))

export const recordSections: FilterSection<Marks>[] = [
  { title: '消耗方式', key: 'typeList', options: kinds },
  {
    title: '回撤状态',
    key: 'statusList',
    options: ['待审核', '已同意', '已拒绝'].map((name, at) => ({ code: `${at + 1}`, name })),
  },
]
