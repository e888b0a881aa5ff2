import { expect, test, vi } from 'vitest'
import { open } from '#demo/kit/testing'
import { read } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-mine/set'

test.each([
  ['班次设置', 'pages/singStore-scheduling/settingPopup', { startDate: '2026-03-05' }],
  ['用户协议', 'pages/privacyPolicy/privacyPolicy', { isPrivacy: '0' }],
  ['隐私政策', 'pages/privacyPolicy/privacyPolicy', { isPrivacy: '1' }],
  ['修改密码', 'pages/singStore-mine/changePasswor/changePasswor', {}],
])('%s opens its page', async (name, opens, query) => {
  const page = await open(route)
  vi.setSystemTime(new Date('2026-03-05T08:00:00'))
  await page.tap(name)
  expect([page.route, page.query]).toEqual([opens, query])
})

test('tells the installed version, and offers a newer one', async () => {
  phone.platform.mockReturnValue('android')
  phone.installedApp.mockResolvedValue({ version: '1.9.0', versionCode: 99 })
  const page = await open(route)
  expect(page.has('版本号1.9.0')).toBe(true)
  await page.tap('版本号')
  expect(page.has('有新的版本发布')).toBe(true)
})

test('signs out', async () => {
  const page = await open(route)
  await page.tap('退出登录')
  await page.tap('确定')
  expect([page.route, read('token_key')]).toEqual(['pages/singStore-login/index', ''])
})
