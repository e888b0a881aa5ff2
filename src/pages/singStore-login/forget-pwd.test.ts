import { expect, test } from 'vitest'
import { answer, fail, open, type Screen, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { sendVerifyCode, setPwd } from '@/common/net/generalApi'
import { backKey, hideToast } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const recover = (query = {}) => open('pages/singStore-login/forget-pwd', query, { as: 'nobody' })
const setNew = (verifyCode = '123456', mobilePhone = '13800138000') =>
  open('pages/singStore-login/set-pwd', { mobilePhone, verifyCode }, { as: 'nobody' })

async function choosePassword(page: Screen, password: string, again = password) {
  await page.type('请输入新密码', password)
  await page.type('请再次确认密码', again)
  await page.tap('确认')
}

test('phone number and code lead to the new password, whatever is typed', async () => {
  const page = await recover()
  expect(page.has('忘记密码')).toBe(true)
  await page.type('请输入手机号码', '138001380001')
  await page.tap('下一步')
  expect(page.toast).toBe('')
  await page.type('请输入验证码', '12&3#%')
  await page.tap('下一步')
  expect(page.toast).toBe('请输入正确的手机号码')

  await page.type('请输入手机号码', '13800138000')
  await page.tap('获取验证码')
  expect(sent(sendVerifyCode)).toEqual([[{ useType: 'forgetPassword', mobilePhone: '13800138000' }]])
  await page.tap('下一步')
  expect(page.route).toBe('pages/singStore-login/set-pwd')
  expect(page.query).toEqual({ mobilePhone: '13800138000', verifyCode: '12&3#%' })
})

test('backing out signs a new account in with its first password; others just go back', async () => {
  for (const [query, title, told] of [
    [{ revise: 1 }, '修改密码', [['goHomeFn']]],
    [{}, '忘记密码', []],
  ] as const) {
    const page = await recover(query)
    expect(page.has(title)).toBe(true)
    await page.tap('返回')
    expect(page.handedBack).toEqual(told)
    expect(page.route).toBe('pages/opener')
  }
})

test('the new password goes to the chosen account of those that hold the number', async () => {
  const page = await setNew()
  expect(page.text).toContain('linxi门店管理员')
  await page.tap('zhoumin')
  await choosePassword(page, 'Abcd-123')
  expect(page.toast).toBe('修改成功')
  expect(sent(setPwd)).toEqual([
    [{ mobilePhone: '13800138000', verifyCode: '123456', forgetUserId: '' }],
    [{ mobilePhone: '13800138000', verifyCode: '123456', forgetUserId: 3002, password: 'Abcd-123' }],
  ])
  await page.wait(1000)
  expect(page.route).toBe('pages/singStore-login/index')
})

test('only a sound password is sent, typed twice alike', async () => {
  const rule = '至少包含字母与数字组合，仅支持含有 -!@#$%?&特殊字符，至少8位'
  const page = await setNew()
  for (const [password, again, toast] of [
    ['', 'x', ''],
    ['Abc-123', 'other', rule],
    ['Abcdefg-', 'other', rule],
    ['1234567-', 'other', rule],
    ['Abcd1234', 'other', rule],
    ['Abc- 1234', 'other', rule],
    ['Abc-1234密', 'other', rule],
    ['Abc=1234', 'other', rule],
    ['Abc-1234', 'Abc-1235', '新密码与确认密码不一致'],
  ] as const) {
    await choosePassword(page, password, again)
    expect([password, page.toast]).toEqual([password, toast])
  }
  phone.hasNetwork.mockResolvedValue(false)
  await choosePassword(page, 'Abc\\"1234')
  expect(page.toast).toBe('连接网络失败，请检查网络！')
  expect(sent(setPwd)).toHaveLength(1)
})

test('a wrong code says so instead of the accounts, and again when the password is set', async () => {
  const page = await setNew('000000')
  expect(page.has('验证码错误或已过期')).toBe(true)
  await choosePassword(page, 'Abcd-123')
  expect(page.toast).toBe('验证码错误或已过期')
  expect(page.route).toBe('pages/singStore-login/set-pwd')

  fail(setPwd, 'silent')
  await page.tap('确认')
  fail(setPwd, null)
  expect(page.loading).toBe('')
  const before = sent(setPwd).length
  await page.tap('确认')
  expect(sent(setPwd)).toHaveLength(before + 1)
})

test('a password is set for an account, however late the accounts come', async () => {
  fail(setPwd, { delay: 500 })
  const page = await setNew()
  fail(setPwd, null)
  await choosePassword(page, 'Abcd-123')
  expect([page.toast, sent(setPwd).length]).toEqual(['', 1])
  await page.wait(500)
  expect([page.toast, sent(setPwd).at(-1)]).toMatchObject(['修改成功', [{ forgetUserId: 3001 }]])
})

test('whoever goes back while the password is being set stays where they are', async () => {
  const page = await setNew()
  fail(setPwd, { delay: 12_000 })
  await choosePassword(page, 'Abcd-123')
  await page.wait(10_000)
  backKey()
  await page.wait(2000)
  expect(page.toast).toBe('修改成功')
  await page.wait(1000)
  expect(page.route).toBe('pages/opener')
})

test('an answer that only lists the accounts has set no password', async () => {
  fail(setPwd, 'silent')
  const page = await setNew()
  fail(setPwd, null)
  answer(setPwd, ({ forgetUserId }) => (forgetUserId ? null : { satisfyUserList: [accounts.find(3002)!] }))
  hideToast()
  await choosePassword(page, 'Abcd-123')
  expect([page.toast, page.has('zhoumin')]).toEqual(['', true])
  await page.tap('确认')
  expect(page.toast).toBe('修改成功')
})
