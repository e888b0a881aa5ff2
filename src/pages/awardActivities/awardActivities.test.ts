import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bare, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { delRewardActivity, getRewardActivityPage, toChangeRewardActivityStatus } from '@/common/net/generalApi'
import { periodOf, rewardsOf } from './activities'

const openList = () => open('pages/awardActivities/awardActivities', {}, { as: 'companyAdmin' })

test('the list is narrowed by one mark of each group, and by none after 重置', async () => {
  const page = await openList()
  await page.type('活动、客户名称/联系方式', '三人')
  await page.tapAll('搜索', '筛选', '新客', '进行中', '未开始', '未开始', '确定')
  const asked = { current: 1, size: 10, keyWord: '三人' }
  expect(bodiesOf(getRewardActivityPage).at(-1)).toEqual({ ...asked, type: 'new_customer', status: '0' })
  expect(page.has('新客首次护理三人同行')).toBe(true)
  await page.tapAll('筛选', '重置')
  expect(bodiesOf(getRewardActivityPage).at(-1)).toEqual(asked)
})

test('an activity is switched and deleted after a question, and the list follows', async () => {
  const page = await openList()
  const buttons = () =>
    [...page.find('好评返现金券').closest('article')!.querySelectorAll('.acts button')].map(one => one.textContent)
  fail(toChangeRewardActivityStatus, { msg: '' })
  await page.tapAll('启用', '确定')
  expect([page.toast, buttons()]).toEqual(['启动失败', ['删除', '启用']])
  fail(toChangeRewardActivityStatus, null)
  await page.tapAll('启用', '取消', '启用', '确定')
  expect([page.toast, buttons()]).toEqual(['启动成功', ['删除', '禁用']])
  await page.tapAll(['禁用', 1], '确定')
  expect([page.toast, buttons()]).toEqual(['禁用成功', ['删除', '启用']])
  expect(sent(toChangeRewardActivityStatus).map(([id]) => id)).toEqual(['1302', '1302', '1302'])
  await page.tapAll(['删除', 1], '确定')
  expect([page.toast, page.has('好评返现金券')]).toEqual(['删除成功', false])
})

test.each([
  ['coupon:券*1；service:护理*1；coupon:券*2', '优惠券:券*1；服务项目:护理*1；优惠券:券*2'],
  ['card+goods', '项目卡+商品'],
  [null, ''],
])('rewards %o read %s', (itemString, read) => {
  expect(rewardsOf({ id: 1, itemString })).toBe(read)
})

test('a period goes from day to day', () => {
  expect(periodOf({ id: 1, startTime: '2026-12-01 08:00:00', endTime: '2026-12-31T23:59:59' })).toBe(
    '2026/12/01~2026/12/31',
  )
})

test('a film of the activity plays over the page', async () => {
  const page = await open('pages/awardActivities/details/details', { id: 1301 }, { as: 'companyAdmin' })
  for (const text of ['活动时间：2026-12-12 至 2027-01-11', '是否启用：启用', '活动名称：圣诞到店有礼'])
    expect(page.text).toContain(text)
  await page.tap('播放')
  expect(document.querySelector('video.film-over-page')?.getAttribute('src')).toBe('/static-html/film.mp4')
})

test('the server’s own words go before ours', async () => {
  answer(delRewardActivity, () => bare({ code: 0, msg: '活动已删除，奖励已收回' }))
  const page = await openList()
  await page.tapAll('删除', '确定')
  expect(page.toast).toBe('活动已删除，奖励已收回')
})
