import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'

test('a store leads to its orders, whatever is searched for and whichever kind shows', async () => {
  const page = await open('pages/profitManage/profitManage', {}, { as: 'companyAdmin' })
  const { text } = page
  await page.type('请输入门店', '滨江')
  await page.tapAll('搜索', '充值订单')
  expect(page.text).toBe(text)
  await page.tap('示例门店')
  expect([page.route, page.text.split('预约订单').length - 1]).toEqual([
    'pages/profitManage/profitDetails/profitDetails',
    4,
  ])
})
