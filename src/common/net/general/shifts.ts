import { confirmedBy, del, get, type Id, once, post, strict } from '../endpoint'
import type { OnDutyDate, OnDutyEntry, OnDutyType, RosterQuery } from '../records/roster'
import type {
  BatchCmd,
  BoardQuery,
  NewScheduleType,
  ScheduleType,
  SchedulingBoard,
  SchedulingCmd,
  SchedulingGroup,
  SchedulingSheet,
  WeekQuery,
  WorksheetEntry,
} from '../records/shift'
import { type ApiReply, port_9100 } from '../Service'

const saysSuccess = ({ data }: ApiReply<string>) => data === 'success'

export const addScheduleList = once(confirmedBy(post<SchedulingCmd, string>(port_9100, '/scheduling'), saysSuccess))
export const batchScheduling = post<BatchCmd>(port_9100, '/scheduling/batchScheduling')
export const deleteScheduleMan = confirmedBy(del<Id, string>(port_9100, '/scheduling/{id}'), saysSuccess)
export const deleteScheduleType = del<Id>(port_9100, '/scheduleType/{id}', strict)
export const editSchedulingBoard = post<SchedulingBoard & { storeId: Id }>(
  port_9100,
  '/scheduling/ipad/daySheet/board',
  strict,
)
export const editSchedulingList = post<SchedulingSheet & { storeId: Id }>(port_9100, '/scheduling/ipad/daySheet/list')
export const getScheduleType = get<void, ScheduleType[] | null>(port_9100, '/scheduleType')
export const getScheduleWeek = get<WeekQuery & { status?: 0 }, SchedulingGroup[] | null>(port_9100, '/scheduling/week')
export const getSchedulinWorksheet = get<WeekQuery & { scheduleId: Id }, WorksheetEntry[] | null>(
  port_9100,
  '/scheduling/worksheet',
  strict,
)
export const getSchedulingBoard = get<BoardQuery, SchedulingBoard | null>(
  port_9100,
  '/scheduling/ipad/daySheet/board',
  strict,
)
export const getSchedulingDayList = get<RosterQuery, OnDutyEntry[] | null>(port_9100, '/scheduling/getOnDutyList')
export const getSchedulingList = get<BoardQuery, SchedulingSheet | null>(port_9100, '/scheduling/ipad/daySheet/list')
export const getSchedulingType = get<{ storeId: Id }, OnDutyType[] | null>(port_9100, '/scheduling/getScheduleTypeList')
export const getSchedulingWatch = get<RosterQuery, OnDutyDate[] | null>(port_9100, '/scheduling/getOnDutyDate')
export const getTodayScheduling = get<void>(port_9100, '/scheduling/todayScheduling')
export const getWorkSheet = get<WeekQuery & { status?: 0; scheduleId: Id }, WorksheetEntry[] | null>(
  port_9100,
  '/scheduling/worksheet',
)
export const scheduleTypeAddBatch = once(
  post<{ saveList: NewScheduleType[] }>(port_9100, '/scheduleType/scheduleType/addBatch', strict),
)
