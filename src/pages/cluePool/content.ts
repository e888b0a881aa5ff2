import dompurify from 'dompurify'
import type { Mention } from '@/common/net/records/member'
import { listOf } from '@/common/utils/listOf'

/**
 * A clue's text is HTML that others have written, and links items as "@{kind=id}". While it is shown or edited each link
 * is a label that reads "@name" and keeps what it stands for.
 */

const tags = `p br hr div span font h1 h2 h3 h4 h5 h6 b strong i em u s strike sub sup blockquote pre code ul ol li a img
  table thead tbody tr th td`
/** What an editor formats with; nothing that loads or moves anything. */
const format =
  /^(color|background-color|font(-size|-weight|-style|-family)?|text-(align|decoration|indent)|line-height)$/

const cleaner = dompurify(window)
cleaner.addHook('uponSanitizeAttribute', (_, attribute) => {
  if (attribute.attrName !== 'style') return
  const kept = attribute.attrValue.split(';').filter(rule => {
    const [name = '', value = ''] = rule.split(':')
    return format.test(name.trim()) && !/url|expression|\\/i.test(value)
  })
  attribute.attrValue = kept.join(';')
})

const cleanClue = (html: string) =>
  cleaner.sanitize(html, {
    ALLOWED_TAGS: tags.split(/\s+/),
    ALLOWED_ATTR: ['href', 'src', 'alt', 'width', 'height', 'colspan', 'rowspan', 'style', 'color', 'size', 'align'],
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
  })

const tokenOf = ({ itemType, itemId }: Mention) => `@{${itemType}=${itemId}}`

export function labelOf(mention: Mention) {
  const label = document.createElement('span')
  label.className = 'mention'
  label.contentEditable = 'false'
  label.dataset.custom = tokenOf(mention)
  label.textContent = `@${mention.itemName ?? ''}`
  return label
}

/** For the page and the editor: each entry stands for the first link that is left to it; other links stay as written. */
export function withLabels(content: string | undefined, links: Mention[] | null | undefined) {
  const text = document.createElement('template')
  text.innerHTML = cleanClue(content ?? '')
  for (const link of listOf(links)) {
    const token = tokenOf(link)
    const texts = document.createTreeWalker(text.content, NodeFilter.SHOW_TEXT)
    while (texts.nextNode()) {
      const node = texts.currentNode as Text
      const at = node.data.indexOf(token)
      if (at < 0 || node.parentElement?.dataset.custom) continue
      const after = node.splitText(at)
      after.data = after.data.slice(token.length)
      after.before(labelOf(link))
      break
    }
  }
  return text.innerHTML
}

/** What the editor holds, as it is sent: links in place of the labels, and without the first paragraph's tags. */
export function withLinks(html: string) {
  const text = document.createElement('template')
  text.innerHTML = html
  for (const label of text.content.querySelectorAll<HTMLElement>('[data-custom]'))
    label.replaceWith(label.dataset.custom!)
  return cleanClue(text.innerHTML).replace(/^<p>(.*?)<\/p>/s, '$1')
}

/** What is in a text that wasn't there before, wherever it was typed. */
export function addedTo(before: string, now: string) {
  // a space at the end is another one there, until something follows it
  const plain = (text: string) => text.replaceAll('\u00a0', ' ')
  let rest = plain(now)
  for (const char of plain(before)) rest = rest.replace(char, '')
  return rest
}

/** Neither a word nor a label, nor a picture. */
export function isEmptyClue(html: string) {
  const text = document.createElement('template')
  text.innerHTML = html
  return !text.content.textContent?.trim() && !text.content.querySelector('img')
}
