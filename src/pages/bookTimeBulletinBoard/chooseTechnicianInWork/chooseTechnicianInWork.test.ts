import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { open, sent } from '#demo/kit/testing'
import { getInWorkTech } from '@/common/net/generalApi'

const route = 'pages/bookTimeBulletinBoard/chooseTechnicianInWork/chooseTechnicianInWork'
const at = { bookDate: '2026-12-22', bookTime: '16:30' }

test.each([
  ['somebody free', { id: 3105 }, ['陈思雨(空闲)'], { id: 3102, name: '陈思雨' }],
  ['the one that the form holds, not who is busy or away', { id: 3105 }, ['周敏(服务中)', '王璐(休息)'], { id: 3105 }],
  ['the one that the form holds, whom its own booking keeps busy', { id: 3002 }, [], { id: 3002 }],
  ['for an order also who is busy', { id: 3105, isCheck: 2 }, ['周敏(服务中)'], { id: 3002 }],
  ['nobody after a second tap', { id: 3105 }, ['刘洋(空闲)'], null],
  ['nobody where the form’s own one is off duty', { id: 3309 }, [], null],
])('hands over %s', async (_, query, taps, technician) => {
  const page = await open(route, { ...at, ...query })
  await page.tapAll(...taps)
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectTech', technician ? expect.objectContaining(technician) : {}]])
  expect(page.route).toBe('pages/opener')
})

test.each([
  [35, '35'],
  ['', '34'],
])('asks for the technicians of store %j, else of the own one', async (storeId, asked) => {
  await open(route, { ...at, storeId })
  expect(sent(getInWorkTech)).toEqual([[{ ...at, storeId: asked, keyword: '' }]])
})
