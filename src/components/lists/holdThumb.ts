import type { Id } from '@/common/net/records/common'
import { same } from '@/common/utils/same'

const bottomOf = (card: Element) => card.getBoundingClientRect().bottom

/**
 * Called before an order leaves its list, and what it answers once it has: then the next one has its buttons where that
 * one had them, however long the two are.
 */
export function holdThumb(id: Id): () => void {
  const page = document.querySelector('.frame:not(.covered) .page')
  const cards = [...(page?.querySelectorAll('[data-order]') ?? [])]
  const at = cards.findIndex(card => same(card.getAttribute('data-order'), id))
  const card = cards[at]
  const next = cards[at + 1]
  if (!card || !next) return () => {}
  const was = bottomOf(card)
  return () => {
    if (!card.isConnected && next.isConnected) page!.scrollTop += bottomOf(next) - was
  }
}
