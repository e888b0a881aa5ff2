import { expect, test } from 'vitest'
import { sideSwipe } from './sideSwipe'

test.each([
  ['a text that is cut off', 'hidden', 300, [1]],
  ['a strip that has room for all of it', 'auto', 100, [1]],
  ['a strip that scrolls aside by itself', 'auto', 300, []],
])('a finger that moves aside on %s', (_, overflow, scrollWidth, expected) => {
  const turned: number[] = []
  const { onTouchstartPassive, onTouchend } = sideSwipe(by => turned.push(by))
  const list = document.createElement('div')
  list.innerHTML = `<p style="overflow-x: ${overflow}"><b>标签</b></p>`
  Object.defineProperties(list.firstChild!, { clientWidth: { value: 100 }, scrollWidth: { value: scrollWidth } })
  document.body.append(list)
  list.addEventListener('touchstart', event => onTouchstartPassive(event as TouchEvent))
  list.addEventListener('touchend', event => onTouchend(event as TouchEvent))
  for (const [type, clientX] of Object.entries({ touchstart: 300, touchend: 100 })) {
    const at = [{ clientX, clientY: 300 }]
    const event = Object.assign(new Event(type, { bubbles: true }), { touches: at, changedTouches: at })
    list.querySelector('b')!.dispatchEvent(event)
  }
  expect(turned).toEqual(expected)
})
