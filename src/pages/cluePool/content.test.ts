import { expect, test, vi } from 'vitest'
import { addedTo, isEmptyClue, withLabels, withLinks } from './content'

// it needs a real browser: there the road through the app sees what it takes out
vi.mock('dompurify', () => ({ default: () => ({ addHook() {}, sanitize: (html: string) => html }) }))

const care = { itemType: 'service', itemId: 7001, itemName: '深层补水护理' }
const odd = { itemType: 'goods', itemId: 8, itemName: `<img src=x onerror=alert(1)> $& "A"` }

test.each([
  ['想做@{service=7001}', '想做@深层补水护理'],
  ['@{service=7001}和@{service=7001}', '@深层补水护理和@{service=7001}'],
  ['<b>@{card=1}</b>', '@{card=1}'],
  ['买@{goods=8}。', `买@${odd.itemName}。`],
])('%s reads %s', (content, text) => {
  const page = document.createElement('div')
  page.innerHTML = withLabels(content, [care, odd])
  expect([page.textContent, page.querySelector('img')]).toEqual([text, null])
})

test.each(['想做@{service=7001}，下周到店', '第一段@{goods=8}<p>第二段 <strong>重点</strong> a&amp;b</p>'])(
  '%s is saved as it was opened',
  content => expect(withLinks(`<p></p>${withLabels(content, [care, odd])}`)).toBe(content),
)

test('a first line without a paragraph stays one beside the next', () => {
  const content = '第一段<p>第二段</p>'
  expect([withLinks(content), withLinks('<p>第一段</p><p>第二段</p>')]).toEqual([content, content])
})

test.each([
  ['想做', '想@做', '@'],
  ['a@b', 'a@', ''],
  ['想做护理', '想@理', '@'],
  ['想做\u00a0', '想做 @', '@'],
  ['', '问a@b', '问a@b'],
])('from "%s" to "%s" is typed "%s"', (before, now, typed) => expect(addedTo(before, now)).toBe(typed))

test.each([
  ['<p></p>', true],
  ['<p><br> </p>', true],
  [withLabels('@{service=7001}', [care]), false],
])('%s is empty: %s', (html, isEmpty) => expect(isEmptyClue(html)).toBe(isEmpty))
