import { PermissionsHandler } from './common/handler/PermissionsHandler'
import { validPermissions } from './common/handler/permissions'
import * as commonUtils from './common/utils/commonUtils'
import { $day } from './common/utils/day'
import { checkPermissionSTORAGE_CAMERA } from './common/utils/rights'
import { globals } from './install'

const shared = { ...commonUtils, checkPermissionSTORAGE_CAMERA, PermissionsHandler, validPermissions, $day }

type Shared = typeof shared

declare module 'vue' {
  interface ComponentCustomProperties extends Shared {}
}

/**
 * What every template can call without importing it. Something of the same name on the page itself wins. It is a
 * seventh of what a user would wait for at the start, so it comes with the first page that isn't the sign-in page.
 */
Object.assign(globals, shared)
