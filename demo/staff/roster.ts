/*
 * Answers three read requests about duty: the shift types, the people of one day grouped by type,
 * and a mark per type for each day of a month. Both dated answers go through onDuty, which narrows
 * the store's technicians to the one asked for, if any, and flattens their shiftsOf entries. A day
 * that nobody has read before is thereby filled in the same plan that the scheduling answers
 * change.
 */
import { getSchedulingDayList, getSchedulingType, getSchedulingWatch } from '@/common/net/generalApi'
import type { RosterQuery } from '@/common/net/records/roster'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { shiftsOf, shiftTypes, techniciansOf } from './shifts'

/** Who is on duty in a store, day by day: the shifts that were set, read only. */

function onDuty({ storeId, technicianId }: RosterQuery, date: string) {
  const asked = techniciansOf(storeId).filter(({ id }) => !technicianId || same(id, technicianId))
  return asked.flatMap(technician => shiftsOf(technician, date).map(entry => ({ ...entry, technician })))
}

answer(getSchedulingType, () => shiftTypes.rows.map(({ id, name }) => ({ id, name })))

answer(getSchedulingDayList, query => {
  const date = $day(query.date).format('YYYY-MM-DD')
  const found = onDuty(query, date)
  const listed = (of: typeof found) => of.map(({ technician }) => ({ techName: technician.realName }))
  const working = shiftTypes.rows.flatMap(({ id: typeId, name, startTimePoint, endTimePoint }) => {
    // Status 0 means working, hence the negation. A type nobody works that day gives an empty list
    // and is dropped.
    const techVoList = listed(found.filter(entry => same(entry.typeId, typeId) && !entry.status))
    return techVoList.length ? { typeId, name, date, startTimePoint, endTimePoint, techVoList } : []
  })
  const resting = listed(found.filter(({ status }) => status))
  return resting.length ? [...working, { typeId: '', name: '休假', date, techVoList: resting }] : working
})

answer(getSchedulingWatch, query => {
  const first = $day(query.date).startOf('month')
  return Array.from({ length: first.daysInMonth() }, (_, day) => {
    const found = onDuty(query, first.add(day, 'day').format('YYYY-MM-DD'))
    // Object.fromEntries keeps the last pair of a key, so rests (1) are sorted before work (0):
    // [21, 1], [21, 0] ends as 21: 0.
    const marks = found.map(({ typeId, status }) => [typeId, status] as const)
    // a shift that one works and another rests counts as worked
    return { scheduleTypeList: Object.fromEntries(marks.sort(([, a], [, b]) => b - a)) }
  })
})

export const visits: Visits = { 'pages/watchList/watchList': {} }
