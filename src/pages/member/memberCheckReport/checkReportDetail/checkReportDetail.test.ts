import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  getAllCheckRecordList,
  getCheckRecordDetail,
  getCheckRecordDetailListMeiCe,
  getCheckRecordDetailMeiCe,
  getCheckRecordDetailYiYuan,
  getCheckRecordDetailYiYuanInfo,
} from '@/common/net/generalApi'
import { detailLine, levelStatus } from './checkInfo'

const start = (checkDeviceType?: string) =>
  open('pages/member/memberCheckReport/checkReportDetail/checkReportDetail', {
    checkId: '1',
    checkDeviceType,
    memberId: '501',
  })

const chartData = { categories: ['水分', '油脂'], series: [{ data: [0.5, 0.645] }] }

test('each maker’s checks are asked for and read in their own way, also when one is picked from another', async () => {
  answer(getAllCheckRecordList, () =>
    ['mc', 'yy', ''].map((product, at) => ({ id: at + 1, memberId: 501, product, createTime: `2026-12-0${at + 1}` })),
  )
  answer(getCheckRecordDetailMeiCe, () => ({ skinScore: 82, skinAge: 26, chartData }))
  answer(getCheckRecordDetailListMeiCe, () => ({ indicatorList: [{ quotaTypeName: '毛孔', question: '略粗' }] }))
  answer(getCheckRecordDetailYiYuan, () => ({
    skinScore: 70,
    chartData: { ...chartData, series: [{ data: [50, 64.5] }] },
  }))
  answer(getCheckRecordDetailYiYuanInfo, () => ({
    indicatorList: [{ quotaTypeName: '色斑', levelName: '中度', score: 61 }, { quotaTypeName: '纹理' }],
  }))
  answer(getCheckRecordDetail, () => ({
    skinScore: 60,
    checkResultList: [{ typeName: '弹性', rate: 33, suggest: '多按摩' }],
  }))

  const page = await start('mc')
  expect(page.text).toMatch(/美测82分.*2026-12-01.*肤龄：26岁.*水分50\.00油脂64\.50.*毛孔略粗/)
  expect(bodiesOf(getCheckRecordDetailListMeiCe)).toEqual([{ customerId: '501', checkId: '1', product: 'mc' }])

  await page.tapAll('2026-12-01', '2026-12-02')
  expect(page.text).toMatch(/宜远70分.*2026-12-02.*水分50油脂64\.5.*色斑-中度61分.*纹理分/)
  expect(page.has('毛孔')).toBe(false)

  await page.tapAll('2026-12-02', '2026-12-03')
  expect(page.text).toMatch(/Veskor60分.*2026-12-03.*弹性33.*弹性多按摩/)
  expect(page.has('色斑')).toBe(false)
  expect([bodiesOf(getCheckRecordDetail), sent(getAllCheckRecordList).length]).toEqual([['3'], 1])
})

test('refused results say why, and the rest of the check stands', async () => {
  fail(getCheckRecordDetailListMeiCe, { msg: '设备离线' })
  answer(getCheckRecordDetailMeiCe, () => ({ skinScore: 82, chartData }))
  const page = await start('mc')
  expect([page.toast, page.has('82分'), page.has('重新加载')]).toEqual(['设备离线', true, true])
})

test.each([
  ['皱纹', '鱼尾纹数量5'],
  ['黑头', '区域占比7%，数量5'],
  ['含水量', '鱼尾纹占7%'],
  ['毛孔', '鱼尾纹58分,属于中度'],
])('a detail of %s reads %s', (quotaTypeName, line) => {
  const detail = { categoryName: '鱼尾纹', count: 5, result: 0.07, score: 58, levelName: '中度' }
  expect(detailLine({ quotaTypeName }, detail)).toBe(line)
})

test.each([
  ['lightly', 1],
  ['moderately', 2],
  ['severe', 3],
  ['other', 0],
  [undefined, 0],
])('level %s lights %i steps', (level, steps) => {
  expect(levelStatus({ level })).toBe(steps)
})
