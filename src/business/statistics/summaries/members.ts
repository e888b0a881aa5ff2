import { getMemberOperatorlist, type getMenberStatisticsDetail } from '@/common/net/generalApi'
import type { CountedMembersQuery } from '@/common/net/records/member'
import type { DayChart } from './days'
import type { Asked } from './summary'

/** Members whom a summary counts. */

type CountedAs = CountedMembersQuery['statisticsType']

/** Column by column, what its members are counted as. */
export const membersBy =
  (...types: CountedAs[]) =>
  ({ pageNum, pageSize, date, column }: Asked) =>
    getMemberOperatorlist({ pageNo: pageNum, pageSize, dateType: date, statisticsType: types[column] })

/** A technician's own through a month, each kind under its name. */
export const memberDays = (
  ask: typeof getMenberStatisticsDetail,
  kinds: Partial<Record<NonNullable<CountedAs>, string>>,
) =>
  Object.entries(kinds).map(
    ([itemType, name]): DayChart => ({
      name,
      unit: '数量/位',
      figures: [['数量', 'count']],
      entries: date => ask({ dateType: 2, itemType, date }),
      full: true,
    }),
  )
