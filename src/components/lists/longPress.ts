import type { Directive } from 'vue'

const LONG = 500
/** Pixels that a finger moves without meaning to. */
const STILL = 10

/** What a long press does, by finger or mouse: `<img v-long-press="save">`. A button around it takes it for no tap. */
export const vLongPress: Directive<HTMLElement, () => void> = {
  mounted(element, { value: pressed }) {
    let timer: ReturnType<typeof setTimeout>
    let from = { x: 0, y: 0 }
    let isLong = false
    const end = () => clearTimeout(timer)

    element.addEventListener('pointerdown', ({ clientX: x, clientY: y, button }) => {
      end()
      from = { x, y }
      isLong = false
      if (button) return
      timer = setTimeout(() => {
        isLong = true
        pressed()
      }, LONG)
    })
    element.addEventListener('pointermove', ({ clientX: x, clientY: y }) => {
      if (Math.hypot(x - from.x, y - from.y) > STILL) end()
    })
    for (const ends of ['pointerup', 'pointercancel', 'pointerleave']) element.addEventListener(ends, end)
    element.addEventListener('click', event => isLong && event.stopPropagation())
    // the phone's own menu for pictures
    element.addEventListener('contextmenu', event => event.preventDefault())
  },
}
