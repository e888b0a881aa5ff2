/*
 * Checks that a change made through one request shows in the answers of others. A newcomer is
 * followed from role and account to sign-in, lock and deletion; then a week of shifts is set in
 * three ways and read back through four requests by weeksOf; last, an entry is added and deleted
 * on the company's side. Each test starts signed in as a store admin, and the last one switches to
 * the company admin itself.
 */
import { beforeEach, expect, test } from 'vitest'
import { open } from '#demo/kit/testing'
import {
  addRole,
  addScheduleList,
  addUser,
  batchScheduling,
  companyUserLogin,
  deleteScheduleMan,
  delUser,
  editSchedulingBoard,
  editSchedulingList,
  getAllCompanyRoleOperator,
  getScheduleWeek,
  getSchedulingBoard,
  getSchedulingList,
  getSchedulinWorksheet,
  getStaffPage,
  getWorkSheet,
  lockedSysUser,
} from '@/common/net/generalApi'
import { initialPassword } from '@/common/net/settings'
import { $day } from '@/common/utils/day'
import { entryWeeks, personWeek, worksheetWeeks } from '@/common/utils/weeks'
import { seatsAt } from '../booking/bookingSeats'

/** Staff, roles and shifts are one world: what is changed at one end shows at the other. */

const as = (role: 'storeAdmin' | 'companyAdmin') => open('pages/singStore-home/change-account', {}, { as: role })
beforeEach(() => as('storeAdmin'))

test('somebody new signs in with what their role opens, until they are locked or deleted', async () => {
  await addRole({ name: '预约专员', dataScope: 2, menuIds: '1110,1310' })
  const roles = await getAllCompanyRoleOperator({ companyId: 34 })
  const roleIds = `${roles.data!.find(({ name }) => name === '预约专员')!.id}`
  const mobilePhone = '13912345678'
  const profile = { companyId: 34, name: '丁一', realName: '丁一', avatar: '', mobilePhone, birthday: '', skillIds: '' }
  await addUser({ ...profile, roleIds, jobStatus: 0, type: 'staff' })

  // A function, because the same sign-in is tried as a working, a locked and a deleted account.
  const signIn = () => companyUserLogin({ account: mobilePhone, password: initialPassword } as never)
  const user = (await signIn()).data!.companyUserLoginVo!
  expect(user.permissions.sort()).toEqual([
    'singStoreHomeBusinessData',
    'singStoreHomeShow',
    'singStoreStagingBook',
    'singStoreStagingBookManage',
    'singStoreStagingShow',
  ])

  const { id } = user.companyUserVo
  await lockedSysUser(id)
  await expect(signIn()).rejects.toMatchObject({ msg: '账号已被锁定，请联系管理员' })
  // The account is still locked at this point, so the message expected next also shows that
  // deletion is looked at before the lock.
  await delUser(id)
  await expect(signIn()).rejects.toMatchObject({ msg: '账号密码错误' })
  const page = await getStaffPage({ pageNum: 1, pageSize: 50, keyword: '丁一', jobStatus: '' })
  expect(page.data!.list).toEqual([])
})

/**
 * If weeks start on Sunday, eight days on is the Monday of next week. The whole week then lies
 * ahead, clear of the free weekdays that past days have.
 */
const monday = $day().startOf('week').add(8, 'day')
const day = (at: number) => monday.add(at, 'day').format('YYYY-MM-DD')
const techs = [3002, 3102]

/** The shifts of somebody's week, as each of the pages asks for them. */
async function weeksOf(id: number) {
  // Asks with the fourth day on purpose: any date has to lead to the week that contains it.
  const board = await getSchedulingBoard({ date: day(3), storeId: 34 })
  const onBoard = board
    .data!.techList!.find(one => one.id === id)!
    .weekList!.map(({ schedulingList }) =>
      schedulingList!
        .filter(({ status }) => status === 0)
        .map(({ schedulingName }) => schedulingName)
        .join(),
    )
  const sheet = await getSchedulingList({ date: day(3), storeId: 34 })
  const inSheet = sheet.data!.weekList!.map((_, at) =>
    sheet
      .data!.typeDataList!.filter(({ weekList }) =>
        weekList![at]!.schedulingList!.some(({ techId, status }) => techId === id && status === 0),
      )
      .map(({ type }) => type.name)
      .join(),
  )
  // The worksheet is asked by year and week number, so the distance from the current week is
  // worked out first and then turned into that week's numbers.
  const ahead = monday.diff($day(worksheetWeeks.current().first), 'week')
  const shown = worksheetWeeks.current(ahead)
  const own = await getWorkSheet({ year: shown.year, week: shown.week, status: 0, scheduleId: id })
  // Here weeks are numbered in another way, so the numbers come from personWeek and no status is
  // sent.
  const person = personWeek(day(0), day(6))
  const ofPerson = await getSchedulinWorksheet({ year: person.year, week: person.week, scheduleId: id })
  const byDay = (rows: typeof own) =>
    Array.from({ length: 7 }, (_, at) =>
      rows
        .data!.filter(({ scheduleDate }) => scheduleDate === day(at))
        .map(({ scheduleTypeName }) => scheduleTypeName)
        .join(),
    )
  // Board and sheet were filtered for status 0, the worksheets were not. The four agree as long as
  // nobody rests in this week.
  const all = [onBoard, inSheet, byDay(own), byDay(ofPerson)]
  expect(all).toEqual(all.map(() => onBoard))
  return onBoard
}

test('shifts that are set at one place are the same at every other', async () => {
  const cmd = { techs, type: 21, beginDate: day(0), endDate: day(6) }
  // Both usually work a type other than 21, so the first try only returns names. The second, with
  // cover, sets the shifts.
  expect((await batchScheduling(cmd)).data).toBeTruthy()
  expect((await batchScheduling({ ...cmd, cover: true })).data).toBeFalsy()
  const early = Array.from({ length: 7 }, () => '早班')
  expect(await weeksOf(3002)).toEqual(early)

  const board = (await getSchedulingBoard({ date: day(0), storeId: 34 })).data!
  const cell = board.techList!.find(({ id }) => id === 3002)!.weekList![1]!
  // Null takes a shift off, so the second day changes from type 21 to 23. The rest of the board
  // goes back as it came, and the other technician must stay as before.
  for (const entry of cell.schedulingList!) entry.status = entry.typeId === 23 ? 0 : null
  await editSchedulingBoard({ ...board, storeId: 34 })
  expect(await weeksOf(3002)).toEqual(early.with(1, '晚班'))
  expect(await weeksOf(3102)).toEqual(early)
  const isFree = (time: string) => seatsAt(34, day(1), time).technicians.find(one => one.technician.id === 3002)!.seat
  // Type 23 runs from 13:00 to 24:00: no seat at 10:00, one at 22:00.
  expect([isFree('10:00'), isFree('22:00')]).toEqual([0, 1])

  const sheet = (await getSchedulingList({ date: day(0), storeId: 34 })).data!
  // Clears type 21 on the third day for the whole store, hence the gap at index 2.
  for (const entry of sheet.typeDataList![0]!.weekList![2]!.schedulingList!) entry.status = null
  await editSchedulingList({ ...sheet, storeId: 34 })
  expect(await weeksOf(3102)).toEqual(early.with(2, ''))
})

test("the company's entries of this week are those of its stores", async () => {
  await as('companyAdmin')
  const date = $day().format('YYYY-MM-DD')
  const { year, week } = entryWeeks.current()
  const entries = async () =>
    (await getScheduleWeek({ year, week }))
      .data!.flatMap(({ data }) => data!.flatMap(({ schedulingVos }) => schedulingVos!))
      .filter(one => one.scheduleTypeId === 25)
  // Type 25 is nobody's usual shift, so the filter above leaves just the entry added here.
  await addScheduleList({ scheduleDate: date, scheduleTypeId: 25, scheduleStaffs: [3002] })
  const [added] = await entries()
  expect(added).toMatchObject({ scheduleStaff: 3002, weekName: `周${'日一二三四五六'[$day().day()]}`, status: '0' })
  expect((await deleteScheduleMan(added!.id)).data).toBe('success')
  expect(await entries()).toEqual([])
})
