/*
 * Keeps the shift types and a plan of who works when, and answers the requests that read or change
 * them. The plan is keyed by account id and date: shiftsOf fills a day on its first reading and
 * joins each entry to its type, while change replaces a day as a whole. Editors must therefore
 * hand change everything that is wanted for a day, not just the difference. Requests that name a
 * year and a week are first turned into seven dates, by one of two ways of counting.
 */
import {
  addScheduleList,
  batchScheduling,
  deleteScheduleMan,
  deleteScheduleType,
  editSchedulingBoard,
  editSchedulingList,
  getAllTechnicianList,
  getScheduleType,
  getScheduleWeek,
  getSchedulingBoard,
  getSchedulingList,
  getWorkSheet,
  scheduleTypeAddBatch,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { BoardDay, ScheduleType, SchedulingStatus } from '@/common/net/records/shift'
import { $day } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import { entryWeeks, mondayOf, personNumber, type Weeks, worksheetWeeks } from '@/common/utils/weeks'
import type { Visits } from '../kit'
import { answer, newId, refuse, sample, table } from '../kit/server'
import { type Account, accounts, me, ON_LEAVE } from './people'

/** Who works when. Bookings, the board and every worksheet read it here. */

export const shiftTypes = table<ScheduleType & { id: number }>(() => [
  { id: 21, name: '早班', startTimePoint: '09:00', endTimePoint: '18:00', color: '#B6D5FF' },
  { id: 22, name: '中班', startTimePoint: '10:00', endTimePoint: '20:00', color: '#FFC69B' },
  // counts as #FFB6D4
  { id: 23, name: '晚班', startTimePoint: '13:00', endTimePoint: '24:00' },
  { id: 24, name: '全天通班', startTimePoint: '09:00', endTimePoint: '21:00', color: '#90E993' },
  { id: 25, name: '培训', startTimePoint: '14:00', endTimePoint: '16:30', color: '#EEB1FC' },
])

interface Entry {
  id: Id
  typeId: Id
  /** 0 works, 1 rests. */
  status: 0 | 1
}

/** By whom the usual shift is another than 早班. */
const usual: Record<number, number> = { 3002: 24, 3102: 22, 3105: 23, 3107: 22, 3109: 24, 3309: 24 }
/** Shifts are set for two weeks, but for the day that nobody has thought of yet. */
const PLANNED = 14
const FORGOTTEN = 5

const set = sample<Record<string, Entry[]>>(() => ({}))

/**
 * Makes up a day on its first reading. With today as 0, days 0 to 13 get one shift except day 5,
 * and day 14 onwards starts empty. In the past one weekday is free: 3002 % 7 is 6, so that account
 * has no entry on past Saturdays.
 */
function planned({ id }: Account, date: string): Entry[] {
  const ahead = $day(date).diff($day().startOf('day'), 'day')
  if (ahead >= PLANNED || ahead === FORGOTTEN) return []
  // everybody has had a day off
  if (ahead < 0 && $day(date).day() === id % 7) return []
  return [{ id: newId(), typeId: usual[id] ?? 21, status: id === ON_LEAVE ? 1 : 0 }]
}

/** Those of a type that has been deleted are gone with it. */
export function shiftsOf(account: Account, date: string) {
  // change builds the same key, so dates must come as YYYY-MM-DD everywhere; another format would
  // open a second, separate day.
  const key = `${account.id} ${date}`
  // Only a missing day is planned. One that was emptied holds [] and stays empty, since ??= looks
  // for null or undefined alone.
  set.value[key] ??= planned(account, date)
  // Callers get copies with the type joined on, so altering a result leaves the plan as it was.
  // Entries of a deleted type stay stored and are merely passed over here.
  return set.value[key].flatMap(entry => {
    const type = shiftTypes.find(entry.typeId)
    return type ? { ...entry, type } : []
  })
}

/**
 * Overwrites the day with the wanted shifts. One without a status is left out, so a list with
 * nothing but nulls clears the day.
 */
function change(account: Account, date: string, wanted: { typeId: Id; status?: SchedulingStatus }[]) {
  // Read before the overwrite, so that a shift which stays keeps its id and can still be deleted
  // by the id a page has already received.
  const before = shiftsOf(account, date)
  set.value[`${account.id} ${date}`] = wanted.flatMap(({ typeId, status }) =>
    status === null || status === undefined
      ? []
      : {
          id: before.find(entry => same(entry.typeId, typeId))?.id ?? newId(),
          typeId,
          status: same(status, 1) ? 1 : 0,
        },
  )
}

export const techniciansOf = (storeId: unknown) =>
  accounts.rows.filter(
    ({ type, companyId, isDeleted }) => type === 'technician' && same(companyId, storeId) && !isDeleted,
  )

const dayNames = '日一二三四五六'
const nameOf = (date: string) => dayNames[$day(date).day()]
/**
 * Counts on from the given day without moving it to a Monday; callers that want a calendar week
 * pass its first day.
 */
const weekFrom = (monday: ReturnType<typeof $day>) =>
  Array.from({ length: 7 }, (_, at) => monday.add(at, 'day').format('YYYY-MM-DD'))

const daysOf = (date: string): BoardDay[] =>
  weekFrom(mondayOf($day(date))).map(one => ({ date: one, weekName: `星期${nameOf(one)}`, shortDate: one.slice(5) }))

/**
 * schedulingNum counts entries, not people: somebody who has the type on three of the dates adds
 * 3.
 */
const typesIn = (dates: string[]) =>
  shiftTypes.rows.map(type => ({
    ...type,
    schedulingNum: accounts.rows.flatMap(account =>
      dates.flatMap(date => shiftsOf(account, date).filter(({ typeId }) => same(typeId, type.id))),
    ).length,
  }))

// Nested by technician, day and type. There is a cell for each type, also where nothing is set:
// its status is null, which change drops again when the board is sent back.
answer(getSchedulingBoard, ({ date, storeId }) => {
  const weekList = daysOf(date)
  return {
    weekList,
    typeList: typesIn(weekList.map(one => one.date)),
    techList: techniciansOf(storeId).map(technician => ({
      id: technician.id,
      name: technician.realName,
      avatar: technician.avatar,
      weekList: weekList.map(one => ({
        schedulingList: shiftTypes.rows.map(({ id: typeId, name, color }) => {
          const entry = shiftsOf(technician, one.date).find(entry => same(entry.typeId, typeId))
          return {
            schedulingId: entry?.id,
            typeId,
            schedulingName: name,
            schedulingColor: color,
            status: entry?.status ?? null,
          }
        }),
      })),
    })),
  }
})

// The same plan as on the board, turned round: by type, then day, then technician.
answer(getSchedulingList, ({ date, storeId }) => {
  const weekList = daysOf(date)
  const typeList = typesIn(weekList.map(one => one.date))
  return {
    weekList,
    typeList,
    typeDataList: typeList.map(type => ({
      type,
      weekList: weekList.map(({ date, weekName }) => ({
        weekName,
        schedulingList: techniciansOf(storeId).map(technician => {
          const entry = shiftsOf(technician, date).find(({ typeId }) => same(typeId, type.id))
          return {
            id: entry?.id,
            techId: technician.id,
            techName: technician.realName,
            techAvatar: technician.avatar,
            status: entry?.status ?? null,
            startTimePoint: type.startTimePoint,
            endTimePoint: type.endTimePoint,
          }
        }),
      })),
    })),
  }
})

const personOf = (id: unknown) => accounts.find(id) ?? refuse('员工不存在')

// Cells carry no date of their own. They are matched to weekList by position, so both must keep
// the order in which the board was sent. People missing from techList keep their shifts.
answer(editSchedulingBoard, ({ techList, weekList }) => {
  for (const { id, weekList: cells } of listOf(techList))
    for (const [at, { schedulingList }] of listOf(cells).entries())
      change(personOf(id), weekList![at]!.date, listOf(schedulingList))
})

// Collects one technician's status from all the type blocks before calling change. Saving block by
// block would leave only the last type, because each call replaces the whole day.
answer(editSchedulingList, ({ typeDataList, weekList, storeId }) => {
  for (const technician of techniciansOf(storeId))
    for (const [at, { date }] of listOf(weekList).entries())
      change(
        technician,
        date,
        listOf(typeDataList).map(({ type, weekList: cells }) => ({
          typeId: type.id,
          status: listOf(cells?.[at]?.schedulingList).find(({ techId }) => same(techId, technician.id))?.status,
        })),
      )
})

/** Who works another shift on one of the days is in the way. */
answer(batchScheduling, ({ techs, type, beginDate, endDate, cover }) => {
  // Both ends count: from the 1st to the 7th the difference is 6, which makes 7 dates.
  const dates = Array.from({ length: $day(endDate).diff($day(beginDate), 'day') + 1 }, (_, at) =>
    $day(beginDate).add(at, 'day').format('YYYY-MM-DD'),
  )
  // Looks up everybody before the first change, so that an unknown id is refused while the plan is
  // still untouched.
  const people = techs.map(personOf)
  // Only the type is compared, so a day of rest entered under another type is in the way as well.
  const inTheWay = people.filter(person =>
    dates.some(date => shiftsOf(person, date).some(({ typeId }) => !same(typeId, type))),
  )
  // Names in the answer mean that nothing was set. With cover the days are overwritten and the
  // answer stays empty.
  if (inTheWay.length && !cover) return inTheWay.map(({ realName }) => realName)
  for (const person of people) for (const date of dates) change(person, date, [{ typeId: type, status: 0 }])
})

answer(getScheduleType, () => shiftTypes.rows)
answer(scheduleTypeAddBatch, ({ saveList }) => {
  for (const type of saveList) {
    // Relies on add putting the new row first: N, 21, 22 becomes 21, 22, N. Done after each add,
    // this keeps several new types in the order of saveList.
    shiftTypes.add(type)
    // the server tells them in the order in which they were made
    shiftTypes.rows.push(shiftTypes.rows.shift()!)
  }
})
answer(deleteScheduleType, id => shiftTypes.remove(id))

/** The days of the week that a page has counted to from today's. */
function countedFrom(weeks: Weeks, year: unknown, week: unknown) {
  const now = weeks.current()
  // A year counts as 52 weeks here. If now is week 50, week 2 of the next year is 52 + 2 - 50 = 4
  // weeks ahead.
  return weekFrom($day(now.first).add((Number(year) - now.year) * 52 + Number(week) - now.week, 'week'))
}

/**
 * The commas at the end make whole codes match: 0,12 takes in 0,12,34, but 0,12,3 does not.
 */
const chain = () =>
  accounts.rows.filter(
    ({ type, companyCode, isDeleted }) =>
      type === 'technician' && !isDeleted && `${companyCode},`.startsWith(`${me().companyCode},`),
  )

// Nested by day and type, with the people of all stores below the signed-in user's company. Status
// goes out as a string here, unlike on the board.
answer(getScheduleWeek, ({ year, week }) =>
  countedFrom(entryWeeks, year, week).map(date => ({
    data: shiftTypes.rows.map(({ id }) => ({
      schedulingVos: chain().flatMap(technician =>
        shiftsOf(technician, date)
          .filter(({ typeId }) => same(typeId, id))
          .map(entry => ({
            id: entry.id,
            weekName: `周${nameOf(date)}`,
            status: `${entry.status}`,
            scheduleTypeId: id,
            scheduleTypeName: entry.type.name,
            scheduleStaff: technician.id,
            name: technician.realName,
            avatar: technician.avatar,
          })),
      ),
    })),
  })),
)
answer(getAllTechnicianList, ({ year, week }) =>
  chain()
    .filter(({ isLocked }) => !isLocked)
    .map(technician => ({
      id: technician.id,
      name: technician.realName,
      avatar: technician.avatar,
      accountStatus: 'valid',
      shiftVos: countedFrom(entryWeeks, year, week).flatMap(date =>
        shiftsOf(technician, date).map(({ type }) => ({
          schedulingDate: `周${nameOf(date)}`,
          schedulingShift: type.name,
        })),
      ),
    })),
)
answer(addScheduleList, ({ scheduleDate, scheduleTypeId, scheduleStaffs }) => {
  // The day's other shifts are passed along because change would drop them. The added type is
  // filtered out first, so adding it twice gives one entry, and a rest of that type turns into
  // work.
  for (const person of scheduleStaffs.map(personOf))
    change(person, scheduleDate, [
      ...shiftsOf(person, scheduleDate).filter(({ typeId }) => !same(typeId, scheduleTypeId)),
      { typeId: scheduleTypeId, status: 0 },
    ])
  return 'success'
})
answer(deleteScheduleMan, id => {
  // Just an id is sent, so the stored days are searched directly. An entry can be found once its
  // day has been read, as that is when it gets its id.
  const all = Object.entries(set.value)
  const [key] = all.find(([, entries]) => entries.some(entry => same(entry.id, id))) ?? refuse('排班不存在')
  set.value[key] = set.value[key]!.filter(entry => !same(entry.id, id))
  return 'success'
})

/** The Monday whose number of a person's shifts this is. */
const personMonday = (year: unknown, week: unknown) => {
  // Takes the Monday of the week with 7 January as an anchor and moves by the difference in
  // numbers: if the anchor is number 2, week 5 lies 3 weeks later.
  const first = mondayOf($day(`${year}-01-07`))
  return first.add(Number(week) - personNumber(first), 'week')
}

/**
 * Starts with Sunday, as day() gives 0 for it.
 */
const weekdays = ['SUNDAY', 'MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY']

/**
 * Pages that ask here count weeks in two ways. One's own worksheet is told by its `status`; the store's staff look at a
 * colleague's shifts, the company at its technicians' worksheets.
 */
answer(getWorkSheet, ({ year, week, status, scheduleId }) => {
  // Only the presence of status matters. Its value filters nothing, so days of rest are in the
  // answer too.
  const isCounted = status !== undefined || me().type === 'companyAdmin'
  const dates = isCounted ? countedFrom(worksheetWeeks, year, week) : weekFrom(personMonday(year, week))
  const person = personOf(scheduleId)
  return dates.flatMap(date =>
    shiftsOf(person, date).map(entry => ({
      scheduleTypeId: entry.typeId,
      scheduleTypeName: entry.type.name,
      scheduleDate: date,
      weekName: weekdays[$day(date).day()],
      status: entry.status,
      startTimePoint: entry.type.startTimePoint,
      endTimePoint: entry.type.endTimePoint,
    })),
  )
})

const startDate = $day().format('YYYY/M/D')
export const visits: Visits = {
  'pages/singStore-scheduling/singStore-scheduling': { as: 'storeAdmin' },
  'pages/singStore-scheduling/settingPopup': { as: 'storeAdmin', query: { startDate } },
  'pages/beautician-mine/myWorksheet/index': { as: 'technician' },
  'pages/singStore-scheduling/batchScheduling': {
    query: { startDate },
    taps: ['中班', '选择美容师', '方婷', '周敏', '阿依古丽·买买提江', '确认'],
  },
}
