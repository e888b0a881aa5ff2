import { expect, test } from 'vitest'
import type { SuitRule } from '@/common/net/records/item'
import { chosenOf, missingIn, tickService } from './suitRules'

test('a rule takes as many services as it asks for and not one more', () => {
  const service = (id: number) => ({ id, itemId: id, ruleId: 1, goodsName: `${id}` })
  // numbers of the server may come as text
  const selectVal = '2' as unknown as number
  const rule: SuitRule = {
    id: 1,
    suitId: 1,
    name: '面部',
    maxVal: 3,
    selectVal,
    suitRuleItemList: [1, 2, 3].map(service),
  }
  const [first, second, third] = rule.suitRuleItemList
  const taps = [first!, second!, third!, first!, third!]
  expect(taps.map(one => [tickService(rule, one), missingIn(rule)])).toEqual([
    [true, 1],
    [true, 0],
    [false, 0],
    [true, 1],
    [true, 0],
  ])
  expect(chosenOf(rule)).toEqual([second, third])
})
