import { onScopeDispose } from 'vue'
import { usePage } from '@/shell'
import './carried.css'

const LONG = 300
/** Pixels that a finger moves without meaning to. */
const STILL = 10
/** The card's corner lies so far up and to the left of the finger, so that one sees where it goes. */
const BESIDE = 30

const keepStill = (event: Event) => event.cancelable && event.preventDefault()

/**
 * Cards that a finger carries to another place of the page: `<section data-place="2">` takes them, and `v-bind="carried(card,
 * 2)"` makes one of them, which lies in that place. After a long press it hangs at the finger, and nothing scrolls. `drop`
 * is told when it is let go over another place.
 */
export function useCarried<Card>(drop: (card: Card, to: string, from: string) => unknown) {
  const { layer } = usePage()
  /** The finger that carries, or is about to. */
  let finger: number | undefined
  let start = { x: 0, y: 0 }
  let timer: ReturnType<typeof setTimeout>
  let left: HTMLElement | undefined
  let held: HTMLElement | undefined
  let aim: HTMLElement | undefined

  const touchIn = (touches: TouchList) => [...touches].find(({ identifier }) => identifier === finger)
  const hasMoved = ({ clientX, clientY }: Touch) =>
    Math.max(Math.abs(clientX - start.x), Math.abs(clientY - start.y)) > STILL

  // marked by hand: nothing has to be drawn anew while a finger moves
  function lift(card: HTMLElement) {
    left = card
    held = card.cloneNode(true) as HTMLElement
    held.inert = true
    held.style.width = `${card.offsetWidth}px`
    left.classList.add('left')
    held.classList.add('held')
    layer.append(held)
    hang(start)
    // a second finger would scroll or zoom
    addEventListener('touchmove', keepStill, { passive: false })
    addEventListener('touchstart', seeOff, true)
  }

  function hang({ x, y }: typeof start) {
    const frame = layer.parentElement!.getBoundingClientRect()
    held!.style.transform = `translate(${x - BESIDE - frame.left}px, ${y - BESIDE - frame.top}px) scale(1.1)`
  }

  function aimAt(place: HTMLElement | undefined) {
    aim?.classList.remove('aim')
    aim = place
    aim?.classList.add('aim')
  }

  function putDown() {
    clearTimeout(timer)
    removeEventListener('touchmove', keepStill)
    removeEventListener('touchstart', seeOff, true)
    finger = undefined
    held?.remove()
    left?.classList.remove('left')
    held = left = undefined
    aimAt(undefined)
  }
  onScopeDispose(putDown)

  /** What a finger lies on may go first, and then nobody hears that it was lifted. */
  function seeOff({ touches, changedTouches }: TouchEvent) {
    if (touches.length === changedTouches.length) putDown()
  }

  return function carried(card: Card, place: string | number) {
    const from = `${place}`

    function release(event: TouchEvent) {
      if (!touchIn(event.changedTouches)) return
      const to = aim?.dataset.place
      // no tap on what lies below
      if (held) keepStill(event)
      putDown()
      if (to !== undefined && to !== from) drop(card, to, from)
    }

    return {
      class: 'carried',
      onTouchstartPassive({ currentTarget, changedTouches: [touch] }: TouchEvent) {
        if (held || !touch) return
        clearTimeout(timer)
        finger = touch.identifier
        start = { x: touch.clientX, y: touch.clientY }
        timer = setTimeout(() => lift(currentTarget as HTMLElement), LONG)
      },
      onTouchmove(event: TouchEvent) {
        const touch = touchIn(event.touches)
        if (!touch) return
        // it scrolls
        if (!held) return hasMoved(touch) && putDown()
        if (!aim && !hasMoved(touch)) return
        const { clientX: x, clientY: y } = touch
        hang({ x, y })
        // beside all places the last one holds
        aimAt(document.elementFromPoint(x, y)?.closest<HTMLElement>('[data-place]') ?? aim)
      },
      onTouchend: release,
      onTouchcancel: release,
      // the phone's own menus and ways to drag pictures
      onContextmenu: (event: Event) => event.preventDefault(),
      onDragstart: (event: Event) => event.preventDefault(),
    }
  }
}
