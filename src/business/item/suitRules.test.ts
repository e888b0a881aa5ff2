import { expect, test } from 'vitest'
import type { SuitRule } from '@/common/net/records/item'
import { chosenOf, missingIn, tickService, withSold } from './suitRules'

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

test.each<[what: string, rules: [selectVal: number, offers: string][], sold: string, chosen: string[]]>([
  [
    'each under its own rule',
    [
      [2, 'abc'],
      [1, 'de'],
    ],
    'cae',
    ['ac', 'e'],
  ],
  [
    'under two rules, one of them full',
    [
      [1, 'ab'],
      [1, 'bc'],
    ],
    'ab',
    ['a', 'b'],
  ],
  [
    'and so on from rule to rule',
    [
      [1, 'bc'],
      [1, 'cd'],
      [1, 'ab'],
      [1, 'a'],
    ],
    'abcd',
    ['c', 'd', 'b', 'a'],
  ],
  [
    'once under each',
    [
      [1, 'ab'],
      [1, 'ac'],
    ],
    'aa',
    ['a', 'a'],
  ],
  [
    'either way round: the user chooses',
    [
      [1, 'ab'],
      [1, 'ab'],
      [1, 'c'],
    ],
    'abc',
    ['', '', 'c'],
  ],
  ['a service that is gone', [[2, 'ab']], 'ax', ['a']],
  [
    'more than the rule takes now',
    [
      [1, 'ab'],
      [1, 'c'],
    ],
    'abc',
    ['', 'c'],
  ],
])('a suit comes back with what it was sold with: %s', (_, rules, sold, chosen) => {
  const suit = rules.map(
    ([selectVal, offers], at): SuitRule => ({
      id: at,
      suitId: 1,
      name: '',
      maxVal: offers.length,
      selectVal,
      suitRuleItemList: [...offers].map(itemId => ({ id: `${at}${itemId}`, itemId, ruleId: at, goodsName: '' })),
    }),
  )
  const back = withSold(suit, [...sold])
  expect(
    back.map(rule =>
      chosenOf(rule)
        .map(({ itemId }) => itemId)
        .join(''),
    ),
  ).toEqual(chosen)
})
