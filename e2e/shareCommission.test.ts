import { expect, test } from 'vitest'
import { start } from './app'

test('a technician’s share commission leads to the customers who paid, in the store that was chosen', async () => {
  const { tap, see, type, faults } = await start({ as: 'companyAdmin', route: 'pages/operate/operate' })
  await tap('分享提成', '全部门店', '花间美肤西湖店')
  await type('请输入美容师名称', '周敏')
  await tap('搜索', '周敏')
  await see('美容师分享')
  await tap('深层补水护理')
  await see('邀请人数')
  await see('林晓燕')
  await see('398.00')
  expect(faults).toEqual([])
})

test('what a member has gained by sharing leads to coupons and cards', async () => {
  const { page, tap, see, faults } = await start({
    as: 'companyAdmin',
    route: 'pages/shareCommission/shareCommission',
  })
  await tap('会员', '林晓燕')
  await see('13857126604')
  await page.getByText('优惠劵(张)').tap()
  await see('今日到期')
  await tap('使用规则')
  await see('·使用日期为')
  await tap('返回')
  await page.getByText('项目卡(张)').tap()
  await see('卡来源：分享赠送')
  expect(faults).toEqual([])
})
