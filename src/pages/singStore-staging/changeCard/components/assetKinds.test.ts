import { expect, test } from 'vitest'
import type { AssetEntry } from '@/common/net/records/member'
import { ticked } from './assetKinds'

const asset = (itemId: number, price: number, itemCount: number, more?: Partial<AssetEntry>): AssetEntry => ({
  itemId,
  itemType: 'kind',
  itemName: '',
  price,
  itemCount,
  ...more,
})

test.each<[what: string, held: AssetEntry[], given: AssetEntry[], uses: (number | false)[]]>([
  ['two alike', [asset(1, 9, 5), asset(1, 9, 5)], [asset(1, 9, 5, { buyNum: 3 })], [3, false]],
  ['another count', [asset(1, 9, 5), asset(1, 9, 4)], [asset(1, 9, 4, { buyNum: 3 })], [false, 3]],
  ['another price', [asset(1, 8, 5), asset(1, 9, 5)], [asset(1, 9, 5, { buyNum: 3 })], [false, 3]],
  [
    'another card',
    [asset(1, 9, 5, { cardNo: 'A' }), asset(1, 9, 5, { cardNo: 'B' })],
    [asset(1, 9, 5, { cardNo: 'B' })],
    [false, 1],
  ],
  ['fewer uses left', [asset(1, 9, 2)], [asset(1, 9, 5, { buyNum: 3 })], [2]],
  ['one that is gone', [asset(2, 9, 5)], [asset(1, 9, 5)], [false]],
])('%s: just what the form holds is ticked again', (_, held, given, uses) => {
  expect(ticked(held, given).map(({ isSelect, buyNum }) => isSelect && buyNum)).toEqual(uses)
})
