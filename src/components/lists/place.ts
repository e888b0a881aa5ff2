/** Where the user is in a list, while its rows come and go. */

function scrollerOf(element: Element): Element | undefined {
  for (let around = element.parentElement; around; around = around.parentElement)
    if (around.scrollTop > 0 && /auto|scroll/.test(getComputedStyle(around).overflowY)) return around
}

const topOf = (element: Element) => element.getBoundingClientRect().top

/** Notes what is on the screen; called once the rows have changed, it puts that back where it was. */
export function holdPlace(list: Element): () => void {
  const view = scrollerOf(list)
  if (!view) return () => {}
  const { top, bottom } = view.getBoundingClientRect()
  const isSeen = (element: Element) => {
    const place = element.getBoundingClientRect()
    return place.bottom > top && place.top < bottom
  }
  // only within stretches on the screen: asking where other rows lie would lay them out
  const seen = [...list.querySelectorAll('.stretch')]
    .filter(isSeen)
    .flatMap(stretch => [...stretch.children].filter(isSeen))
    .map(row => ({ row, was: topOf(row) }))
  return () => {
    const stays = seen.find(({ row }) => row.isConnected)
    if (stays) view.scrollTop += topOf(stays.row) - stays.was
  }
}

/** Other rows are read from the first one on, below the title bar and the strip that stay over them. */
export function toStart(list: Element) {
  // what waits behind a tab has no place to scroll to, and would come back where it was
  const hidden = list.closest<HTMLElement>('[style*="display: none"]')
  if (hidden) hidden.style.display = ''
  list.scrollLeft = 0
  const view = scrollerOf(list)
  if (view && (!hidden || hidden.contains(view))) {
    // how many there are is read with them
    const before = list.previousElementSibling
    const first = before?.matches('.note') ? before : list
    const strip = first.previousElementSibling
    const start = strip?.classList.contains('stay')
      ? strip.getBoundingClientRect().bottom
      : topOf(view) + (Number.parseFloat(getComputedStyle(view).scrollPaddingTop) || 0)
    const margin = Number.parseFloat(getComputedStyle(first).marginTop) || 0
    view.scrollTop -= Math.max(0, start - topOf(first) + margin)
  }
  if (hidden) hidden.style.display = 'none'
}
