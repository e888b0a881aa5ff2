import { expect, test } from 'vitest'
import { login } from '@/common/net/generalApi'
import { begin, signIn, start } from './app'

test('a password signs in; after that the app does it by itself', async () => {
  const phone = await begin()
  await signIn(phone, 'linxi')
  await phone.see('linxi')
  await phone.restart()
  await phone.see('linxi')
})

test('a code signs in the store administrator among those who share the phone number', async () => {
  const phone = await begin()
  await phone.tap('短信登录')
  await phone.type('请输入手机号码', '13800138000')
  await phone.tap('获取验证码')
  await phone.see('120s')
  await phone.type('请输入验证码', '123456')
  await phone.tap('我已阅读并同意')
  await phone.tap('登录')
  await phone.see('linxi')
})

test('a phone remembers several accounts, and offers them when one is refused', async () => {
  const phone = await begin()
  await phone.tap('记住账号')
  await signIn(phone, 'linxi')
  await phone.tap('我的', '设置', '退出登录', '确定')
  await phone.tap('记住账号')
  await signIn(phone, 'gaoyuan')
  await phone.see('运营')

  await phone.fail(login, { msg: '账号已停用' })
  await phone.restart()
  await phone.see('账号已停用')
  await phone.type('请输入账号', 'lin')
  await phone.tap('linxi')
  await phone.tap('我已阅读并同意')
  await phone.tap('登录')
  await phone.see('工作台')
  await phone.see('linxi')
})

test('a wrong password keeps the user on the page, with what was typed', async () => {
  const phone = await begin()
  await signIn(phone, 'linxi', 'demo2025')
  await phone.see('账号或者密码输入错误')
  await phone.tap('确认')
  await phone.type('请输入密码', 'demo2026')
  await phone.tap('登录')
  await phone.see('linxi')
})

test('an expired sign-in leads back to the sign-in page, once', async () => {
  const phone = await start({ as: 'storeAdmin', route: 'pages/singStore-home/index' })
  await phone.see('linxi')
  let goOn = () => {}
  const typed = new Promise<void>(resolve => {
    goOn = resolve
  })
  let asked = 0
  await phone.page.route('**/api/**', async route => {
    if (asked++) await typed
    await route.fulfill({ status: 401, json: { code: 401 } })
  })
  await phone.restart()
  await phone.type('请输入账号', 'linxi')
  goOn()
  await phone.page.waitForLoadState('networkidle')
  expect(asked).toBeGreaterThan(1)
  expect(await phone.page.getByPlaceholder('请输入账号').inputValue()).toBe('linxi')
})

test('without a network the user is told, and signs in once it is back', async () => {
  const phone = await begin()
  await phone.context.setOffline(true)
  await signIn(phone, 'linxi')
  await phone.see('网络开小差啦，请稍后再试')
  await phone.context.setOffline(false)
  await phone.tap('登录')
  await phone.see('linxi')

  await phone.fail(login, 'silent')
  await phone.restart()
  await phone.see('欢迎使用')
  await phone.fail(login, null)
  await phone.restart()
  await phone.see('linxi')
})
