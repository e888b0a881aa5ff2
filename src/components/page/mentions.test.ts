import { expect, test } from 'vitest'
import { cutAtMentions } from './mentions'

const water = { itemType: 'service', itemId: 7, itemName: '补水' }
const card = { itemType: 'card', itemId: '7', itemName: '十次卡@{service=7}' }

test.each([
  ['问@{service=7}和@{card=7}。', [card, water], '问[@补水]和[@十次卡@{service=7}]。'],
  ['@{service=7}@{service=7}', [water], '[@补水]@{service=7}'],
  ['@{service=7}、@{service=7}、@{service=7}', [water, water], '[@补水]、[@补水]、@{service=7}'],
  ['@{service=70}', [water], '@{service=70}'],
  ['@{service=7}', [{ ...water, itemName: null }], '[@]'],
  ['没有提到', [water], '没有提到'],
])('"%s" reads as it should', (text, mentions, read) => {
  const parts = cutAtMentions(text, mentions)
  expect(parts.map(part => (part.isMention ? `[${part.text}]` : part.text)).join('')).toBe(read)
})
