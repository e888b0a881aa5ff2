import { expect, test } from 'vitest'
import { fail, open, sent } from '#demo/kit/testing'
import { getOrderexpensecardgroupView, orderExamineAgree } from '@/common/net/orderApi'

const route = 'pages/order_store/consumeOrder/consumeOrderView'

test('what is approved stays and goes on with its next state, without a reload', async () => {
  const page = await open(route, { id: 5701 }, { as: 'companyAdmin' })
  expect(page.text).toMatch(/待审核.*拒绝同意.*服务中.*完成.*未评价.*评价/)
  expect(page.has('项目名称：眼周护理服务技师：白薇')).toBe(true)
  expect(page.text.match(/已签名/g)).toHaveLength(1)
  await page.tapAll('同意', '确定')
  expect(page.toast).toBe('审核成功')
  expect(page.text).toMatch(/待派单.*退款派单.*服务中/)
  expect([sent(orderExamineAgree).length, sent(getOrderexpensecardgroupView).length]).toEqual([1, 1])
})

test('shows them anew after each way back, and a refusal leaves what is there', async () => {
  const page = await open(route, { id: 5702 }, { as: 'companyAdmin' })
  fail(getOrderexpensecardgroupView, { msg: '系统繁忙' })
  await page.tap('派单')
  await page.tap('返回')
  expect([page.has('肩颈舒缓'), sent(getOrderexpensecardgroupView)]).toEqual([
    true,
    [
      ['5702', {}],
      ['5702', {}],
    ],
  ])
})
