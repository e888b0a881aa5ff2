/*
 * Composes a greeting for a member group with a coupon, a project card and a sending time next
 * year, then opens it from the unsent list and compares its details.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('a greeting with two gifts waits for a later day, for a group of 30', async () => {
  const { page, tap, see, type, faults } = await start({ route: 'pages/operator-workbench/index', as: 'storeAdmin' })
  const top = page.locator('.frame:not(.covered)')

  await tap('关怀问候', '自定义问候', '选择问候模版', '提前祝你生日快乐', '确定')
  // `&`, `%` and `#` have a meaning in URLs, so the later lookup by this text also shows that they
  // came through unharmed.
  await type('如：温馨的问候，愿你一切都好', '新春快乐 & 100% #1')
  await tap('选择接收人', '会员组', '新春答谢', '确定')
  await tap('赠送优惠券', '选择赠送优惠券', '新客立减券')
  // One tap raises the coupon to two, the `x2` expected below.
  await page.getByRole('button', { name: '增加' }).first().tap()
  await tap('确定')
  await tap('赠送项目卡', '选择赠送项目卡', '肩颈畅享时卡', '确定')
  // Next year is in the future on whatever day the test runs.
  await tap('定时发送', '选择发送时间', `${new Date().getFullYear() + 1}年`, '确定', '保存')
  await see('创建成功')

  // the technicians' list takes the form's place; below it is the company's
  await top.getByText('全部').waitFor()
  await tap('返回', '未发送')
  await see('金卡会员新年答谢')
  await tap('新春快乐 & 100% #1')
  await see('有效期：30天')
  const text = (await top.innerText()).replaceAll(/\s+/g, ' ')
  expect(text).toMatch(/新客立减券 有效期：30天 x2 肩颈畅享时卡 x1/)
  expect(text).toMatch(new RegExp(`定时发送 ${new Date().getFullYear() + 1}-[-: 0-9]+ 发送状态 未发送`))
  expect(faults).toEqual([])
})
