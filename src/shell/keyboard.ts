/** While the phone's keyboard is open the app takes the room that is left, and the field in use stays in sight. */

/** A browser's own bars come and go with less. */
const LEAST = 120

export function followKeyboard(screen = window.visualViewport) {
  if (!screen) return
  const root = document.documentElement
  let width = 0
  let full = 0

  const adapt = () => {
    // some phones lay the page out anew, others lay the keyboard over it; pinching changes neither
    const height = Math.round(screen.height * screen.scale)
    if (root.clientWidth !== width) full = 0
    width = root.clientWidth
    full = Math.max(full, height, root.clientHeight)
    const field = document.activeElement
    const open = full - height > LEAST && Boolean(field?.matches('input, textarea, [contenteditable]'))
    root.classList.toggle('typing', open)
    root.style.height = open ? `${height}px` : ''
    if (!open) return
    field!.scrollIntoView({ block: 'nearest' })
    // iPhones push the whole page up to show a field that by now is in sight
    scrollTo(0, 0)
  }
  adapt()
  screen.addEventListener('resize', adapt)
}
