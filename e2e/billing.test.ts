/*
 * Bills a customer from the home tab for each kind of goods and expects the order in the list. A
 * second scenario has a walk-in customer consume right away and then edits the order. bill does
 * the shared part up to the means of payment and leaves saving to the test.
 */
import { expect, test } from 'vitest'
import { type Phone, start } from './app'

/** From the home tab to a saved order, as staff bill with a customer waiting. */

const kinds: Record<string, { taps: string[]; typed?: Record<string, string>; shows: string }> = {
  服务项目: { taps: ['选择项目', '深层补水护理', '确认'], shows: '深层补水护理' },
  项目卡: { taps: ['项目卡', '选择项目', '补水护理套卡', '确认'], shows: '补水护理套卡' },
  私人项目卡: {
    taps: ['私人项目卡', '选择项目', '深层补水护理', '确认'],
    typed: { 有效期天数: '365' },
    shows: '深层补水护理1次卡',
  },
  套装: { taps: ['套装', '选择项目', '初次体验套装', '眼周护理*1', '确定', '确认'], shows: '初次体验套装' },
  商品: { taps: ['商品', '选择项目', '植萃氨基酸洁面乳', '50ml', '确定', '确认'], shows: '植萃氨基酸洁面乳' },
  充值: { taps: ['充值'], typed: { 充值金额: '500' }, shows: '充值¥500' },
}

async function bill(phone: Phone, customer: string, taps: string[], typed: Record<string, string> = {}) {
  await phone.tap('开单', '选择客户', customer, ...taps)
  // The keys are the placeholders of the fields to fill in.
  for (const [field, text] of Object.entries(typed)) await phone.type(field, text)
  await phone.tap('微信')
}

const home = () => start({ as: 'storeAdmin', route: 'pages/singStore-home/index' })

// Each key of kinds becomes the name of a test, and each test starts its own phone.
test.each(Object.entries(kinds))('%s', async (_, { taps, typed, shows }) => {
  const phone = await home()
  await bill(phone, '赵倩', taps, typed)
  await phone.tap('提交')
  await phone.see('订单列表')
  await phone.see('赵倩')
  await phone.see(shows)
  expect(phone.faults).toEqual([])
})

test('a walk-in customer consumes at once; the order can be edited', async () => {
  const phone = await home()
  await bill(phone, '散客', kinds.服务项目!.taps)
  // This button saves and goes on to consuming, where a technician must be chosen first.
  await phone.tap('确认开单并消耗', '选择消耗的美容师', '周敏', '确认', '确定消耗')
  await phone.see('订单列表')

  await phone.page.locator('.frame:not(.covered)').getByText('更多操作').first().tap()
  // No technician is chosen this time before the consumption is confirmed.
  await phone.tap('修改', '增加', '确认开单并消耗', '确定消耗')
  await phone.see('编辑成功')
  // One more of the same service doubles the order: 2 × 398 = 796.
  await phone.see('¥796')
  expect(phone.faults).toEqual([])
})
