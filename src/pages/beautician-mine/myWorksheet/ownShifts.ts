import { colorOf } from '@/business/shifts/shifts'
import type { Id } from '@/common/net/records/common'
import type { SchedulingSheet } from '@/common/net/records/shift'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'

/** By the server's name for a day; one without a picture counts as a Sunday. */
const days: Record<string, { short: string; picture?: string }> = {
  星期一: { short: 'Mon', picture: '一' },
  星期二: { short: 'Tue', picture: '二' },
  星期三: { short: 'Wed', picture: '三' },
  星期四: { short: 'Thu', picture: '四' },
  星期五: { short: 'Fri', picture: '五' },
  星期六: { short: 'Sat', picture: '六' },
  星期日: { short: 'Sun', picture: '日' },
}

/** Somebody's shifts out of a store's week, shift by shift. What isn't stored yet is no shift. */
export const ownShifts = ({ typeDataList }: SchedulingSheet, userId: Id) =>
  listOf(typeDataList).flatMap(({ type, weekList }) =>
    listOf(weekList).flatMap(({ weekName, schedulingList }) =>
      listOf(schedulingList)
        .filter(({ id, techId }) => id && same(techId, userId))
        .map(({ id, startTimePoint, endTimePoint }) => ({
          id,
          name: type.name,
          color: colorOf(type.color),
          time: [startTimePoint, endTimePoint].filter(Boolean).join('-'),
          ...(days[weekName ?? ''] ?? { short: 'Sun' }),
        })),
    ),
  )
