/** The second of two hurried taps must not land on what has come under the finger in between. */

const HURRIED = 350

let last = Number.NEGATIVE_INFINITY
let until = 0
let timer: ReturnType<typeof setTimeout>

/** The finger came down too early: whatever it does until it comes down again is no tap. */
let isEarly = false

/** What the last tap hit, and where. */
let hit = { at: { x: 0, y: 0 }, control: undefined as Element | undefined, look: '' }
/** A finger that taps twice comes down so near, in px. */
const NEAR = 20

/** A label hands its taps on to its field: the two are one. */
const controlOf = (target: EventTarget | null) => {
  const own = (target as Element | null)?.closest?.('button, a, input, textarea, label, article, [role], [tabindex]')
  return own?.closest('label') ?? own ?? undefined
}
/** What it says, and how much stands around it: a row that goes may leave its own buttons to the next one. */
function lookOf(control?: Element) {
  let around = 0
  for (let one = control; one && !one.matches('.page, .layer'); one = one.parentElement ?? undefined)
    around += one.childElementCount
  return `${control?.ariaLabel ?? ''} ${control?.textContent ?? ''} ${around}`
}

/** By its own work the first tap has brought something else under the finger: the next row, or another button. */
const hasMoved = ({ clientX, clientY, target }: MouseEvent) =>
  Math.hypot(clientX - hit.at.x, clientY - hit.at.y) < NEAR &&
  (controlOf(target) !== hit.control || lookOf(hit.control) !== hit.look)

function watchFinger(event: Event) {
  const { type, timeStamp } = event
  const isTap = type === 'click'
  // keys press buttons too, and send forms
  const isByKey = isTap && !(event as UIEvent).detail
  const isFinger = type === 'pointerdown' || (isTap && !isByKey)
  const isSecond = isFinger && timeStamp < last + HURRIED && hasMoved(event as MouseEvent)
  if (type === 'pointerdown') isEarly = timeStamp < until || isSecond
  else if (isByKey) isEarly = false
  if (isTap) {
    // a phone that was busy hands a tap on late, when what it was meant for is gone
    last = timeStamp
    const { clientX: x, clientY: y, target } = event as MouseEvent
    const control = controlOf(target)
    hit = { at: { x, y }, control, look: lookOf(control) }
  }
  if (!event.isTrusted || !(isEarly || (isTap && (timeStamp < until || isSecond)))) return
  event.stopPropagation()
  // no field takes the focus; a finger that moves still scrolls
  if (isTap || type === 'mousedown') event.preventDefault()
}

export function watchTaps() {
  const touches = ['touchstart', 'touchmove', 'touchend']
  for (const type of ['pointerdown', 'pointermove', 'pointerup', ...touches, 'mousedown', 'click'])
    addEventListener(type, watchFinger, { capture: true, passive: touches.includes(type) })
}

function takeNone(end: number) {
  const now = performance.now()
  if (end <= until) return
  until = end
  if (end <= now) return
  // for the checks, which wait until it is gone: no style may hang on it, or all pages would be styled anew twice
  const { classList } = document.documentElement
  classList.add('hurried')
  clearTimeout(timer)
  timer = setTimeout(() => classList.remove('hurried'), end - now)
}

/** Something has gone, by a tap or by itself: what lay below takes none for a moment. */
export const uncovered = () => takeNone(performance.now() + HURRIED)
/** Something has come: it takes no tap that belongs to the one by which it was opened. */
export const covered = () => takeNone(last + HURRIED)
