import { topPage } from '../pages'

/** A place over the page on top, that goes with it. The back key closes what is shown there, until `left` is called. */
export function overPage(close: () => void) {
  const { layer, popups } = topPage()!
  popups.push(close)
  const left = () => {
    const at = popups.indexOf(close)
    if (at >= 0) popups.splice(at, 1)
  }
  return { layer, left }
}
