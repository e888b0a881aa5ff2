import { type Component, shallowReactive } from 'vue'

/** The open pages. `pages.ts` tells how one gets from one to another. */

export type Query = Record<string, unknown>
// biome-ignore lint/suspicious/noExplicitAny: the names and their arguments are typed where pages offer and call them
export type Offers = Record<string, ((...values: any[]) => unknown) | undefined>

export interface PageHooks {
  show: () => void
  hide: () => void
  reachBottom: () => void
  scroll: (top: number) => void
  /** Answers true when the page stays. */
  back: () => boolean | undefined
  /** The app closes every page, and asks none. */
  closeAll: () => void
}

export interface Page {
  readonly id: number
  readonly route: string
  readonly query: Query
  readonly component: Component
  readonly hooks: { [Name in keyof PageHooks]: Set<PageHooks[Name]> }
  readonly offers: Offers
  /** Closes the popups that are open, the last one on top. */
  readonly popups: (() => void)[]
  /** Where the page's popups are drawn: above its content and above the tab bar. */
  readonly layer: HTMLElement
  /** What scrolls, once it is drawn. */
  view?: HTMLElement
  shown: boolean
  /** It has done what it was opened for: it neither asks before it closes nor keeps anything. */
  done?: boolean
}

/** From the bottom to the page on top. */
export const stack = shallowReactive<Page[]>([])
/** Tab pages stay alive beside the stack until a relaunch or another sign-in. */
export const tabPages = shallowReactive<Page[]>([])

export const topPage = () => stack.at(-1)
/** The page `depth` below the top one. */
export const pageAt = (depth: number) => stack.at(-1 - depth)
