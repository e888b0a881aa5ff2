import { expect, test } from 'vitest'
import { bodiesOf, fail, open } from '#demo/kit/testing'
import { getGroupMember, getReviewMember, getUserCareClassify, greetingRecord } from '@/common/net/generalApi'

const openPage = (name: string, query = {}) => open(`pages/caringGreetings/${name}`, query, { as: 'companyAdmin' })

test('a greeting that waits is opened from the records, changed, and shown as it is then', async () => {
  const page = await openPage('caringGreetings')
  expect(page.has('2人已读')).toBe(true)
  await page.tapAll('未发送', '圣诞快乐，来喝杯热红酒', '编辑')
  await page.type('标题', '元旦快乐')
  await page.tap('保存')
  await page.wait(0)
  expect([page.route, page.has('元旦快乐')]).toEqual(['pages/caringGreetings/caringGreetingsDetail', true])
  expect(bodiesOf(greetingRecord).map(({ sendStatus }) => sendStatus)).toEqual(['1', '0'])
})

test('what is sent tells who has read it, and is no longer edited', async () => {
  fail(getUserCareClassify, { msg: '系统繁忙' })
  const page = await openPage('caringGreetingsDetail', { id: 9452 })
  for (const text of ['林晓燕已读', '发送成功', '定时发送：否', '十次卡 各发1张']) expect(page.text).toContain(text)
  expect([page.has('编辑'), page.toast]).toEqual([false, ''])
})

test.each([
  [9470, '7内生日', '组', getReviewMember, { dateKey: '7', statisticsType: 'birthday', pageNo: '1', pageSize: '30' }],
  [9472, '冬日焕新回访', '组', getGroupMember, { id: '71', current: '1', size: '30' }],
])('greeting %i waits for all of a group, who can be looked at', async (id, name, suffix, members, query) => {
  const page = await openPage('caringGreetingsDetail', { id })
  expect(page.has(`${name}${suffix}`)).toBe(true)
  await page.tap(`查看${name}`)
  expect(bodiesOf(members)).toEqual([query])
})
