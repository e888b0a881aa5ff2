import { expect, test } from 'vitest'
import { answer, open } from '#demo/kit/testing'
import { getAllCheckRecordList } from '@/common/net/generalApi'
import { scoreColor } from './checks'

const start = () => open('pages/member/memberCheckReport/memberCheckReport', { memberId: '501' })
const check = (id: number, createTime: string, checkType?: string) => ({
  id,
  memberId: 501,
  product: 'yy',
  createTime,
  checkType,
  skinScore: 60 + id,
})

test('checks stand by year, years as they first come', async () => {
  answer(getAllCheckRecordList, () => [
    check(1, '2024-05-09 08:05:00', '1'),
    check(2, '2023-12-31 23:59:59', '2'),
    check(3, '2024-01-10 10:00:00', '3'),
  ])
  const page = await start()
  expect(page.text.replace(/\s/g, '')).toBe(
    '检测报告2024' +
      '95月08:05:00做了“体脂”检测61' +
      '101月10:00:00做了“皮肤”检测63' +
      '2023' +
      '3112月23:59:59做了“私密”检测62',
  )
  await page.tap('私密')
  expect([page.route, page.query]).toEqual([
    'pages/member/memberCheckReport/checkReportDetail/checkReportDetail',
    { checkId: '2', checkDeviceType: 'yy', memberId: '501' },
  ])
})

test.each([
  [80, '#1EB05F'],
  ['79.9', '#EC6D46'],
  [60, '#EC6D46'],
  [59.5, '#F90000'],
])('a score of %s is drawn in %s', (score, color) => {
  expect(scoreColor(score)).toBe(color)
})
