import { afterEach, expect, test, vi } from 'vitest'
import { createApp, h, nextTick } from 'vue'
import PullDown from '@/shell/PullDown.vue'
import Slides from './Slides.vue'

vi.stubGlobal('requestAnimationFrame', queueMicrotask)
let close = () => {}
afterEach(() => {
  close()
  vi.useRealTimers()
})

function mount(component: Parameters<typeof h>[0], props: object, slot: () => unknown) {
  document.body.innerHTML = '<div id="app"></div>'
  const app = createApp(() => h(component as typeof Slides, props as never, slot as never))
  app.mount('#app')
  close = () => app.unmount()
  return document.querySelector<HTMLElement>('#app > *')!
}

test.for([1, 2, 3])('%i slides turn by themselves and by a finger, round and round', async count => {
  vi.useFakeTimers()
  const seen: number[] = []
  const view = mount(Slides, { count, ms: 1000, onChange: (at: number) => seen.push(at) }, () => h('i'))
  Object.assign(view, { setPointerCapture: () => {} })
  Object.defineProperty(view, 'clientWidth', { value: 300 })
  const swipe = async (by: number) => {
    view.dispatchEvent(new PointerEvent('pointerdown', { clientX: 150, isPrimary: true }))
    view.dispatchEvent(new PointerEvent('pointermove', { clientX: 150 + by }))
    view.dispatchEvent(new PointerEvent('pointerup'))
    await nextTick()
  }
  vi.advanceTimersByTime(count * 1000)
  await swipe(100)
  await swipe(30)
  await swipe(-100)
  const round = Array.from({ length: count }, (_, at) => (at + 1) % count)
  expect(seen).toEqual(count === 1 ? [] : [...round, count - 1, 0])
})

test.for([
  ['far enough', 0, 80, 1],
  ['too little', 0, 30, 0],
  ['a list that has scrolled', 200, 80, 0],
] as const)('pulling down: %s', async ([, scrollTop, by, times]) => {
  const refresh = vi.fn()
  const pull = mount(PullDown, { modelValue: false, onRefresh: refresh }, () => h('p'))
  pull.parentElement!.scrollTop = scrollTop
  const touch = (type: string, clientY: number) =>
    pull.dispatchEvent(Object.assign(new Event(type), { touches: [{ clientX: 0, clientY }] }))
  touch('touchstart', 100)
  touch('touchmove', 100 + by)
  touch('touchend', 0)
  await nextTick()
  await nextTick()
  expect(refresh).toHaveBeenCalledTimes(times)
})
