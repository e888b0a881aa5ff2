import { expect, test } from 'vitest'
import { isInForce, rightsOf } from './rights'
import { costText, cycleText, titleOf } from './terms'

test.each([
  [titleOf({ type: 1 }), '超级合伙人机构合伙'],
  [titleOf({ type: 5 }), '超级合伙人自媒体合伙'],
  [cycleText({ cycle: '24' }), '24个月'],
  [cycleText({ cycle: 0 }), '--'],
  [cycleText({ cycle: '' }), '--'],
  [costText({ needCostFlag: '1', cost: '300', costWay: 0 }), '¥300到客户账号余额'],
  [costText({ needCostFlag: 1, cost: 300, costWay: 7 }), '¥300到运营商账户'],
  [costText({ needCostFlag: '0', cost: 300, costWay: 1 }), '¥0'],
])('%s', (text, expected) => {
  expect(text).toBe(expected)
})

test('stored rights are known by their names, whatever their order and number', () => {
  const discount = { type: '优惠折扣', id: 8, partnerRightsItemList: [{ incomeData: '8', orderCommissionType: 0 }] }
  const all = rightsOf([discount, { type: '每月营业额阶梯分成', id: 1, partnerRightsItemList: [] }])
  expect(all.map(({ id }) => id)).toEqual([1, ...Array(6).fill(undefined), 8, undefined, undefined])
  expect(all.filter(isInForce).map(({ type }) => type)).toEqual(['优惠折扣'])
})
