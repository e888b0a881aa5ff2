import { expect, test } from 'vitest'
import { answer } from '#demo/kit'
import { fail, open, sent } from '#demo/kit/testing'
import { login } from '@/common/net/generalApi'
import { NO_NETWORK } from '@/common/net/Service'
import { read } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const ROUTE = 'pages/login/login'
const start = () => open(ROUTE, {}, { as: 'nobody' })
const remembered = async () => JSON.parse((await phone.getCredential('userList')) || '[]')

test('signs in once all is filled in and there is a network', async () => {
  const page = await start()
  await page.tap('登录')
  expect(page.toast).toBe('请填写账号')
  await page.type('请输入账号', 'zhoumin')
  await page.tap('登录')
  expect(page.toast).toBe('请填写密码')
  await page.type('请输入密码', 'demo2026')
  phone.hasNetwork.mockResolvedValue(false)
  await page.tap('登录')
  expect([page.toast, page.loading, sent(login)]).toEqual(['连接网络失败，请检查网络！', '', []])

  phone.hasNetwork.mockResolvedValue(true)
  fail(login, { msg: '账号已停用' })
  await page.tap('登录')
  expect([page.toast, page.loading, read('token_key')]).toEqual(['账号已停用', '', ''])
  fail(login, null)
  await page.tap('登录')
  expect(page.route).toBe('pages/beautician-home/index')
  expect([read('userId'), read('account'), await phone.getCredential('password')]).toEqual([
    3002,
    'zhoumin',
    'demo2026',
  ])
})

test('a remembered account keeps its first password until it is forgotten', async () => {
  const first = [{ account: 'linxi', password: 'first' }]
  await phone.putCredential('userList', JSON.stringify(first))
  for (const [tick, list] of [
    [true, first],
    [false, []],
  ] as const) {
    const page = await start()
    await page.type('请输入账号', 'lin')
    await page.tap('linxi')
    if (!tick) await page.tap('记住账号')
    await page.type('请输入密码', 'demo2026')
    await page.tap('登录')
    expect([page.route, await remembered()]).toEqual(['pages/singStore-home/index', list])
  }
})

test('an answer that names nobody signs nobody in', async () => {
  const page = await start()
  answer(login, () => null as never)
  await page.type('请输入账号', 'zhoumin')
  await page.type('请输入密码', 'demo2026')
  await page.tap('登录')
  expect([page.toast, page.loading, page.route, read('token_key')]).toEqual([NO_NETWORK, '', ROUTE, ''])
})
