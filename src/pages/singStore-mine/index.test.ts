import { expect, test } from 'vitest'
import { answer, fail, open, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { getBMessageType, mobileMessageGetCount, sendInStoreReward } from '@/common/net/generalApi'
import type { MessageMaster } from '@/common/net/records/notice'
import { goBack, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-mine/index'

test('what is saved on the profile page shows at once', async () => {
  const page = await open(route)
  await page.tap('linxi')
  expect(page.route).toBe('pages/singStore-mine/userDetails/userDetails')
  write('user_name_key', '林小夕')
  write('user_avatar_key', 'https://files.test/face.png')
  goBack()
  await page.settle()
  expect(page.has('林小夕')).toBe(true)
  expect(document.querySelector('img[src="https://files.test/face.png"]')).not.toBeNull()
})

test.each([
  [[], 0, false, ''],
  [[{ messageCount: 0 }, {}], null, false, ''],
  [[{ messageCount: 0 }, { messageCount: 3 }], 5, true, '5'],
])('with %j unread and %j to do', async (kinds, todos, dot, badge) => {
  answer(getBMessageType, () => kinds as MessageMaster[])
  answer(mobileMessageGetCount, () => todos)
  const page = await open(route)
  expect(page.find('消息').querySelector('.badge') !== null).toBe(dot)
  expect(page.text).toContain(`待办事项${badge}意见与反馈`)
})

test('a count that comes late does not take the place of a newer one', async () => {
  const inOrderOfArrival = [2, 5]
  answer(mobileMessageGetCount, () => inOrderOfArrival.shift()!)
  fail(mobileMessageGetCount, { delay: 500 })
  const page = await open(route)
  fail(mobileMessageGetCount, null)
  await page.tap('设置')
  goBack()
  await page.wait(500)
  expect([page.has('待办事项2'), inOrderOfArrival]).toEqual([true, []])
})

test('gives in-store rewards out, where that is allowed', async () => {
  const reward = { activityId: 7, memberId: '501' }
  phone.scanCode.mockResolvedValue(JSON.stringify(reward))
  const page = await open(route)
  await page.tap('扫码')
  expect([sent(sendInStoreReward), page.toast]).toEqual([[[reward]], '发放奖励成功！'])
  accounts.find(3001)!.permissions = []
  await open(route)
  expect(() => page.find('扫码')).toThrow()
})

test.each([
  ['待办事项', 'pages/waitHandle/waitHandle'],
  ['消息', 'pages/techNotice/techNotice'],
  ['设置', 'pages/singStore-mine/set'],
])('%s leads to its page', async (name, opens) => {
  const page = await open(route)
  await page.tap(name)
  expect(page.route).toBe(opens)
})

test('customer service is to be had by its code', async () => {
  const page = await open(route)
  await page.tap('联系客服')
  expect(document.querySelector('.mask [alt="客服二维码"]')).not.toBeNull()
})
