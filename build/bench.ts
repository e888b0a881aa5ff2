import { gzipSync } from 'node:zlib'
import { type CDPSession, chromium, type Page } from 'playwright-core'
import { build, preview } from 'vite'
import type { Role, Visit } from '../demo/kit'
import type { InApp } from './benchInApp'
import { chromium as browserPath } from './chromium'
import { pagesIn } from './pageFiles'
import { load, standInLoader } from './standIn'

/** `npm run bench` tells how fast the built app is on a phone whose processor is four times slower than this one. */

declare const inApp: InApp

const outDir = '.out/bench'
const SLOWER = 4
const ROWS = 1000
const SIGN_IN = 'pages/singStore-login/index'

await build({
  mode: 'check',
  logLevel: 'warn',
  build: { outDir },
  plugins: [
    {
      name: 'bench',
      transform: (code, id) =>
        id.endsWith('/src/main.ts') ? `${code}\nvoid import('/build/benchInApp.ts')` : undefined,
    },
  ],
})
const server = await preview({ preview: { port: 0, host: '127.0.0.1' }, build: { outDir }, logLevel: 'warn' })
const address = server.resolvedUrls!.local[0]!
const demo = await standInLoader()
const { visits, sessions } = await load(demo)
const browser = await chromium.launch({ executablePath: browserPath(), args: ['--disable-background-networking'] })

/** A new phone, on which nobody or a sample account has signed in. */
async function phone(as: Role) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 3,
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
  })
  await context.addInitScript(entries => Object.assign(localStorage, entries), sessions()[as])
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER })
  return { page, devtools, close: () => context.close() }
}

async function signInPage() {
  const { page, close } = await phone('nobody')
  const scripts: Promise<number>[] = []
  page.on('response', reply => {
    if (/\.js$/.test(reply.url()) && !reply.url().includes('benchInApp'))
      scripts.push(reply.body().then(body => gzipSync(body).length))
  })
  await page.goto(`${address}#/${SIGN_IN}`)
  await page.getByPlaceholder('请输入密码').waitFor()
  const usable = await page.evaluate(
    () => new Promise<number>(resolve => requestAnimationFrame(() => setTimeout(() => resolve(performance.now())))),
  )
  const size = (await Promise.all(scripts)).reduce((sum, one) => sum + one, 0)
  await close()
  return { size, usable }
}

console.log(await signInPage())
console.log(await signInPage())
console.log(await signInPage())

const start = async (page: Page) => {
  await page.goto(`${address}#/${SIGN_IN}`)
  await page.waitForFunction('globalThis.inApp')
}

async function openings() {
  const times: [string, number][] = []
  const routes = pagesIn('src/pages')
  for (const role of ['nobody', 'storeAdmin', 'companyAdmin', 'technician'] as const) {
    const { page, close } = await phone(role)
    await start(page)
    for (const route of routes) {
      const visit = visits[route]
      if (!visit || (visit.as ?? 'storeAdmin') !== role) continue
      times.push([route, await page.evaluate(([to, query]) => inApp.open(to, query), [route, visit.query] as const)])
    }
    await close()
  }
  return times.sort((a, b) => b[1] - a[1])
}

const times = await openings()
console.log(times.map(([r, t]) => `${t.toFixed(0)} ${r}`).join('\n'))

await browser.close()
await server.close()
await demo.close()
