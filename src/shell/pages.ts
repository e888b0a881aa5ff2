import { type Component, markRaw, nextTick, type Ref, reactive, ref, shallowReactive, shallowRef } from 'vue'
import { clearFeedback, decline } from './feedback'

/** The page stack: what is open, what lies below, and how one gets from page to page. */

export interface PageOptions {
  /** The page receives the pull-down gesture and ends the indicator itself. */
  pullDown?: boolean
}

declare module 'vue' {
  interface ComponentCustomOptions {
    /** Window options of a page; `true` for a page that lies in a `components` folder and has none. */
    page?: PageOptions | true
  }
}

export type Query = Record<string, unknown>
// biome-ignore lint/suspicious/noExplicitAny: the names and their arguments are typed where pages offer and call them
export type Offers = Record<string, ((...values: any[]) => unknown) | undefined>

export interface PageHooks {
  show: () => void
  hide: () => void
  pullDown: () => void
  reachBottom: () => void
  scroll: (top: number) => void
  /** Answers true when the page stays. */
  back: () => boolean | undefined
}

export interface Page {
  readonly id: number
  readonly route: string
  readonly query: Query
  readonly component: Component
  readonly options: PageOptions
  readonly hooks: { [Name in keyof PageHooks]: Set<PageHooks[Name]> }
  readonly offers: Offers
  /** Closes the popups that are open, the last one on top. */
  readonly popups: (() => void)[]
  /** Where the page's popups are drawn: above its content and above the tab bar. */
  readonly layer: HTMLElement
  /** What scrolls, once it is drawn. */
  view?: HTMLElement
  /** The pull-down indicator; the page puts it out. */
  readonly refreshing: Ref<boolean>
  shown: boolean
}

export interface TabItem {
  route: string
  text: string
  icon: Component
}

interface Pages {
  files: Record<string, () => Promise<{ default: Component }>>
  tabs: TabItem[]
  /** Stands in for a route whose page isn't written yet. */
  missing?: Component
  quit: () => void
}

let known: Pages = { files: {}, tabs: [], quit: () => {} }

/** From the bottom to the page on top. */
export const stack = shallowReactive<Page[]>([])
/** Tab pages stay alive beside the stack until a relaunch or another sign-in. */
export const tabPages = shallowReactive<Page[]>([])
export const tabBar = reactive({ hidden: false, shown: [] as boolean[] })

export const definePages = (pages: Pages) => {
  known = pages
}
export const tabItems = () => known.tabs
export const isTab = (route: string) => known.tabs.some(tab => tab.route === route)
export const topPage = () => stack.at(-1)
/** The page `depth` below the top one. */
export const pageAt = (depth: number) => stack.at(-1 - depth)

const folderOf = (route: string) => route.slice(0, route.lastIndexOf('/') + 1)

/** `pages/x/y`, `/pages/x/y` and routes relative to the open page's folder are all one form, with their query apart. */
export function readRoute(text: string, from = topPage()?.route ?? ''): { route: string; query: Query } {
  const [path = '', search = ''] = text.split(/\?(.*)/s)
  const absolute = path.startsWith('/') || path.startsWith('pages/')
  const route = new URL(absolute ? path : folderOf(from) + path, 'app://app/').pathname.replace(/^\/+/, '')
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
  const file = known.files[target.route]
  const component = file ? (await file()).default : known.missing
  if (!component) {
    console.warn(`no page ${target.route}`)
    return
  }
  const options = (component as { page?: PageOptions | true }).page
  return {
    id: ++count,
    route: target.route,
    query: carry({ ...target.query, ...query }),
    component: markRaw(component),
    options: typeof options === 'object' ? options : {},
    hooks: {
      show: new Set(),
      hide: new Set(),
      pullDown: new Set(),
      reachBottom: new Set(),
      scroll: new Set(),
      back: new Set(),
    },
    offers: {},
    popups: [],
    layer: document.createElement('div'),
    refreshing: ref(false),
    shown: false,
  }
}

export function showPage(page = topPage()) {
  if (!page || page.shown) return
  page.shown = true
  for (const hook of page.hooks.show) hook()
}

export function hidePage(page = topPage()) {
  if (!page?.shown) return
  page.shown = false
  for (const hook of page.hooks.hide) hook()
}

/** How the page on top got there: opened, come back to, or at once, as tabs and replaced pages do. */
export type Move = 'in' | 'out' | 'at once'
export const lastMove = shallowRef<Move>('at once')

/** Runs a change of the stack; the page that comes on top through it is shown once it is drawn. */
function change(move: Move, run: () => void) {
  const before = topPage()
  lastMove.value = move
  run()
  const after = topPage()
  if (before === after) return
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
    if (page) change('in', () => stack.push(page))
  } finally {
    if (opening === call) opening = ''
  }
}

/** The top page closes and the new one takes its place. One that has closed meanwhile, as by a second tap, has none. */
export async function replacePage(route: string, query: Query = {}) {
  const top = topPage()
  const page = await create(route, query)
  if (!page || (top && !stack.includes(top))) return
  change('at once', () => stack.splice(top ? stack.indexOf(top) : 0, 1, page))
}

/** Every page closes, tab pages included, and the named one is alone. */
export async function relaunch(route: string, query: Query = {}) {
  clearFeedback()
  const page = await create(route, query)
  if (!page) return
  change('at once', () => {
    tabPages.splice(0)
    stack.splice(0, stack.length, page)
  })
}

/** Closes every page above the tab bar and shows that tab page. */
export async function switchTab(text: string) {
  const { route } = readRoute(text)
  const page = tabPages.find(tab => tab.route === route) ?? (await create(route, {}))
  if (!page) return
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
  if (!top) return
  if (!asking) {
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
