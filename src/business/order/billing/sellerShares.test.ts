import { expect, test } from 'vitest'
import { sellersOf, sellerText } from './sellerShares'

test('a form tells its sellers and sends them in the same order', () => {
  const sellers = [
    { id: 3002, name: '周敏', avatar: '', divide: 60 },
    { id: 3102, name: '陈思雨', divide: 40 },
  ]
  expect(sellers.map(seller => sellerText(seller))).toEqual(['周敏，占60%', '陈思雨，占40%'])
  expect(sellersOf(sellers)).toEqual([
    { percent: 60, saleId: 3002 },
    { percent: 40, saleId: 3102 },
  ])
})
