import { randomUUID } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { SourceMap } from 'node:module'
import { availableParallelism } from 'node:os'
import { chromium } from 'playwright-core'
import { build, preview } from 'vite'
import type { Failure, Visit } from '../demo/kit'
import { type Mangling, manglings } from '../demo/kit/mangle'
import { launching } from './chromium'
import { ahead, setClock, timezoneId } from './clock'
import { foldersOf, nameOf } from './folders'
import type { InApp, Trial } from './inApp'
import { pagesAt } from './pageFiles'
import { load, standInLoader } from './standIn'

/** `npm run faults -- src/pages/x src/pages/y` opens each page there and lets each endpoint that it calls fail in every way. */

declare const inApp: InApp

const LATE = 600
const TAPS = 12
/**
 * A reply that fails on purpose, a picture without a sound address, a call that no finger has asked for, and a script in
 * foreign markup that is blocked before the markup is cleaned: what is left of it on the page counts.
 */
const HARMLESS = /^(Failed to load resource|Loading (the image|media)|Not allowed to launch 'tel:)|inline event handler/

const ways: [name: string, how: Failure][] = [
  ['refuses', { msg: '系统繁忙' }],
  ['refuses without a reason', { msg: '' }],
  ['500', { status: 500 }],
  ['500 with HTML', 'html'],
  ['401', { status: 401 }],
  ['breaks off', 'silent'],
  ['hangs', 'hangs'],
  ['answers late', { delay: LATE }],
  ...Object.keys(manglings).map((name): [string, Failure] => [name, { sends: name as Mangling }]),
]

setClock(ahead)
const folder = foldersOf(process.argv) || 'src/pages'
const routes = pagesAt(folder)
if (!routes.length) throw new Error(`no page lies in ${folder}`)
// the app is built with these pages alone
process.env.ONLY = folder
const outDir = `.out/faults-${nameOf(folder)}`
await build({ mode: 'check', logLevel: 'error', build: { outDir, sourcemap: true } })
const server = await preview({ preview: { port: 0, host: '127.0.0.1' }, build: { outDir }, logLevel: 'silent' })
const address = server.resolvedUrls!.local[0]!
const demo = await standInLoader()
const { allVisits, sessions, endpointOf } = await load(demo)
const visits = await allVisits()
const kept = sessions()
const browser = await chromium.launch(launching())

const maps = new Map<string, SourceMap>()

/** An error in one line, with the place in our own files where it came up. */
function inShort(text: string) {
  const [first = ''] = text.split('\n')
  for (const [, file = '', line, column] of text.matchAll(/assets\/([^:)]+\.js):(\d+):(\d+)/g)) {
    if (!maps.has(file)) maps.set(file, new SourceMap(JSON.parse(readFileSync(`${outDir}/assets/${file}.map`, 'utf8'))))
    const entry = maps.get(file)!.findEntry(Number(line) - 1, Number(column) - 1)
    const source = 'originalSource' in entry ? entry.originalSource : ''
    const own = source.match(/src\/(?!shell\/pageContext).*/)
    if (own && !source.includes('node_modules'))
      return `${first}  ${own[0]}:${'originalLine' in entry ? entry.originalLine + 1 : ''}`
  }
  return first
}

async function newPhone() {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    reducedMotion: 'reduce',
    locale: 'zh-CN',
    timezoneId,
  })
  await context.addInitScript(setClock, ahead)
  const page = await context.newPage()
  const errors: string[] = []
  page.on('pageerror', error => errors.push(error.stack ?? `${error}`))
  page.on('console', message => {
    if (message.type() === 'error' && !HARMLESS.test(message.text())) errors.push(message.text())
  })
  const restart = async () => {
    await page.goto('about:blank')
    await page.goto(`${address}#/pages/opener`)
    await page.waitForFunction(() => 'inApp' in globalThis)
  }
  await restart()
  return { context, page, errors, restart }
}
type Phone = Awaited<ReturnType<typeof newPhone>>

type Endpoint = NonNullable<ReturnType<typeof endpointOf>>
interface Case {
  route: string
  tap?: string
  endpoint?: Endpoint
  way?: (typeof ways)[number]
}

async function attempt(phone: Phone, { route, tap, endpoint, way }: Case) {
  const { context, page, errors, restart } = phone
  const visit: Visit = visits[route] ?? {}
  const [name, how] = way ?? ['']
  // the app leads to the sign-in page once in a while only
  if (name === '401') await restart()
  const headers = { 'x-world': randomUUID() }
  await context.setExtraHTTPHeaders(headers)
  if (endpoint)
    await fetch(`${address}api/demo/fail`, { method: 'POST', headers, body: JSON.stringify({ endpoint, how }) })
  errors.length = 0
  const away = name === 'answers late' && !tap ? LATE + 400 : undefined
  const session = kept[visit.as ?? 'storeAdmin']
  const trial: Trial = { route, visit, session, tap, away, longest: name === 'hangs' ? LATE : 4000 }
  const stuck = new Promise<never>((_, fail) => setTimeout(() => fail(new Error('the app stands still')), 60_000))
  stuck.catch(() => {})
  try {
    const { found, ...more } = await Promise.race([page.evaluate(one => inApp.tryOut(one), trial), stuck])
    const all = [...new Set([...found, ...errors.map(inShort)])]
    if (errors.length) await restart()
    return { found: all, ...more }
  } catch (error) {
    await restart()
    return { found: [`${error}`.split('\n')[0]!], asked: [], taps: [] }
  }
}

// they mostly wait
const phones = await Promise.all(Array.from({ length: 3 * availableParallelism() }, newPhone))

/** Does all cases, each on the next phone that is free. */
async function all<One extends Case>(cases: One[]) {
  const results: { one: One; result: Awaited<ReturnType<typeof attempt>> }[] = []
  const left = [...cases]
  await Promise.all(
    phones.map(async phone => {
      for (let one = left.shift(); one; one = left.shift()) results.push({ one, result: await attempt(phone, one) })
    }),
  )
  return results
}

const keyOf = ({ method, service, path }: Endpoint) => `${method} /${service}${path}`
const endpointsOf = (asked: { method: string; url: string }[]) =>
  new Map(asked.map(endpointOf).flatMap(endpoint => (endpoint ? [[keyOf(endpoint), endpoint]] : [])))

const sound = await all(routes.map(route => ({ route })))
const tapped = await all(
  sound.flatMap(({ one: { route }, result }) => result.taps.slice(0, TAPS).map(tap => ({ route, tap }))),
)

/** What is wrong with a page while all goes well isn't told again of each failure. */
const usual = new Map<string, Set<string>>()
const causes = new Map<string, Map<string, Set<string>>>()
function tell({ route, tap, endpoint, way }: Case, found: string[]) {
  const where = `${route}${tap ? `, "${tap.slice(0, 20)}" tapped` : ''}${endpoint ? `  ${keyOf(endpoint)}` : ''}`
  for (const what of found) {
    const places = causes.get(what) ?? new Map<string, Set<string>>()
    causes.set(what, places)
    places.set(where, (places.get(where) ?? new Set()).add(way?.[0] ?? 'all sound'))
  }
}

const cases: Case[] = []
const planned = new Set<string>()
for (const { one, result } of [...sound, ...tapped]) {
  tell(one, result.found)
  const known = usual.get(one.route) ?? new Set()
  usual.set(one.route, known)
  for (const what of result.found) known.add(what)
  for (const [key, endpoint] of endpointsOf(result.asked)) {
    if (planned.has(`${one.route} ${key}`)) continue
    planned.add(`${one.route} ${key}`)
    for (const way of ways) cases.push({ ...one, endpoint, way })
  }
}
console.log(`${cases.length} failures to try, after ${Math.round(performance.now() / 1000)} s`)
for (const { one, result } of await all(cases))
  tell(
    one,
    result.found.filter(what => !usual.get(one.route)?.has(what)),
  )

const SHOWN = 6
for (const [what, places] of [...causes].sort(([, a], [, b]) => b.size - a.size)) {
  console.log(`\n${what}`)
  const lines = [...places].map(([where, hows]) => `    ${where}: ${[...hows].join(', ')}`)
  console.log(lines.slice(0, SHOWN).join('\n'))
  if (lines.length > SHOWN) console.log(`    and ${lines.length - SHOWN} more`)
}
console.log(
  `\n${causes.size} causes; ${routes.length} pages, ${cases.length} failures, ${Math.round(performance.now() / 1000)} s`,
)

await browser.close()
await server.close()
await demo.close()
process.exit()
