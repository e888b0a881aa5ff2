/** The second of two hurried taps must not land on what has come under the finger in between. */

const HURRIED = 350

let last = Number.NEGATIVE_INFINITY
let until = 0
let timer: ReturnType<typeof setTimeout>

export function watchTaps() {
  addEventListener(
    'click',
    tap => {
      last = tap.timeStamp
      // a phone that was busy hands it on late, when what it was meant for is gone
      if (!tap.isTrusted || last >= until) return
      tap.stopPropagation()
      tap.preventDefault()
    },
    true,
  )
}

function takeNone(end: number) {
  const now = performance.now()
  if (end <= until) return
  until = end
  if (end <= now) return
  const { classList } = document.documentElement
  classList.add('hurried')
  clearTimeout(timer)
  timer = setTimeout(() => classList.remove('hurried'), end - now)
}

/** Something has gone, by a tap or by itself: what lay below takes none for a moment. */
export const uncovered = () => takeNone(performance.now() + HURRIED)
/** Something has come: it takes no tap that belongs to the one by which it was opened. */
export const covered = () => takeNone(last + HURRIED)
