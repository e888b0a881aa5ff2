import { backKey, feedback, goBack, hideToast, isSending, openPage, questions, relaunch, topPage, write } from '@/shell'
import type { Visit } from '../demo/kit'
import { find } from '../demo/kit/find'

/** What the checks do from within the app, which is built for them with this file. */

const LONGEST = 5000
/** A request that hangs holds its page for longer than is worth waiting for. */
const LONGEST_HELD = 3000
/** So long nothing may be under way before a page counts as drawn: one answer may bring on the next question. */
const QUIET = 100
const empty = 'pages/singStore-login/index'

/** The visit's own requests: one that hangs must not hold up the visits after it. */
let requests = { open: 0 }
/** What has been asked since the last visit began. */
let asked: { method: string; url: string }[] = []
const { fetch } = window
window.fetch = async (...call) => {
  const mine = requests
  mine.open++
  const { pathname, search } = new URL(`${call[0]}`, location.href)
  if (pathname.startsWith('/api/')) asked.push({ method: call[1]?.method ?? 'GET', url: pathname.slice(4) + search })
  try {
    const reply = await fetch(...call)
    await reply.clone().text()
    return reply
  } finally {
    mine.open--
  }
}

/** The time at which what stands in the document now is on the screen. */
const drawn = () =>
  new Promise<number>(resolve => requestAnimationFrame(() => setTimeout(() => resolve(performance.now()))))

function waits() {
  const frame = document.querySelector('.frame:not(.covered)')
  return (
    requests.open > 0 ||
    !frame?.querySelector('.page > *') ||
    frame.querySelector('[aria-busy]:not([aria-busy=false])') !== null ||
    // a popup on its way out
    frame.querySelector('.layer > [class*=-leave-active]') !== null
  )
}

/** Waits until everything has come and been drawn; answers since when, or undefined where it takes too long. */
async function settled(longest = LONGEST) {
  const start = performance.now()
  for (let since = 0; ; ) {
    const now = await drawn()
    if (now - start > longest) return
    if (waits()) since = 0
    else if (!since) since = now
    else if (now - since > QUIET) return since
  }
}

/** How long a page takes from the tap to its content. */
async function open(route: string, query: Record<string, unknown> = {}) {
  await relaunch(empty)
  await new Promise(resolve => setTimeout(resolve, QUIET))
  const start = performance.now()
  await openPage(route, query)
  const end = await settled()
  return end === undefined ? LONGEST : end - start
}

/** How far the frames lie apart while the open page scrolls to its end and back. */
async function scroll() {
  const view = document.querySelector('.frame:not(.covered) .page')!
  const frames: number[] = []
  const step = 400
  let last = performance.now()
  for (let top = 0, way = step; top >= 0; top += way) {
    view.scrollTop = top
    const now = await new Promise<number>(resolve => requestAnimationFrame(resolve))
    frames.push(now - last)
    last = now
    if (top + view.clientHeight >= view.scrollHeight) way = -step
  }
  return frames.slice(1)
}

async function openAndClose(route: string, query: Record<string, unknown> = {}) {
  asked = []
  await openPage(route, query)
  do await drawn()
  while (waits())
  goBack()
  await drawn()
}

/** What is opened after it finds nothing of the page before. */
const OPENER = 'pages/opener'

/** Opens a page as a phone does on which this session runs; alone, or over another one. */
async function visit(route: string, { query, kept = {} }: Visit, session: Record<string, string>, over = false) {
  await relaunch(OPENER)
  hideToast()
  await drawn()
  asked = []
  requests = { open: 0 }
  localStorage.clear()
  Object.assign(localStorage, session)
  for (const [key, value] of Object.entries(kept)) write(key, value)
  await (over ? openPage : relaunch)(route, query)
}

/** Waits until the page has come, and does on it what belongs to the visit; answers what it looked for in vain. */
async function fill({ picked = {}, taps = [] }: Visit, longest = LONGEST) {
  const missing: string[] = []
  await settled(longest)
  for (const [name, values] of Object.entries(picked)) {
    const take = topPage()?.offers[name] as ((...handed: unknown[]) => void) | undefined
    if (take) take(...values)
    else missing.push(name)
    await settled(longest)
  }
  for (const text of taps) {
    try {
      find(text).click()
    } catch (error) {
      missing.push(`${error}`)
    }
    await settled(longest)
  }
  return missing
}

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))
const isOpen = (route: string) => topPage()?.route === route

export interface Trial {
  route: string
  visit: Visit
  session: Record<string, string>
  /** What is tapped once the page has come. */
  tap?: string
  /** How long an answer is waited for. */
  longest: number
  /** The user leaves at once and stays away for so long. */
  away?: number
}

const called = (button: Element) => (button.getAttribute('aria-label') ?? button.textContent ?? '').trim()

function tappable() {
  const frame = document.querySelector('.frame:not(.covered)')
  const buttons = [...(frame?.querySelectorAll<HTMLElement>('button:not(:disabled), [role=tab]') ?? [])]
  return buttons.filter(button => called(button) && called(button) !== '返回' && !button.closest('nav.bar, .menu'))
}

// biome-ignore lint/performance/useDomNodeTextContent: what is hidden counts for nothing
const read = (element: HTMLElement) => element.innerText

/** What is wrong with what can be seen. */
function wrong(): string[] {
  const frame = document.querySelector<HTMLElement>('.frame:not(.covered)')
  if (!frame) return ['no page']
  const found: string[] = []
  const over = [...document.querySelectorAll<HTMLElement>('#app > :not(.frame)')].map(read)
  const typed = [...frame.querySelectorAll<HTMLInputElement>('input, textarea')].map(field => field.value)
  const text = [read(frame), ...over, ...typed].join('\n')
  const shows = (element: Element) => element.getBoundingClientRect().height > 0
  if (!text.trim() && ![...frame.querySelectorAll('img, video, iframe, .skeleton, [aria-busy]')].some(shows))
    found.push('blank page')
  for (const word of ['undefined', 'null', '[object Object]', 'NaN', 'Invalid Date']) {
    const line = text.split('\n').find(one => one.includes(word))
    if (line) found.push(`shows "${line.trim().slice(0, 40)}"`)
  }
  if (document.querySelector('#app [onerror]')) found.push('a script in a text stays on the page')
  if (document.querySelector('#app s.markup')) found.push('markup became elements')
  const links = document.querySelectorAll('a[href^="javascript:" i], iframe[src^="javascript:" i]')
  for (const link of links) found.push(`${link.localName} with a javascript: address`)
  return found
}

function isArrowCovered() {
  const arrow = document.querySelector('.frame:not(.covered) [aria-label="返回"]')
  // an indicator may block taps for as long as something is under way
  const isBlocked = feedback.toast?.mask || (feedback.loading?.mask && requests.open > 0)
  if (!arrow || isBlocked || document.querySelector('#app > .mask, .frame:not(.covered) > .layer > *')) return false
  const { left, top, width, height } = arrow.getBoundingClientRect()
  return !arrow.contains(document.elementFromPoint(left + width / 2, top + height / 2))
}

/** Leaves the page as a user would: by its arrow, or by the back key and an answer to what it asks then. */
async function leave(route: string): Promise<string[]> {
  if (!isOpen(route)) return []
  const found: string[] = []
  // a tap may just be opening the next page
  if (isArrowCovered()) await pause(500)
  if (isOpen(route) && isArrowCovered()) found.push('the back arrow takes no tap')
  const patience = performance.now() + LONGEST_HELD
  for (let turn = 0; turn < 6 && isOpen(route) && performance.now() < patience; ) {
    const question = questions.at(-1)
    if (question) question.answer(turn % 2 ? null : '')
    else backKey()
    await pause(20)
    // what is being sent holds its page and may end with a question; one that says it's done goes on by itself
    if (question || !(isSending() || feedback.toast?.mask)) turn++
  }
  if (isOpen(route)) return isSending() ? found : [...found, 'the back key leaves it open']
  if (feedback.loading?.mask) found.push('its masked indicator outlives it')
  return found
}

/** Opens a page, taps something on it, leaves it, and tells what went wrong and what was asked. */
async function tryOut({ route, visit: how, session, tap, longest, away }: Trial) {
  await visit(route, how, session, true)
  if (away) {
    await drawn()
    await leave(route)
    const left = topPage()?.route
    await pause(away)
    const found = wrong().filter(one => one !== 'blank page')
    if (topPage()?.route !== left) found.push(`the late answer opens ${topPage()?.route}`)
    if (questions.length)
      found.push(`the late answer asks "${questions[0]!.about.content ?? questions[0]!.about.title}"`)
    return { found, asked, taps: [] }
  }
  await fill(how, longest)
  const taps = [...new Set(tappable().map(called))]
  if (tap) {
    asked = []
    tappable()
      .find(button => called(button) === tap)
      ?.click()
    await settled(longest)
  }
  const isHere = isOpen(route)
  const found = [...wrong(), ...(await leave(route))]
  return { found, asked: isHere || !tap ? asked : [], taps }
}

const inApp = { open, openAndClose, scroll, visit, fill, tryOut }
export type InApp = typeof inApp
Object.assign(globalThis, { inApp })
