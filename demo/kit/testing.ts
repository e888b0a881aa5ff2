import { afterEach, vi } from 'vitest'
import { createApp } from 'vue'
import App from '@/App.vue'
import { loadsAnew } from '@/common/changes'
import { install } from '@/install'
import '@/pages'
import '@/shared'
import {
  choices,
  feedback,
  hideToast,
  isSending,
  openPage,
  type Query,
  questions,
  relaunch,
  remove,
  stack,
  tabPages,
  topPage,
  within,
} from '@/shell'
import { begin } from '../../build/clock'
import { find, reach, squeeze } from './find'
import { heldBack, sent } from './server'
import { type Role, signInAs } from './sessions'
import { requestsUnderWay } from './testSetup'

export * from './index'

/** Opens a page as a user does and works on it by what is to be seen. The clock stands until a test lets it run. */

let ends: (() => void)[] = []
let running: ReturnType<typeof createApp> | undefined

// a page writes its marks when it goes: they are no part of the next test
afterEach(() => {
  running?.unmount()
  running = undefined
  remove('unanswered')
})

class Observer {
  private target: Element | undefined
  constructor(seen: (entries: { isIntersecting: boolean }[]) => void) {
    ends.push(() => {
      const isHidden = this.target?.closest('[style*="display: none"]')
      if (!isHidden && this.target?.closest('.frame:not(.covered)')) seen([{ isIntersecting: true }])
    })
  }
  observe(target: Element) {
    this.target = target
  }
  unobserve() {
    this.target = undefined
  }
  disconnect() {
    this.target = undefined
  }
}

/** Waits until no page is being opened, no request is under way and the screen has settled. */
export async function settle() {
  for (let quiet = 0; quiet < 3; quiet++) {
    await vi.dynamicImportSettled()
    for (let turn = 0; turn < 8; turn++) {
      // far quicker than a timer, and the clock stands
      await new Promise(resolve => setImmediate(resolve))
      if (requestsUnderWay() > heldBack()) quiet = -1
    }
  }
}

/** The records that an endpoint got, call by call. */
// biome-ignore lint/suspicious/noExplicitAny: any endpoint
export const bodiesOf = <Call extends (...given: any) => unknown>(endpoint: Call & Parameters<typeof sent>[0]) =>
  sent(endpoint).map(([body]) => body as Parameters<Call>[0])

// each tap has a context of its own, also where a test does something else right after it
const { click } = HTMLElement.prototype
HTMLElement.prototype.click = function () {
  // as browsers have it
  if (this.closest('fieldset[disabled]')) return
  within({ at: { page: topPage() } }, () => click.call(this))
}

/** Whether a field belongs to a label, also where it lies in a box of its own beside it. */
function stands(input: Element, label: string): boolean {
  const around = input.parentElement?.closest('label, .row, .field')
  return Boolean(around) && (squeeze(around!.textContent).startsWith(label) || stands(around!, label))
}

/** The field with this placeholder or name, or beside this label. */
function field(name: string) {
  const fields = [...reach().querySelectorAll<HTMLInputElement>('input, textarea')]
  const isNamed = (one: Element) => ['placeholder', 'aria-label'].some(by => one.getAttribute(by) === name)
  const found = fields.find(isNamed) ?? fields.find(one => stands(one, name))
  if (!found) throw new Error(`no field "${name}" in: ${squeeze(reach().textContent)}`)
  return found
}

/** For `phone.choosePictures`. */
export const picture = (name: string) => new File(['x'], name, { type: 'image/png' })

const screen = {
  /** All that can be read: the page or the popup on top, and the toast. */
  get text() {
    return squeeze(`${reach().textContent} ${feedback.toast?.text ?? ''}`)
  },
  get toast() {
    return feedback.toast?.text ?? ''
  },
  get loading() {
    return feedback.loading?.text ?? ''
  },
  get route() {
    return topPage()?.route
  },
  get query() {
    return topPage()?.query
  },
  /** What is chosen, row by row. */
  get ticked() {
    return [...reach().querySelectorAll('[aria-pressed=true]')].map(row => row.textContent)
  },
  /** What was called on the page below, name and values. */
  handedBack: [] as [name: string, ...values: unknown[]][],
  find,
  field,
  has: (text: string) => squeeze(reach().textContent).includes(text),
  async tap(text: string, nth = 0) {
    // a tap reaches only handlers that are older than itself, also where the clock stands
    vi.setSystemTime(Date.now() + 1)
    const element = find(text, nth)
    // a page that sends takes no taps
    if (!isSending() || questions.length || choices.length) element.click()
    await settle()
  },
  /** One after the other; of several alike, the one that is counted from 0. */
  async tapAll(...texts: (string | [text: string, nth: number])[]) {
    for (const text of texts) await (typeof text === 'string' ? screen.tap(text) : screen.tap(...text))
  },
  /** A long press. */
  async hold(text: string) {
    find(text).dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }))
    await screen.wait(600)
  },
  async type(name: string, text: string) {
    const input = field(name)
    input.dispatchEvent(new Event('focus'))
    input.value = text
    input.dispatchEvent(new Event('input', { bubbles: true }))
    // a combo box hands on what is typed in the next turn
    await screen.wait(0)
    input.dispatchEvent(new Event('change', { bubbles: true }))
    input.dispatchEvent(new Event('blur'))
    await settle()
  },
  async wait(ms: number) {
    await vi.advanceTimersByTimeAsync(ms)
    await settle()
  },
  /** Scrolls to the end, where lists ask for their next page. */
  async scrollDown() {
    for (const reached of ends) reached()
    await settle()
  },
  settle,
}

export type Screen = typeof screen

export async function open(route: string, query: Query = {}, { as = 'storeAdmin' as Role } = {}): Promise<Screen> {
  vi.useFakeTimers({ now: begin, toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] })
  vi.stubGlobal('IntersectionObserver', Observer)
  vi.stubGlobal('requestAnimationFrame', queueMicrotask)
  running?.unmount()
  ends = []
  screen.handedBack = []
  hideToast()
  questions.splice(0)
  document.body.innerHTML = '<div id="app"></div>'
  stack.splice(0)
  tabPages.splice(0)
  signInAs(as)
  running = createApp(App)
  install(running)
  running.mount('#app')
  // a page below that takes whatever is handed back; nothing of the test before has a say in it
  await within({ at: {} }, () => relaunch('pages/opener'))
  const opener = topPage()!
  Object.assign(opener, {
    offers: new Proxy(
      {},
      {
        get:
          (_, name: string) =>
          (...values: unknown[]) =>
            screen.handedBack.push([name, ...values]),
      },
    ),
  })
  loadsAnew(() => screen.handedBack.push(['renewed']), { page: opener })
  await openPage(route, query)
  await settle()
  return screen
}
