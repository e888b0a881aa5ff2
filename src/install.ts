import type { App } from 'vue'
import noDate from '@/components/loading/noDate.vue'
import navBar from '@/components/page/navBar.vue'
import commonModal from '@/components/popups/commonModal.vue'
import { PermissionsHandler, validPermissions } from './common/handler/PermissionsHandler'
import { isRefusal } from './common/net/Service'
import * as commonUtils from './common/utils/commonUtils'
import { $day } from './common/utils/day'
import { checkPermissionSTORAGE_CAMERA } from './common/utils/rights'

const components = { navBar, noDate, commonModal }
const shared = { ...commonUtils, checkPermissionSTORAGE_CAMERA, PermissionsHandler, validPermissions, $day }

type Components = typeof components
type Shared = typeof shared

declare module 'vue' {
  interface GlobalComponents extends Components {}
  interface ComponentCustomProperties extends Shared {}
}

/** What every template has without importing it. Something of the same name on the page itself wins. */
export function install(app: App) {
  for (const [name, component] of Object.entries(components)) app.component(name, component)
  Object.assign(app.config.globalProperties, shared)
  app.config.errorHandler = error => {
    // a refused request has told the user itself; a page that has nothing to add needs no catch
    if (!isRefusal(error)) console.error(error)
  }
}
