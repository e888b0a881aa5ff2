import type { App } from 'vue'
import { isRefusal } from './common/net/Service'
import commonModal from './components/commonModal.vue'
import navBar from './components/navBar.vue'
import noDate from './components/noDate.vue'

declare module 'vue' {
  interface GlobalComponents {
    navBar: typeof navBar
    noDate: typeof noDate
    commonModal: typeof commonModal
  }
}

/** What every page has without importing it. */
export function install(app: App) {
  app.component('navBar', navBar)
  app.component('noDate', noDate)
  app.component('commonModal', commonModal)
  app.config.errorHandler = error => {
    // a refused request has told the user itself; a page that has nothing to add needs no catch
    if (!isRefusal(error)) console.error(error)
  }
}
