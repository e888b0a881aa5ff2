/*
 * Creates an exchange order with every part filled in, from the assets given up to commission,
 * picture and remark, then approves it and deletes it again. The payment is split between wallet
 * and WeChat, so the amounts have to agree from the form to the list.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('two assets go for a card, two sellers share in it, and WeChat pays what the wallet lacks', async () => {
  const { context, page, tap, type, see, faults } = await start({
    as: 'companyAdmin',
    route: 'pages/order_store/exchangeOrder/exchangeOrder',
    query: { type: 'card' },
  })
  const top = page.locator('.frame:not(.covered)')
  await tap('新增订单', '归属门店')
  await top.getByText('花间美肤西湖店').tap()
  await tap('确定选择', '选择客户', '13857126604', '确定', '选择资产', '深层补水护理')
  await page.getByRole('tab', { name: '项目卡', exact: true }).tap()
  await top.getByText('十次卡').first().tap()
  await tap('确认', '下一步', '选择项目卡', '肩颈畅享时卡', '确认')
  // 2680 less 320 and 7 × 128.88; the wallet has 500
  await tap('余额( ¥500) + 微信( ¥957.84)', '选择单点业绩人')
  await page.getByLabel('周敏提成金额').fill('30')
  await page.getByLabel('陈思雨提成金额').fill('20.5')
  await tap('确定')
  const chooser = page.waitForEvent('filechooser')
  await top.getByText('上传图片').tap()
  // The path is relative and resolves against the working directory, so the tests must be run from
  // the folder that holds demo.
  await (await chooser).setFiles('demo/static/static-html/room.png')
  await type('请输入备注', '生日当天')
  await tap('提交')
  await see('兑换订单创建成功')
  const order = top.locator('article').filter({ hasText: '林晓燕' }).filter({ hasText: '肩颈畅享时卡' })
  // The list shows the whole difference, the wallet's 500 and WeChat's 957.84 together.
  await order.getByText('1457.84').first().waitFor()

  // once approved it can be deleted, which gives the assets back
  await order.getByText('同意', { exact: true }).tap()
  await tap('确定')
  await order.getByText('删除', { exact: true }).tap()
  await see('请确认是否删除当前订单')
  await tap('确定')
  await see('删除订单成功')
  await order.waitFor({ state: 'detached' })
  expect(faults).toEqual([])
  await context.close()
})
