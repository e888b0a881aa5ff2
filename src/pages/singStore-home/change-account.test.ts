import { expect, test } from 'vitest'
import { answer, fail, open, sent } from '#demo/kit/testing'
import { accounts, signedIn } from '#demo/staff/people'
import { changeUserLogin, findSameMobilePhoneUser } from '@/common/net/generalApi'
import { NO_NETWORK } from '@/common/net/Service'
import { read, switchTab, tabPages, write } from '@/shell'

const route = 'pages/singStore-home/change-account'

test('lists who has this phone number, and marks those of the store one is in', async () => {
  accounts.add({ ...accounts.find(3001)!, name: 'linxi2', type: 'finance' })
  Object.assign(accounts.find(3002)!, { name: '', type: 'robot', companyId: 35 })
  const page = await open(route)
  expect(sent(findSameMobilePhoneUser)).toEqual([[{ mobilePhone: '13800138000' }]])
  expect(page.text).toContain('您的手机号138****8000绑定了多个账号')
  const rows = [...document.querySelectorAll('[aria-pressed]')]
  expect(rows.map(row => [row.textContent, row.getAttribute('aria-pressed')])).toEqual([
    ['linxi2财务', 'true'],
    ['linxi门店管理员', 'true'],
    ['--', 'false'],
  ])
})

test.each([
  ['1380013800', '您的手机号1380013800绑定了'],
  [undefined, '您的手机号绑定了'],
  [null, '您的手机号绑定了'],
])('the number %s shows as it is', async (mobilePhone, text) => {
  Object.assign(accounts.find(3001)!, { mobilePhone })
  expect((await open(route)).text).toContain(text)
})

test('goes on as the other account, on tab pages of its own', async () => {
  write('unipush-cid', 'push-1')
  accounts.find(3002)!.companyId = 35
  const page = await open(route)
  await switchTab('pages/singStore-mine/index')
  await page.settle()
  const before = [...tabPages]
  await page.tap('切换账号')
  await page.tap('zhoumin')
  expect(sent(changeUserLogin)).toEqual([[{ cid: 'push-1', targetUserId: '3002' }]])
  expect(page.route).toBe('pages/beautician-home/index')
  expect(tabPages.some(tab => before.includes(tab))).toBe(false)
  expect(['token_key', 'userId', 'user_type_key', 'user_companyId_key'].map(key => read(key))).toEqual([
    'demo-3002',
    3002,
    'technician',
    35,
  ])
})

test('a switch that fails changes nothing, and another one can be tried', async () => {
  const page = await open(route)
  for (const [how, toast] of [
    [{ msg: '账号已停用' }, '账号已停用'],
    [{ message: '' }, '网络异常'],
    ['empty', NO_NETWORK],
    ['silent', NO_NETWORK],
  ] as const) {
    fail(changeUserLogin, how)
    await page.tap('zhoumin')
    expect([page.toast, page.loading, page.route, read('token_key')]).toEqual([toast, '', route, 'demo-3001'])
  }
  fail(changeUserLogin, null)
  await page.tap('linxi')
  expect(page.route).toBe('pages/singStore-home/index')
})

test('a second tap switches nothing more', async () => {
  fail(changeUserLogin, { delay: 500 })
  const page = await open(route)
  await page.tap('zhoumin')
  await page.tap('linxi')
  await page.wait(500)
  expect([sent(changeUserLogin).length, read('userId')]).toEqual([1, 3002])
})

test('a list that fails says so and can be asked for again', async () => {
  fail(findSameMobilePhoneUser, { message: '' })
  const page = await open(route)
  expect([page.toast, page.loading]).toEqual(['网络异常', ''])
  fail(findSameMobilePhoneUser, null)
  await page.tap('重新加载')
  expect(page.has('zhoumin')).toBe(true)
})

test.each([
  ['no account', null],
  ['half an account', { token: 'new', companyUserVo: null, permissions: [] }],
  ['an account without a token', { ...signedIn(accounts.find(3002)!), token: null }],
])('an answer with %s has failed, whatever it says', async (_, data) => {
  answer(changeUserLogin, () => data as never)
  const page = await open(route)
  await page.tap('zhoumin')
  expect([page.toast, page.route, read('token_key')]).toEqual([NO_NETWORK, route, 'demo-3001'])
})
