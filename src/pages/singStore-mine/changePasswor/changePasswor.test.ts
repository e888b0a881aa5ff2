import { expect, test } from 'vitest'
import { fail, open, sent } from '#demo/kit/testing'
import { accounts, PASSWORD } from '#demo/staff/people'
import { changePassword } from '@/common/net/generalApi'
import { backKey, openPage, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-mine/changePasswor/changePasswor'
const placeholders = ['请输入原密码', '请输入新密码', '请重新输入新密码']

async function filled(...texts: string[]) {
  const page = await open(route)
  for (const [at, text] of texts.entries()) await page.type(placeholders[at]!, text)
  return page
}

test.each([
  ['', '', '', '原密码不能为空！'],
  ['old', '', '', '新密码不能为空！'],
  ['old', 'new', '', '密码输入不一致！'],
  ['old', 'new', 'nev', '密码输入不一致！'],
])('"%s", "%s", "%s": %s', async (...given) => {
  const reason = given.pop()
  const page = await filled(...given)
  await page.tap('完成')
  expect([page.toast, sent(changePassword)]).toEqual([reason, []])
})

test('a new password is saved once, the app signs in with it from then on, and the page closes', async () => {
  const page = await filled(PASSWORD, '新密码1', '新密码1')
  expect(page.text).toContain('当前的账户名为：linxi')
  write('account', 'linxi')
  await phone.putCredential('password', PASSWORD)
  await page.tap('完成')
  await page.tap('完成')
  const typed = { oldPassword: PASSWORD, newPassword: '新密码1', newPasswordAgain: '新密码1' }
  expect([sent(changePassword), accounts.find(3001)!.password]).toEqual([[[typed]], '新密码1'])
  expect(await phone.getCredential('password')).toBe('新密码1')
  await page.wait(999)
  expect(page.toast).toBe('修改成功')
  await page.wait(500)
  expect([page.toast, page.route]).toEqual(['', route])
  await page.wait(1)
  expect(page.route).toBe('pages/opener')
  expect(JSON.stringify(localStorage)).not.toContain('新密码1')
})

test('the sign-in page offers the account with its new password, and the others with their own', async () => {
  const page = await filled(PASSWORD, 'new2027', 'new2027')
  const remembered = (...passwords: string[]) =>
    JSON.stringify(['linxi', 'zhoumin'].map((account, at) => ({ account, password: passwords[at] })))
  await phone.putCredential('userList', remembered(PASSWORD, PASSWORD))
  await page.tap('完成')
  expect(await phone.getCredential('userList')).toBe(remembered('new2027', PASSWORD))
})

test('whoever leaves during the request stays where they went', async () => {
  const page = await open('pages/singStore-mine/set')
  await openPage(route)
  await page.settle()
  for (const name of placeholders) await page.type(name, PASSWORD)
  fail(changePassword, { delay: 12_000 })
  await page.tap('完成')
  await page.wait(10_000)
  backKey()
  await page.wait(2000)
  expect(page.toast).toBe('修改成功')
  await page.wait(3000)
  expect(page.route).toBe('pages/singStore-mine/set')
})

test('a wrong old password is asked for again, any other refusal is told', async () => {
  const page = await filled('wrong', 'new', 'new')
  await page.tap('完成')
  expect(page.text).toBe('提示原密码不正确！请重新输入。确定')
  await page.tap('确定')
  fail(changePassword, { message: '新密码过于简单' })
  await page.tap('完成')
  expect([page.toast, ...placeholders.map(page.field).map(({ value }) => value)]).toEqual([
    '新密码过于简单',
    'wrong',
    'new',
    'new',
  ])
})

test('each field shows its text on demand, also after they were emptied', async () => {
  const page = await filled('old', 'new', 'new')
  await page.tap('显示密码', 1)
  await page.tap('清空')
  expect(placeholders.map(page.field).map(({ type, value }) => [type, value])).toEqual([
    ['password', ''],
    ['text', ''],
    ['password', ''],
  ])
})
