/*
 * Registers a store, completes its details with a licence picture, and bills and consumes a first
 * service for a walk-in customer, without signing in through `start`.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('whoever registers a store completes it, signs in and bills the first customer', async () => {
  const { page, tap, type, see, faults } = await start({ route: 'pages/singStore-login/register' })
  await type('请输入门店名称(账号)', '新店一号')
  await type('请输入手机号码', '13612345678')
  await tap('获取验证码')
  await see('120s')
  await type('请输入验证码', '123456')
  await tap('注册')
  await tap('同意并注册')

  await see('完善个人信息')
  await tap('门店所在地区')
  await tap('确定')
  await type('楼栋/房号', '文三路 1 号')
  // Not awaited here: the listener has to exist before the tap that opens the chooser, and
  // awaiting it now would block that tap.
  const chooser = page.waitForEvent('filechooser')
  await page.locator('.licence button').last().tap()
  // The content is a single byte; only name and type make it a PNG.
  await (await chooser).setFiles({ name: 'licence.png', mimeType: 'image/png', buffer: Buffer.from('x') })
  await tap('完成')
  await see('初始密码为')
  await tap('取消')

  await see('新店一号')
  await tap('跳过指引', '开单', '选择客户', '散客', '选择项目', '深层补水护理', '确认', '微信')
  await tap('确认开单并消耗', '选择消耗的美容师', '许悠', '确认', '确定消耗')
  await see('订单列表')
  await see('深层补水护理')
  expect(faults).toEqual([])
})
