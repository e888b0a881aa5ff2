/*
 * Trades two of a customer's assets for a card, reads the difference in price from the list, and
 * opens the assets again to see what is left to choose.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('two assets go for a card, which stands in the list of exchanges', async () => {
  const { context, tap, see, faults } = await start({ as: 'storeAdmin', route: 'pages/singStore-staging/index' })
  await tap('转卡列表', '新增订单', '选择客户', '13857126604', '选择资产', '深层补水护理', '十次卡', '确认')
  await tap('选择项目', '补水护理套卡', '确认', '微信', '确认转卡')
  await see('转卡成功！')
  await see('需补差价：¥886.72')
  await tap('新增订单')
  await tap('选择客户', '13857126604', '选择资产')
  await see('项目卡（共4项，已选0项）')
  expect(faults).toEqual([])
  await context.close()
})
