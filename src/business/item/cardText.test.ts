import { expect, test } from 'vitest'
import type { BillingLineItem } from '@/common/net/records/item'
import { cardText } from './cardText'

const card: BillingLineItem = {
  periodOfValidity: 90,
  useCount: 7,
  treatmentCardServices: [
    { id: 1, goodsId: 1, goodName: '护理', itemCount: 5, sendCount: 1 },
    { id: 2, goodsId: 2, goodName: '修护', itemCount: 3 },
  ],
}
/** The server leaves nothing out. */
const bare = { treatmentCardServices: null, useCount: null, periodOfValidity: null } as unknown as BillingLineItem

test.each<[BillingLineItem, final: boolean, string]>([
  [{ ...card, type: 'common' }, false, '总次数9 ｜有效期90天'],
  [{ ...card, type: 'degree' }, false, '总次数7 ｜有效期90天'],
  [{ ...card, type: 'time' }, true, '有效期90天'],
  [{ ...card, type: 'course' }, false, '有效期90天'],
  [{ ...card, type: 'course' }, true, '总次数9 ｜有效期90天'],
  [{ ...bare, type: 'common' }, false, '总次数0 ｜有效期0天'],
  [{ ...bare, type: 'degree' }, false, '总次数0 ｜有效期0天'],
])('%o, chosen: %s, lasts %s', (item, final, text) => expect(cardText(item, final)).toBe(text))
