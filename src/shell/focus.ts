import { type Directive, nextTick } from 'vue'

const before = new WeakMap<HTMLElement, Element | null>()
const fields = 'input, textarea'

async function take(popup: HTMLElement) {
  before.set(popup, document.activeElement)
  popup.tabIndex = -1
  await nextTick()
  // the popup itself, not a field in it: that would bring up the phone's keyboard
  if (!popup.contains(document.activeElement)) popup.focus({ preventScroll: true })
}

function handBack(popup: HTMLElement) {
  const last = before.get(popup)
  const now = document.activeElement
  before.delete(popup)
  const elsewhere = now && now !== document.body && !popup.contains(now)
  if (elsewhere || !(last instanceof HTMLElement)) return
  if (last.matches(fields) && matchMedia('(pointer: coarse)').matches) return
  last.focus({ preventScroll: true })
}

/** What opens over the page has the focus as long as it's open; then it goes back to where it was. */
export const vHoldsFocus: Directive<HTMLElement, boolean | undefined> = {
  mounted(popup, { value = true }) {
    if (value) void take(popup)
  },
  updated(popup, { value = true, oldValue = true }) {
    if (value === oldValue) return
    if (value) void take(popup)
    else handBack(popup)
  },
  unmounted(popup) {
    if (before.has(popup)) handBack(popup)
  },
}
