import { expect, test } from 'vitest'
import { fail, open, type Screen, sent } from '#demo/kit/testing'
import { companyUserRegister, getCompanyListByPhone, sendVerifyCode } from '@/common/net/generalApi'
import { backKey, read, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const start = () => open('pages/singStore-login/register', {}, { as: 'nobody' })

async function fill(page: Screen, account = '花间美肤', mobilePhone = '13612345678', verifyCode = '123456') {
  await page.type('请输入门店名称(账号)', account)
  await page.type('请输入手机号码', mobilePhone)
  await page.type('请输入验证码', verifyCode)
}

test('a code goes only to a sound number that no company holds', async () => {
  const page = await start()
  for (const [typed, toast] of [
    ['', '请输入手机号码'],
    ['1361234567', '请输入正确的手机号码'],
    ['12612345678', '请输入正确的手机号码'],
    ['13800138000', '您的手机已经注册，请直接前往登录'],
  ] as const) {
    await page.type('请输入手机号码', typed)
    await page.tap('获取验证码')
    expect(page.toast).toBe(toast)
  }
  expect(sent(getCompanyListByPhone)).toEqual([[{ phone: '13800138000' }]])
  expect(sent(sendVerifyCode)).toEqual([])

  await page.type('请输入手机号码', '13612345678')
  await page.tap('获取验证码')
  expect(page.toast).toBe('发送成功')
  expect(sent(sendVerifyCode)).toEqual([[{ useType: 'register', mobilePhone: '13612345678' }]])
})

test('the next code can be asked for after 120 seconds, or when the page was covered meanwhile', async () => {
  const page = await start()
  await page.type('请输入手机号码', '13612345678')
  await page.tap('获取验证码')
  expect(page.has('120s')).toBe(true)
  await page.wait(119_000)
  expect(page.has('1s')).toBe(true)
  await page.wait(1000)
  await page.tap('获取验证码')
  expect(sent(sendVerifyCode)).toHaveLength(2)

  await page.tap('《用户使用协议》')
  expect(page.query).toEqual({ isPrivacy: '0' })
  await page.tap('返回')
  expect(page.has('获取验证码')).toBe(true)
})

test('why no code comes is said, and another may be asked for at once', async () => {
  const page = await start()
  await page.type('请输入手机号码', '13700137000')
  await page.tap('获取验证码')
  expect(page.toast).toBe('短信发送过于频繁，请稍后再试')
  fail(sendVerifyCode, { msg: '短信服务维护中' })
  await page.tap('获取验证码')
  expect(page.toast).toBe('短信服务维护中')
  await page.wait(8000)
  expect(page.toast).toBe('')
  expect(page.has('获取验证码')).toBe(true)
})

test('a code that takes longer than 8 seconds starts the countdown; nothing is said when it comes after all', async () => {
  const page = await start()
  await page.type('请输入手机号码', '13612345678')
  fail(sendVerifyCode, { delay: 9000 })
  await page.tap('获取验证码')
  await page.wait(7900)
  expect(page.loading).toBe('验证码获取中，请稍等...')
  await page.wait(100)
  expect(page.toast).toBe('验证码获取超时，请稍后再试')
  expect(page.has('120s')).toBe(true)
  await page.wait(3000)
  expect(page.toast).toBe('')
  expect(page.has('117s')).toBe(true)
})

test('of a code request without an answer nothing more is heard once another has gone out', async () => {
  const page = await start()
  await page.type('请输入手机号码', '13612345678')
  fail(sendVerifyCode, 'silent')
  await page.tap('获取验证码')
  await page.wait(3000)
  fail(sendVerifyCode, null)
  await page.tap('获取验证码')
  expect(page.toast).toBe('发送成功')
  await page.wait(5000)
  expect([page.toast, page.has('115s')]).toEqual(['', true])
})

test('registers once all is filled in and agreed to, and goes on to the store’s profile', async () => {
  const page = await start()
  await page.tap('注册', 1)
  expect(page.text).not.toContain('请您认真阅读')

  await fill(page, '13612345678')
  await page.tap('注册', 1)
  expect(page.toast).toBe('手机号码和门店名称（账号）不能一致！')

  await fill(page)
  await page.tap('注册', 1)
  expect(page.text).toContain('请您认真阅读')
  await page.tap('不同意')
  expect(sent(companyUserRegister)).toEqual([])

  await page.tap('注册', 1)
  await page.tap('同意并注册')
  expect(page.toast).toBe('注册成功')
  expect(sent(companyUserRegister)).toEqual([
    [{ account: '花间美肤', mobilePhone: '13612345678', verifyCode: '123456' }],
  ])
  expect([read('token_key'), read('passwordData')]).toEqual([expect.stringContaining('demo-'), 1])
  await page.wait(1000)
  expect(page.route).toBe('pages/singStore-login/improve-information')
  expect(page.query).toMatchObject({ source: 'register', userInfo: { name: '花间美肤' } })
})

test('a refusal and a missing network leave the form as it is', async () => {
  const page = await start()
  await fill(page, '花间美肤', '13612345678', '000000')
  await page.tap('注册即代表已同意')
  await page.tap('注册', 1)
  expect(page.toast).toBe('验证码错误')
  phone.hasNetwork.mockResolvedValue(false)
  await page.tap('注册', 1)
  expect(page.toast).toBe('连接网络失败，请检查网络！')
  expect(page.loading).toBe('')

  phone.hasNetwork.mockResolvedValue(true)
  await page.type('请输入验证码', '123456')
  await page.tap('注册', 1)
  expect(page.toast).toBe('注册成功')
})

test('a registration that is confirmed late takes nobody’s place who has signed in meanwhile', async () => {
  const page = await start()
  await fill(page)
  await page.tap('注册即代表已同意')
  fail(companyUserRegister, { delay: 12_000 })
  await page.tap('注册', 1)
  await page.wait(10_000)
  backKey()
  write('token_key', 'another')
  await page.wait(2000)
  expect([page.toast, page.route, read('token_key')]).toEqual(['注册成功', 'pages/opener', 'another'])
})
