const BLOCKS = 'p, div, h1, h2, h3, h4, h5, h6, li, ul, ol, tr, table, blockquote, pre, hr'
/** Between two of them is one new line, however many end there. */
const EDGE = '\u2028'

/** The words of a rich text, line by line. */
export function wordsOf(markup: string) {
  const { body } = new DOMParser().parseFromString(markup, 'text/html')
  for (const unseen of body.querySelectorAll('script, style')) unseen.remove()
  if (!body.firstElementChild) return body.textContent ?? ''
  const texts = document.createTreeWalker(body, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) texts.currentNode.nodeValue = texts.currentNode.nodeValue!.replace(/[ \t\r\n]+/g, ' ')
  for (const block of body.querySelectorAll(BLOCKS)) {
    block.before(EDGE)
    block.after(EDGE)
  }
  for (const line of body.querySelectorAll('br')) line.replaceWith('\n')
  return body
    .textContent!.replace(/ *\u2028[ \u2028]*/g, EDGE)
    .replace(/^\u2028|\u2028$/g, '')
    .replaceAll(EDGE, '\n')
}

/** Typed words as a rich text that shows just them. */
export const markupOf = (words: string) =>
  words.replace(/[&<>]/g, sign => `&#${sign.charCodeAt(0)};`).replace(/\r?\n/g, '<br>')
