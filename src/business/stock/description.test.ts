import { expect, test } from 'vitest'
import { markupOf, wordsOf } from './description'

test.each([
  [
    '<p>开封后<b>冷藏</b>，\n  七日内用完。</p>\n<ul><li>先在耳后试用</li><li>勿接触眼睛</li></ul>',
    '开封后冷藏， 七日内用完。\n先在耳后试用\n勿接触眼睛',
  ],
  ['<div><p>A &lt;b&gt; &amp; C</p></div><style>p { color: red }</style><img src="x">', 'A <b> & C'],
  ['没有标记\n两行', '没有标记\n两行'],
  ['', ''],
])('%s reads %s', (markup, words) => expect(wordsOf(markup)).toBe(words))

test.each(['第一行\n\n第三行\n', '<b>5 < 6 & 7 > 2</b>\n&amp;', '<script>'])('%s is read as it was typed', words => {
  expect(wordsOf(markupOf(words))).toBe(words)
})
