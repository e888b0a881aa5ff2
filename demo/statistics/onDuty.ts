/*
 * Answers how many technicians are at work or on leave, and who they are. Counts and list both go
 * through `technicians`, so the list for a status is as long as its count says. Status 0 means at
 * work, 1 on leave and 2 everybody; an account without a `workState` counts as 0.
 */
import { getStoreTechStatisticsCount, getTechnicianSchedule } from '@/common/net/generalApi'
import type { DutyStatus } from '@/common/net/records/onDuty'
import { today } from '@/common/utils/day'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { accounts } from '../staff/people'

/** Which technicians are at work, and which on leave. */

const technicians = (status: DutyStatus) =>
  accounts.rows.filter(({ type, workState = 0 }) => type === 'technician' && (status === 2 || workState === status))

answer(getStoreTechStatisticsCount, () => ({
  workCount: technicians(0).length,
  vacationCount: technicians(1).length,
  sumCount: technicians(2).length,
}))
// The hours are the same for every row, and the day is that of the call.
answer(getTechnicianSchedule, query =>
  paged(
    technicians(query.status).map(({ id, realName, avatar, mobilePhone }) => ({
      id,
      avatar,
      technicianName: realName,
      scheduleDate: `${today()} 09:00-18:00`,
      mobilePhone,
    })),
    query,
  ),
)

export const visits: Visits = {
  'pages/technicianDataStatistics/technicianDataStatistics': { as: 'companyAdmin' },
  'pages/technicianDataStatistics/history/history': { as: 'companyAdmin' },
}
