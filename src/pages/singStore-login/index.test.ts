import { describe, expect, test } from 'vitest'
import { answer, fail, open, type Screen, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { companyUserLogin, findSameMobilePhoneUserNoToken, sendVerifyCode } from '@/common/net/generalApi'
import { hideToast, read, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const ROUTE = 'pages/singStore-login/index'
const HOME = 'pages/singStore-home/index'
const PHONE = '13800138000'
const start = () => open(ROUTE, {}, { as: 'nobody' })

/** Fills in what the mode asks for, agrees and signs in. */
async function signIn(page: Screen, account: string, secret: string) {
  const byCode = page.has('手机号码')
  await page.type(byCode ? '请输入手机号码' : '请输入账号', account)
  await page.type(byCode ? '请输入验证码' : '请输入密码', secret)
  await page.tap('登录')
  if (page.has('请您认真阅读')) await page.tap('同意并登录')
}

test('what is missing is asked for in turn, then the agreement; nothing is sent before', async () => {
  const page = await start()
  for (const [mode, account, noAccount, secret, noSecret] of [
    ['密码登录', 'linxi', '请输入账号', 'demo2026', '请输入密码'],
    ['短信登录', PHONE, '请输入手机号码', '123456', '请输入验证码'],
  ] as const) {
    await page.tap(mode)
    await page.tap('登录')
    expect(page.toast).toBe(noAccount)
    await page.type(noAccount, account)
    await page.tap('登录')
    expect(page.toast).toBe(noSecret)
    await page.type(noSecret, secret)
    await page.tap('登录')
    expect(page.text).toContain('请您认真阅读《用户协议》与《隐私政策》的全部内容')
    await page.tap('不同意')
  }
  expect(sent(companyUserLogin)).toEqual([])
  await page.tap('登录')
  await page.tap('同意并登录')
  expect(page.route).toBe(HOME)
})

test('the app is the user’s own after a sign-in', async () => {
  write('unipush-cid', 'push-1')
  const page = await start()
  await signIn(page, 'gaoyuan', 'demo2026')
  expect(sent(companyUserLogin)).toEqual([[{ account: 'gaoyuan', password: 'demo2026', cid: 'push-1' }]])
  expect(page.route).toBe('pages/home/home')
  expect([read('userId'), read('realName'), read('account')]).toEqual([3003, '高远', 'gaoyuan'])
  expect(await phone.getCredential('password')).toBe('demo2026')
  expect(JSON.stringify(localStorage)).not.toContain('demo2026')
})

describe('where several accounts answer', () => {
  test('a password signs in the first of them by its name', async () => {
    const page = await start()
    await signIn(page, PHONE, 'demo2026')
    expect(sent(companyUserLogin)).toMatchObject([[{ account: PHONE }], [{ account: 'linxi', password: 'demo2026' }]])
    expect([page.route, read('account')]).toEqual([HOME, PHONE])
  })

  test('a code signs in the store administrator, wherever in the list', async () => {
    accounts.rows.reverse()
    const page = await start()
    await page.tap('短信登录')
    await signIn(page, PHONE, '123456')
    expect(sent(companyUserLogin)).toMatchObject([[{ verifyCode: '123456' }], [{ account: PHONE, loginUserId: 3001 }]])
    expect([page.route, await phone.getCredential('password')]).toEqual([HOME, '123456'])
  })

  test('what the user switches while the code is being checked changes nothing', async () => {
    const page = await start()
    await page.tap('短信登录')
    fail(companyUserLogin, { delay: 500 })
    await signIn(page, '13900139000', '123456')
    await page.tap('密码登录')
    await page.wait(500)
    expect([page.route, read('account')]).toEqual(['pages/home/home', '13900139000'])
  })

  test('two of one name and password can’t be told apart: nobody is signed in', async () => {
    accounts.add({ ...accounts.rows[0]!, type: 'technician' })
    const page = await start()
    await signIn(page, 'linxi', 'demo2026')
    expect(sent(companyUserLogin)).toHaveLength(2)
    expect(page.text).toContain('使用短信验证登录')
    expect([page.route, read('token_key')]).toEqual([ROUTE, ''])
  })
})

test('a wrong password opens a popup and leaves no toast; another reason is a toast', async () => {
  const page = await start()
  await signIn(page, 'linxi', 'wrong')
  expect(page.text).toContain('账号或者密码输入错误，请重新输入或使用短信验证登录。')
  expect(page.toast).toBe('')
  await page.tap('确认')
  fail(companyUserLogin, { msg: '账号已停用' })
  await page.tap('登录')
  expect([page.toast, page.loading, page.has('登录失败')]).toEqual(['账号已停用', '', false])
  fail(companyUserLogin, null)
  await signIn(page, 'linxi', 'demo2026')
  expect(page.route).toBe(HOME)
})

test('without a network nothing is sent; a lost request can be sent again', async () => {
  const page = await start()
  phone.hasNetwork.mockResolvedValue(false)
  await signIn(page, 'linxi', 'demo2026')
  expect([page.toast, sent(companyUserLogin)]).toEqual(['网络开小差啦，请稍后再试', []])
  phone.hasNetwork.mockResolvedValue(true)
  for (const how of ['silent', 'empty'] as const) {
    hideToast()
    fail(companyUserLogin, how)
    await page.tap('登录')
    expect([page.toast, page.loading]).toEqual(['网络开小差啦，请稍后再试', ''])
  }
  fail(companyUserLogin, null)
  await page.tap('登录')
  expect(page.route).toBe(HOME)
})

describe('the code', () => {
  async function askCode(mobilePhone: string) {
    const page = await start()
    await page.tap('短信登录')
    await page.type('请输入手机号码', mobilePhone)
    await page.tap('获取验证码')
    return page
  }

  test.each([
    ['', '请输入手机号码'],
    ['1380013800', '请输入正确的手机号码'],
    ['13111111111', '当前手机号还未注册,请先前往注册'],
  ])('goes to no such number as "%s"', async (mobilePhone, toast) => {
    const page = await askCode(mobilePhone)
    expect([page.toast, sent(sendVerifyCode)]).toEqual([toast, []])
  })

  test('can be asked for again after 120 seconds, whatever the user does meanwhile', async () => {
    const page = await askCode(PHONE)
    expect([page.toast, page.has('120s')]).toEqual(['发送成功', true])
    expect(sent(findSameMobilePhoneUserNoToken)).toEqual([[{ mobilePhone: PHONE }]])
    expect(sent(sendVerifyCode)).toEqual([[{ useType: 'login', mobilePhone: PHONE }]])
    await page.tap('密码登录')
    await page.tap('忘记密码？')
    await page.wait(60_000)
    await page.tap('返回')
    await page.tap('短信登录')
    expect(page.has('60s')).toBe(true)
    await page.wait(60_000)
    expect(page.has('获取验证码')).toBe(true)
  })
})

describe('remembered accounts', () => {
  const kept = [
    { account: 'gaoyuan', password: 'old' },
    { account: PHONE, password: 'demo2026' },
  ]

  async function startWith(mode: string) {
    await phone.putCredential('userList', JSON.stringify(kept))
    const page = await start()
    await page.tap(mode)
    return page
  }

  test.each([
    // a password takes the place of the old one
    ['密码登录', true, 'gaoyuan', 'demo2026', [{ account: 'gaoyuan', password: 'demo2026' }, kept[1]]],
    ['密码登录', true, 'linxi', 'demo2026', [...kept, { account: 'linxi', password: 'demo2026' }]],
    ['密码登录', false, 'gaoyuan', 'demo2026', [kept[1]]],
    // a code is none
    ['短信登录', true, PHONE, '123456', kept],
    ['短信登录', true, '13900139000', '123456', [...kept, { account: '13900139000', password: '' }]],
  ])('%s with the tick %s as %s', async (mode, tick, account, secret, list) => {
    const page = await startWith(mode)
    if (tick) await page.tap('记住账号')
    await signIn(page, account, secret)
    expect(page.route).not.toBe(ROUTE)
    expect(JSON.parse(await phone.getCredential('userList'))).toEqual(list)
  })

  test('choosing one fills in its password, and stays remembered', async () => {
    const page = await startWith('密码登录')
    await page.type('请输入账号', '138')
    await page.tap(PHONE)
    await page.tap('登录')
    await page.tap('同意并登录')
    expect(page.route).toBe(HOME)
    expect(JSON.parse(await phone.getCredential('userList'))).toEqual(kept)
  })

  test('a keystore that can’t be read keeps nobody out', async () => {
    phone.getCredential.mockRejectedValue(new Error('key was lost'))
    const page = await start()
    await signIn(page, 'linxi', 'demo2026')
    expect(page.route).toBe(HOME)
  })
})

test('a registration has agreed already, once', async () => {
  write('is_agreement', true)
  for (const asked of [false, true]) {
    const page = await start()
    await page.type('请输入账号', 'linxi')
    await page.type('请输入密码', 'wrong')
    await page.tap('登录')
    expect(page.has('请您认真阅读')).toBe(asked)
  }
})

test.each([
  ['密码登录', 'linxi', () => ({})],
  ['短信登录', PHONE, () => ({ satisfyUserList: [accounts.find(3001)!] })],
])('an answer that names no user is no wrong password: %s', async (mode, account, data) => {
  answer(companyUserLogin, data)
  const page = await start()
  await page.tap(mode)
  await signIn(page, account, '123456')
  expect([page.toast, page.has('登录失败'), page.route]).toEqual(['网络开小差啦，请稍后再试', false, ROUTE])
})
