/*
 * Composes a greeting for a grade of members, with gifts attached, saves it, and then opens it
 * from the unsent ones to edit it.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('the company greets all members of a grade next year, with a coupon and a project card', async () => {
  const { page, tap, see, type, faults } = await start({
    as: 'companyAdmin',
    route: 'pages/caringGreetings/caringGreetings',
  })
  await tap('自定义问候', '请选择模板(非必选)', '提前祝你生日快乐', '确定')
  await type('例如：生日问候', '新年好 & 100% #1')
  await tap('请选择接收人', '会员等级', '银卡会员', '查看银卡会员')
  await see('何丽华')
  await tap('关闭', '确定')
  await see('银卡会员等级组')
  // Next year keeps the sending time in the future on whatever day the test runs, so the greeting
  // is still among the unsent ones below.
  await tap('请选择发送时间', `${new Date().getFullYear() + 1}年`, '确定')
  await tap('请选择优惠券', '新客立减券', '增加', '已选1款券', '确定', '请选择项目卡')
  await page.getByText('肩颈畅享时卡').last().tap()
  await tap('确定')
  await see('各发2张')
  await tap('保存')
  await see('创建成功')
  await tap('未发送', '新年好 & 100% #1')
  await see('银卡会员等级组')
  await see('肩颈畅享时卡 各发1张')
  await tap('编辑', '赠送优惠券', '保存')
  await see('编辑成功')
  await see('问候详情')
  expect(faults).toEqual([])
})
