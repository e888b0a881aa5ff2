import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'

test.each([
  ['12a.3.45', '', '12.3', '12.3', '12.3'],
  ['0012', '.', '12', '12', '12'],
  ['0.1', '0.2', '0.1', '0.1', '0.3'],
  ['00', '5', '00', '00', '5'],
  ['.', '5', '.', '自动计算', '自动计算'],
])('%s with %s on top', async (typed, gift, kept, paid, brought) => {
  const page = await open('pages/rechargeOrder/createRechargeOrder/createRechargeOrder', {}, { as: 'technician' })
  await page.type('请输入充值金额', typed)
  await page.type('请输入赠送金额', gift)
  expect(page.field('请输入充值金额').value).toBe(kept)
  expect(page.has(`支付金额：${paid}实际金额：${brought}`)).toBe(true)
})
