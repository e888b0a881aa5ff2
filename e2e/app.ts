import { randomUUID } from 'node:crypto'
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core'
import { afterAll, expect, inject } from 'vitest'
import type { Failure, Visit } from '#demo/kit'
import type { Endpoint } from '@/common/net/endpoint'
import type { Query } from '@/shell'
import { ahead, setClock, timezoneId } from '../build/clock'
import type { InApp } from '../build/inApp'

declare const inApp: InApp

/** The built app on a phone-size screen, with a world of sample data to itself. */

let browser: Promise<Browser> | undefined
afterAll(async () => (await browser)?.close())

export interface Phone {
  page: Page
  context: BrowserContext
  /** Script errors, and endpoints that nobody answers. */
  faults: string[]
  /** Taps what reads so or, where it is an icon, is called so; several one after the other. */
  tap(...texts: string[]): Promise<void>
  type(placeholder: string, text: string): Promise<void>
  /** Waits until this can be read on the page on top or above it. */
  see(text: string): Promise<void>
  /** Makes an endpoint fail from now on; with null it answers again. */
  fail(endpoint: Pick<Endpoint<never>, 'method' | 'service' | 'path'>, how: Failure | null): Promise<void>
  /** Closes the app and starts it again, with what the phone has kept. */
  restart(): Promise<void>
}

function address(route: string, query: Query) {
  const values = Object.entries(query).map(([key, value]) => [
    key,
    typeof value === 'object' ? JSON.stringify(value) : `${value}`,
  ])
  return `#/${route}?${new URLSearchParams(values)}`
}

/** Starts the app, on its first page or on another. */
export async function start({
  as,
  route,
  query = {},
  world = randomUUID(),
}: {
  as?: string
  route?: string
  query?: Query
  /** Phones that name the same one share their sample data. */
  world?: string
} = {}): Promise<Phone> {
  browser ??= chromium.connect(inject('browser'))
  const context = await (await browser).newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId,
    extraHTTPHeaders: { 'x-world': world },
  })
  await context.addInitScript(setClock, ahead)
  if (as) {
    await context.addInitScript(entries => {
      // only a new phone: later starts find what the app has left; and a web page inside the app has no part in it
      if (window.top === window && !localStorage.length)
        for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value)
    }, inject('sessions')[as]!)
  }
  // sooner than the test's own end, so that a failure names what was looked for
  context.setDefaultTimeout(30_000)
  const page = await context.newPage()
  // what has just come or gone lets no tap through for a moment: left alone, playwright looks again half a second later
  await page.addLocatorHandler(page.locator('html.hurried'), async () => {
    await page.waitForFunction(() => !document.querySelector('html.hurried'))
  })
  const faults: string[] = []
  page.on('pageerror', error => faults.push(`${error}`))
  page.on('console', message => message.type() === 'error' && faults.push(message.text()))
  page.on('response', response => {
    if (response.headers()['x-unknown'])
      faults.push(`nobody answers ${response.request().method()} ${new URL(response.url()).pathname}`)
  })
  await page.goto(inject('address') + (route ? address(route, query) : ''))
  const top = page.locator('.frame:not(.covered), #app > .mask, #app > .over')
  const tabs = page.locator('.frame:not(.covered) > .menu')
  const named = (text: string) => top.getByText(text, { exact: true }).or(top.getByLabel(text, { exact: true }))
  return {
    page,
    context,
    faults,
    async tap(...texts) {
      for (const text of texts) {
        await named(text).filter({ visible: true }).last().tap()
        // a tab that loads leaves the one before on top, which may have what is tapped next as well
        const tab = tabs.getByText(text, { exact: true })
        if (await tab.count()) await tab.and(page.locator('.on')).waitFor()
      }
    },
    type: (placeholder, text) => top.getByPlaceholder(placeholder).last().fill(text),
    see: text => top.getByText(text).filter({ visible: true }).last().waitFor(),
    fail: async (endpoint, how) => {
      const { method, service, path } = endpoint
      await context.request.post(`${inject('address')}api/demo/fail`, {
        data: { endpoint: { method, service, path }, how },
      })
    },
    // a message that comes up at once may be gone when everything has loaded
    restart: async () => void (await page.reload({ waitUntil: 'commit' })),
  }
}

const free = new Map<string, Phone[]>()

/** Visits a page in an app that has already started, with new sample data; then hands the phone on to the next. */
export async function look(route: string, visit: Visit, at: (phone: Phone) => Promise<void>) {
  const { as = 'storeAdmin' } = visit
  const phones = free.get(as) ?? []
  free.set(as, phones)
  const phone = phones.pop() ?? (await start({ as, route: 'pages/opener' }))
  await phone.page.waitForFunction(() => 'inApp' in globalThis)
  await phone.context.setExtraHTTPHeaders({ 'x-world': randomUUID() })
  phone.faults.length = 0
  const missing = await phone.page.evaluate(
    async ([to, how, session]) => {
      await inApp.visit(to, how, session)
      return inApp.fill(how)
    },
    [route, visit, inject('sessions')[as]!] as const,
  )
  expect(missing, 'the visit looks for what is not there').toEqual([])
  await at(phone)
  // one on which something went wrong is used no more
  phones.push(phone)
}

/** The app on a new phone, once the adverts are skipped. */
export async function begin() {
  const phone = await start()
  await phone.tap('跳过')
  return phone
}

export async function signIn({ type, tap, see }: Phone, account: string, password = 'demo2026') {
  await type('请输入账号', account)
  await type('请输入密码', password)
  await tap('登录')
  await see('请您认真阅读')
  await tap('同意并登录')
}
