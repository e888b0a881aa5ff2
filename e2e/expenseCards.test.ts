/*
 * Takes a store admin from a member's project card through the choice of service, technician, time
 * and source to an order in the list, which is then approved. The run also has to leave `faults`
 * empty.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('services of a card are booked in one go, and approved', async () => {
  const { context, page, tap, type, see, faults } = await start({
    as: 'storeAdmin',
    route: 'pages/order_store/consumeOrder/consumeOrder',
  })
  // Looks only in a frame that isn't covered, so a row with the same text on a page below can't be
  // hit.
  const choose = (name: string) => page.locator('.frame:not(.covered) .row', { hasText: name }).tap()
  await tap('创建耗卡订单', '会员名称：')
  await type('请输入会员名称/手机号码', '何丽华')
  await tap('搜索', '13606518827', '确定', '项目卡：')
  await choose('补水护理套卡')
  await tap('确定', '服务项目：')
  await page.getByText('深层补水护理').tap()
  await page.getByText('选择服务技师').first().tap()
  await tap('周敏', '确定', '预约时间：', '确定', '美团', '确定')
  await see('创建成功')
  await see('订单来源：美团')
  await page.getByText('会员名称：何丽华').tap()
  await see('待审核')
  await tap('同意', '确定')
  await see('审核成功')
  await see('已派单')
  expect(faults).toEqual([])
  await context.close()
})
