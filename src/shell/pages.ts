import { type Component, markRaw, nextTick, reactive, shallowReactive, shallowRef } from 'vue'
import { decline, leaveFeedback } from './feedback'
import { here, isLeft, within } from './pageContext'
import { type Page, type Query, stack, tabPages, topPage } from './stack'
import { covered, uncovered } from './taps'

export * from './stack'

/**
 * How one gets from page to page. Whoever goes on for a page that the user has left goes nowhere, at whatever time that
 * turns out.
 */

declare module 'vue' {
  interface ComponentCustomOptions {
    /** Marks a page that lies in a `components` folder. */
    page?: true
  }
}

export interface TabItem {
  route: string
  text: string
  icon: Component
}

interface Pages {
  find: (route: string) => Promise<Component | undefined>
  tabs: TabItem[]
  quit: () => void
}

let known: Pages = { find: async () => undefined, tabs: [], quit: () => {} }

export const tabBar = reactive({ hidden: false, shown: [] as boolean[] })

export const definePages = (pages: Pages) => {
  known = pages
}
export const tabItems = () => known.tabs
export const isTab = (route: string) => known.tabs.some(tab => tab.route === route)

const folderOf = (route: string) => route.slice(0, route.lastIndexOf('/') + 1)

/** `pages/x/y`, `/pages/x/y` and routes relative to the open page's folder are all one form, with their query apart. */
export function readRoute(text: string, from = topPage()?.route ?? ''): { route: string; query: Query } {
  const [path = '', search = ''] = text.split(/\?(.*)/s)
  const absolute = path.startsWith('/') || path.startsWith('pages/')
  // many phones' web views take apart the addresses of known schemes only
  const route = new URL(absolute ? path : folderOf(from) + path, 'http://app/').pathname.replace(/^\/+/, '')
  return { route, query: Object.fromEntries(new URLSearchParams(search)) }
}

/** Values arrive as texts, records as copies: nobody changes the opener's record by accident. */
function carry(query: Query): Query {
  const values = Object.entries(query).filter(([, value]) => value !== undefined)
  return Object.fromEntries(
    values.map(([key, value]) => [
      key,
      value !== null && typeof value === 'object' ? JSON.parse(JSON.stringify(value)) : `${value}`,
    ]),
  )
}

let count = 0

async function create(text: string, query: Query): Promise<Page | undefined> {
  const target = readRoute(text)
  const component = await known.find(target.route)
  if (!component) {
    console.warn(`no page ${target.route}`)
    return
  }
  return {
    id: ++count,
    route: target.route,
    query: carry({ ...target.query, ...query }),
    component: markRaw(component),
    hooks: {
      show: new Set(),
      hide: new Set(),
      reachBottom: new Set(),
      scroll: new Set(),
      back: new Set(),
      closeAll: new Set(),
    },
    offers: {},
    popups: shallowReactive([]),
    layer: document.createElement('div'),
    shown: false,
  }
}

export function showPage(page = topPage()) {
  if (!page || page.shown) return
  page.shown = true
  for (const hook of page.hooks.show) within({ at: { page } }, hook)
}

export function hidePage(page = topPage()) {
  if (!page?.shown) return
  page.shown = false
  for (const hook of page.hooks.hide) hook()
}

/** How the page on top got there: opened, come back to, or at once, as tabs and replaced pages do. */
type Move = 'in' | 'out' | 'at once'
export const lastMove = shallowRef<Move>('at once')

/** Runs a change of the stack; the page that comes on top through it is shown once it is drawn. */
function change(move: Move, run: () => void) {
  const before = topPage()
  lastMove.value = move
  run()
  const after = topPage()
  if (before === after) return
  here().at.page = after
  leaveFeedback(before)
  if (move === 'in') covered()
  else uncovered()
  hidePage(before)
  // a page that has just been created shows itself when it is mounted
  if (after?.view) void nextTick().then(() => after === topPage() && showPage(after))
}

let opening = ''

/** Opens a page on top. A second tap on the same entry, while its page is still on the way, does nothing. */
export async function openPage(route: string, query: Query = {}) {
  const call = `${stack.length} ${route} ${JSON.stringify(query)}`
  if (opening === call) return
  opening = call
  try {
    const page = await create(route, query)
    if (page && !isLeft()) change('in', () => stack.push(page))
  } finally {
    if (opening === call) opening = ''
  }
}

/** The top page closes and the new one takes its place. */
export async function replacePage(route: string, query: Query = {}) {
  const page = await create(route, query)
  if (page && !isLeft()) change('at once', () => stack.splice(-1, 1, page))
}

/** Counts what begins the app anew. Of several that are on their way the last one counts. */
let turn = 0

/** Every page closes, tab pages included, and the named one is alone. */
export async function relaunch(route: string, query: Query = {}) {
  if (isLeft()) return
  const page = await create(route, query)
  if (!page) return
  turn++
  const open = new Set([...tabPages, ...stack])
  for (const page of open) if (!page.done) for (const hook of page.hooks.closeAll) hook()
  change('at once', () => {
    tabPages.splice(0)
    stack.splice(0, stack.length, page)
  })
}

/** Closes every page above the tab bar and shows that tab page. */
export async function switchTab(text: string) {
  if (isLeft()) return
  const mine = ++turn
  const { route } = readRoute(text)
  const page = tabPages.find(tab => tab.route === route) ?? (await create(route, {}))
  if (!page || mine !== turn || isLeft()) return
  change('at once', () => {
    if (!tabPages.includes(page)) tabPages.push(page)
    stack.splice(0, stack.length, page)
  })
}

/** Tab pages read what belongs to the account that opened them: for another account they are built anew. */
export const forgetTabs = () => {
  tabPages.splice(0)
}

let asking = false

/**
 * Goes back, by key, gesture, title bar or script alike. The page on top may hold it; a way back that it takes itself
 * while it is asked doesn't ask it again.
 */
export function goBack(pages = 1) {
  const top = topPage()
  if (!top || isLeft()) return
  if (!asking && !top.done) {
    asking = true
    try {
      let held = false
      for (const hold of top.hooks.back) held = hold() === true || held
      if (held || topPage() !== top) return
    } finally {
      asking = false
    }
  }
  change('out', () => stack.splice(Math.max(1, stack.length - pages)))
}

/** The phone's own way back closes a question or popup first, and leaves the app from the bottom page. */
export function backKey() {
  if (decline()) return
  const closePopup = topPage()?.popups.at(-1)
  if (closePopup) return closePopup()
  if (stack.length > 1) return goBack()
  known.quit()
}
