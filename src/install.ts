import type { App } from 'vue'
import noDate from '@/components/loading/noDate.vue'
import navBar from '@/components/page/navBar.vue'
import { tellRefusal } from './components/forms/useSubmit'

const components = { navBar, noDate }
type Components = typeof components

declare module 'vue' {
  interface GlobalComponents extends Components {}
}

/** Filled by `shared.ts`. */
export const globals: App['config']['globalProperties'] = Object.create(null)

/** What every template has without importing it. */
export function install(app: App) {
  for (const [name, component] of Object.entries(components)) app.component(name, component)
  app.config.globalProperties = globals
  app.config.errorHandler = error => {
    // a page that has nothing to add needs no catch
    if (!tellRefusal(error)) console.error(error)
  }
}
