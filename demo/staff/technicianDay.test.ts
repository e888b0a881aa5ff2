/*
 * Follows a technician through the requests of a working day: services and income, reports, review
 * tasks and greetings. Each test signs in by itself, then makes a change through a request or
 * directly in the shared consumptions table, and reads the result back. Sample data is already
 * there, so the tests compare before with after or expect the samples next to what is new.
 */
import { expect, test } from 'vitest'
import { signInAs } from '#demo/kit/sessions'
import { emptyGreeting, greetingCmd } from '@/business/greeting/form'
import { membersOf } from '@/business/greeting/recipients'
import { getConsumePageStore, getConsumeStatistics, getOSTargetStatistics } from '@/common/net/dashboardApi'
import {
  addGreetingRecord,
  addReport,
  getReportList,
  getReviewDetailList,
  getReviewList,
  getTechMyIncomeDetail,
  getTechnicianWalletStatistics,
  getTodayData,
  greetingRecord,
  greetingRecordDetail,
  reviewFinish,
} from '@/common/net/generalApi'
import { $day, today } from '@/common/utils/day'
import { consumptions, lineOf, recordOf } from '../verify/consumptions'

/**
 * Has to be the account that signInAs('technician') signs in: income and report are asked without
 * an id, yet must rise by what is recorded under this one.
 */
const ZHOU = 3002
const day = { storeId: 34, techId: ZHOU, beginDate: today(), endDate: today() }
const month = $day().format('YYYY-MM')

test('what a technician serves today counts in the figures, the income and the report', async () => {
  signInAs('technician')
  // Reads the same day from three sources. Number turns texts into amounts and makes a missing one
  // NaN, which fails the comparison.
  const look = async () => {
    const [figures, income, report] = await Promise.all([
      getConsumeStatistics(day),
      getTechnicianWalletStatistics(month),
      getTodayData(),
    ])
    return [figures.data?.serviceVerifyAmount, income.data?.manualCommission, report.data?.verifyAmount].map(Number)
  }
  const before = await look()
  const createTime = $day().format('YYYY-MM-DD HH:mm:ss')
  const served = { storeId: 34, customerId: 503, verifyType: 'service', createTime } as const
  const itemList = [lineOf(7001, 300, [{ techId: ZHOU, serviceFee: 20 }])]
  // Written straight into the shared table, at its front, where the last check of this test
  // expects it. The current time puts it into today as well as this month.
  consumptions.rows.unshift({ id: 1, ...recordOf({ ...served, itemList }) })
  const after = await look()
  // Subtracting decimals leaves traces, such as 0.3 - 0.1 = 0.19999999999999998, so differences
  // are rounded to two places. The price of 300 shows in figures and report, the fee of 20 in the
  // income.
  expect(after.map((amount, at) => Math.round((amount - before[at]!) * 100) / 100)).toEqual([300, 20, 300])
  const rows = await getConsumePageStore({ ...day, customerKeyWord: '', current: 1, itemType: 'service' })
  expect(rows.data?.records[0]).toMatchObject({ customerName: '欧阳若曦' })
})

test('income and target have something to show', async () => {
  signInAs('technician')
  const { data } = await getTechMyIncomeDetail({ pageNum: 1, month, date: 2 })
  expect(data?.records.length).toBeGreaterThan(3)
  const target = await getOSTargetStatistics({ dateType: 'month', beginDate: `${month}-01`, techId: ZHOU })
  expect(Number(target.data?.completedPercentage)).toBeGreaterThan(0)
})

test('a report that was sent is the latest of its writer', async () => {
  signInAs('technician')
  await addReport({ type: 'technician', completeJob: '盘点' })
  const { data } = await getReportList({ pageNum: 1 })
  // Two characters are enough to tell the reports apart. The new one must come first, ahead of
  // both samples.
  expect(data?.records.map(({ completeJob, creatorName }) => [completeJob?.slice(0, 2), creatorName])).toEqual([
    ['盘点', '周敏'],
    ['上午', '周敏'],
    ['门店', '周敏'],
  ])
})

test('with the last result a task is done', async () => {
  signInAs('technician')
  const progress = async () => {
    const { data } = await getReviewList({ pageNum: 1 })
    // Put as status, done and all, so '0 1/3' is an open review with one of three tasks done.
    return data?.records.map(({ status, doneTaskCount, allTaskCount }) => `${status} ${doneTaskCount}/${allTaskCount}`)
  }
  expect(await progress()).toEqual(['0 1/3', '1 1/1', '2 1/2'])
  const { data } = await getReviewDetailList({ pageNum: 1, reviewId: 9501 })
  // A remark marks a task that has its result. Only the two without one are finished, which takes
  // 1/3 to 3/3 and the status from 0 to 1.
  for (const { id, remark } of data!.records) if (!remark) await reviewFinish({ reviewInfoId: id, remark: '好' })
  expect((await progress())?.[0]).toBe('1 3/3')
})

test('a greeting to a grade reaches its members, at once or later', async () => {
  signInAs('technician')
  const gold = { id: 23, name: '金卡会员', statisticsType: 'sleep' as const }
  // The members are loaded first because the form carries them along, and they are what the sent
  // record is compared with. The 2 is the same kind of recipient as recipientIndex below.
  const childrenList = await membersOf(2, gold, '')
  const form = { ...emptyGreeting(), title: '你好', recipient: [{ ...gold, childrenList }], recipientIndex: 2 as const }
  // Sending gives no id that is used here, so the newest record is taken, which must come first in
  // the list. It is read anew after each sending.
  const latest = async () => (await greetingRecord({ current: 1, size: 10 })).data!.records[0]!
  await addGreetingRecord(greetingCmd(form))
  const { data } = await greetingRecordDetail({ greetingId: (await latest()).id })
  expect(childrenList?.[0]).toMatchObject({ nickname: '林晓燕' })
  expect(data!.recipientVoList!.map(({ nickname }) => nickname)).toEqual(childrenList!.map(({ nickname }) => nickname))
  // The same form with a time set: the record is there at once, but its status stays '0'.
  await addGreetingRecord(greetingCmd({ ...form, isTimingSend: '1', sendTime: '2027-01-01 09:00:00' }))
  expect(await latest()).toMatchObject({ sendStatus: '0', sendTime: '2027-01-01 09:00:00' })
})
