import { gzipSync } from 'node:zlib'
import { type CDPSession, chromium, type Page } from 'playwright-core'
import { build, preview } from 'vite'
import type { Role } from '../demo/kit'
import { chromium as browserPath } from './chromium'
import { ahead, setClock, timezoneId } from './clock'
import { foldersOf } from './folders'
import type { InApp } from './inApp'
import { pagesAt, pagesIn } from './pageFiles'
import { load, standInLoader } from './standIn'
import { waysFrom } from './ways'

/**
 * `npm run bench` tells how fast the built app is on a phone whose processor is four times slower than this one. It opens
 * every fourth page; `npm run bench -- src/pages/member` those of one folder, `npm run bench -- src/pages` all.
 */

declare const inApp: InApp

const outDir = '.out/bench'
const SLOWER = 4
const ROWS = 1000
const PAGES = 200
/** Meanwhile the app brings the pages that the open one leads to. */
const AHEAD = 4000
const SIGN_IN = 'pages/singStore-login/index'

setClock(ahead)
await build({
  mode: 'check',
  logLevel: 'warn',
  build: { outDir },
})
const server = await preview({ preview: { port: 0, host: '127.0.0.1' }, build: { outDir }, logLevel: 'warn' })
const address = server.resolvedUrls!.local[0]!
const demo = await standInLoader()
const { allVisits, sessions } = await load(demo)
const visits = await allVisits()
const pages = pagesIn('src/pages')
const folder = foldersOf(process.argv)
const opened = folder ? pagesAt(folder) : pages.filter((_, at) => at % 4 === 0)
const browser = await chromium.launch({ executablePath: browserPath(), args: ['--disable-background-networking'] })

/** A new phone, on which nobody or a sample account has signed in. */
async function phone(as: Role) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 3,
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId,
  })
  await context.addInitScript(setClock, ahead)
  await context.addInitScript(entries => Object.assign(localStorage, entries), sessions()[as])
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER })
  return { page, devtools, close: () => context.close() }
}

/** Starts the app on its sign-in page; the JavaScript that it took, and when the page could be used. */
async function start(page: Page) {
  const scripts: Promise<number>[] = []
  page.on('response', reply => {
    if (/\.js$/.test(reply.url()) && !reply.url().includes('inApp'))
      scripts.push(reply.body().then(body => gzipSync(body).length))
  })
  await page.goto(`${address}#/${SIGN_IN}`)
  await page.getByPlaceholder('请输入密码').waitFor()
  const usable = await page.evaluate(
    () => new Promise<number>(resolve => requestAnimationFrame(() => setTimeout(() => resolve(performance.now())))),
  )
  const size = (await Promise.all(scripts)).reduce((sum, one) => sum + one, 0)
  await page.waitForFunction(() => 'inApp' in globalThis)
  // the stand-in server makes its sample data at the first question, the app brings the kit when it has nothing to do
  await page.evaluate(() => fetch('/api/sys/system/dict/findDictByCompany/pay_mode'))
  await page.waitForTimeout(2500)
  return { size, usable }
}

/** From the tap to the content, for every page of a role, at its first opening and from where a user gets there. */
async function openings(page: Page, role: Role) {
  const times = new Map<string, number>()
  const ahead = new Set<string>()
  const isMine = (route: string) => visits[route] && (visits[route].as ?? 'storeAdmin') === role
  const openers = pages.filter(isMine)
  const open = async (route: string) => {
    const ms = await page.evaluate(([to, query]) => inApp.open(to, query), [route, visits[route]?.query] as const)
    if (!times.has(route) && opened.includes(route)) times.set(route, ms)
  }
  for (const route of opened.filter(isMine)) {
    const opener = openers.find(from => waysFrom(from, pages).includes(route))
    if (opener && !times.has(route) && !ahead.has(route)) {
      await open(opener)
      await page.waitForTimeout(AHEAD)
      for (const way of waysFrom(opener, pages)) ahead.add(way)
    }
    if (!times.has(route)) await open(route)
  }
  return times
}

/** The longest frames while a finger flings a list of 1,000 rows from end to end. */
async function scrolling(page: Page) {
  await page.route('**/api/ym/member/list*', route => {
    const first = new URL(route.request().url()).searchParams.get('pageNo') === '1'
    const records = Array.from({ length: first ? ROWS : 0 }, (_, id) => ({
      id,
      nickname: `会员${id}`,
      mobilePhone: '13800138000',
    }))
    return route.fulfill({ json: { code: 0, data: { records, total: ROWS } } })
  })
  await page.evaluate(to => inApp.open(to), 'pages/techSalesOrder/chooseMember/chooseMember')
  await page.waitForFunction(
    rows => document.querySelectorAll('.frame:not(.covered) [aria-pressed]').length === rows,
    ROWS,
  )
  const times = await page.evaluate(() => inApp.scroll())
  return times.sort((a, b) => b - a).slice(0, 3)
}

/** What the heap holds more after pages were opened and closed. */
async function growth(page: Page, devtools: CDPSession) {
  const heap = async () => {
    await devtools.send('HeapProfiler.collectGarbage')
    return (await devtools.send('Runtime.getHeapUsage')).usedSize
  }
  const folder = 'pages/singStore-home'
  const routes = [`${folder}/billing/detail`, `${folder}/billing/list`, `${folder}/notify/notify`]
  const rounds = async (count: number) => {
    for (let turn = 0; turn < count; turn++) {
      const route = routes[turn % routes.length]!
      await page.evaluate(([to, query]) => inApp.openAndClose(to, query), [route, visits[route]?.query] as const)
    }
  }
  await page.evaluate(to => inApp.open(to), SIGN_IN)
  // what the app keeps for good is there after the first few
  await rounds(2 * routes.length)
  const before = await heap()
  await rounds(PAGES)
  return (await heap()) - before
}

const at = (times: number[], share: number) => times[Math.min(times.length - 1, Math.floor(times.length * share))] ?? 0
const tell = (what: string, value: number, unit: string, aim: string) =>
  console.log(`${what.padEnd(52)}${value.toFixed(0).padStart(6)} ${unit.padEnd(4)} aim: ${aim}`)

const nobody = await phone('nobody')
const first = await start(nobody.page)
const times = [...(await openings(nobody.page, 'nobody'))]
await nobody.close()

for (const role of ['companyAdmin', 'technician'] as const) {
  const { page, close } = await phone(role)
  await start(page)
  times.push(...(await openings(page, role)))
  await close()
}
const { page, devtools, close } = await phone('storeAdmin')
await start(page)
times.push(...(await openings(page, 'storeAdmin')))
const frames = await scrolling(page)
const grown = await growth(page, devtools)
await close()

times.sort((a, b) => a[1] - b[1])
const sorted = times.map(([, ms]) => ms)
tell('JavaScript of the first screen (gzip)', first.size / 1000, 'kB', '60')
tell('Start to a usable sign-in page', first.usable, 'ms', '1000')
tell(`Opening a page, median of ${times.length}`, at(sorted, 0.5), 'ms', '')
tell('Opening a page, 95th percentile', at(sorted, 0.95), 'ms', '100')
tell(`Longest frame while ${ROWS} rows scroll`, frames[0] ?? 0, 'ms', '32')
tell(`Heap after opening and closing ${PAGES} pages`, grown / 1000, 'kB', 'no growth')
console.log(
  `\nSlowest pages:\n${times
    .slice(-8)
    .reverse()
    .map(([route, ms]) => `${ms.toFixed(0).padStart(6)} ms  ${route}`)
    .join('\n')}`,
)

await browser.close()
await server.close()
await demo.close()
