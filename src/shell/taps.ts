/** The second of two hurried taps must not land on what has come under the finger in between. */

const HURRIED = 350

let last = Number.NEGATIVE_INFINITY
let until = 0
let timer: ReturnType<typeof setTimeout>

/** The finger came down too early: whatever it does until it comes down again is no tap. */
let isEarly = false

function watchFinger(event: Event) {
  const { type, timeStamp } = event
  const isTap = type === 'click'
  if (type === 'pointerdown') isEarly = timeStamp < until
  // keys press buttons too, and send forms
  else if (isTap && !(event as UIEvent).detail) isEarly = false
  // a phone that was busy hands a tap on late, when what it was meant for is gone
  if (isTap) last = timeStamp
  if (!event.isTrusted || !(isEarly || (isTap && timeStamp < until))) return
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
