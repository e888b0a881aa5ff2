import { expect, test } from 'vitest'
import { priced } from './priced'

test.each([
  [1980, '套卡 （￥1980）'],
  [0, '套卡 （￥0）'],
  [null, '套卡'],
  ['', '套卡'],
])('a card at %s reads %s', (price, text) => expect(priced('套卡', price)).toBe(text))
