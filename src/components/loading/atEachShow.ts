import { onShow, topPage, usePage } from '@/shell'

/**
 * Runs when the page opens, and each time it is on top again. What is created later, as behind a second tab, runs it
 * then. The first run doesn't wait until the page has been drawn.
 */
export function atEachShow(run: () => void) {
  const page = usePage()
  const isOpen = page === topPage()
  let isFirst = isOpen && !page.shown
  onShow(() => {
    if (isFirst) isFirst = false
    else run()
  })
  if (isOpen) run()
}
