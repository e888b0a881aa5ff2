/** What tests and sample visits tap, found as a user finds it. */

export const squeeze = (text: string | null | undefined) => (text ?? '').replace(/\s+/g, ' ').trim()

/** Where a tap can land: the question or popup on top, else the page itself. */
export function reach(): Element {
  const app = document.querySelector('#app')!
  const shown = (mask: Element) => (mask as HTMLElement).style.display !== 'none'
  const over = [...app.querySelectorAll(':scope > .mask')].filter(shown)
  const frame = app.querySelector('.frame:not(.covered)')!
  return over.at(-1) ?? [...frame.querySelectorAll('.layer > .mask')].filter(shown).at(-1) ?? frame
}

export function find(text: string, nth = 0): HTMLElement {
  const all = [...reach().querySelectorAll<HTMLElement>('*')].filter(one => !one.closest('[style*="display: none"]'))
  const named = all.filter(
    element => squeeze(element.textContent) === text || element.getAttribute('aria-label') === text,
  )
  const within = all.filter(element => squeeze(element.textContent).includes(text))
  const innermost = (elements: HTMLElement[]) =>
    elements.filter(one => !elements.some(other => one !== other && one.contains(other)))
  const found = innermost(named.length ? named : within)[nth]
  if (!found) throw new Error(`"${text}" is not to be seen in: ${squeeze(reach().textContent)}`)
  return found
}
