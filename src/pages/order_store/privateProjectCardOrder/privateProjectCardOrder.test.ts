import { expect, test } from 'vitest'
import { bodiesOf, open, sent } from '#demo/kit/testing'
import { getOperatorPageList, getOrderList, getTechOrderList } from '@/common/net/orderApi'
import { write } from '@/shell'

const route = 'pages/order_store/privateProjectCardOrder/privateProjectCardOrder'

test('technicians see their own orders, with nothing to be done and no sellers to ask for', async () => {
  await open(route, {}, { as: 'technician' })
  write(
    'Permissions',
    ['Filter', 'Edit', 'Check', 'Details'].map(what => `appAdminOprOrdersPrivateCard${what}`),
  )
  const page = await open(route, {}, { as: 'nobody' })
  expect([sent(getOrderList), sent(getOperatorPageList)]).toEqual([[], []])
  expect(bodiesOf(getTechOrderList).at(-1)).toMatchObject({ orderType: 'card', isPersonal: '1', handleMethod: '' })
  expect(['待审核', '同意', '修改提成', '归属门店'].filter(text => page.has(text))).toEqual(['待审核'])
  await page.tap('筛选')
  expect(['收款方式', '单点业绩', '归属门店'].filter(text => page.has(text))).toEqual(['收款方式'])
})
