import { PermissionsHandler } from '@/common/handler/PermissionsHandler'
import type { PermissionCode } from '@/common/handler/permissions'
import type { VerifyConsume } from '@/common/net/records/verify'
import { isOn } from '@/common/utils/same'
import { isIn, waitsForSignature } from './states'

/** What can be done with a consumption, screen by screen. */

/** `apply` asks to take it back, `refuse` and `agree` answer that. */
export type VerifyAction = 'log' | 'edit' | 'delete' | 'apply' | 'refuse' | 'agree' | 'sign'

export const actionTexts = {
  store: {
    log: '服务日志',
    edit: '修改',
    delete: '删除',
    apply: '回撤',
    refuse: '拒绝回撤',
    agree: '同意回撤',
    sign: '立即签名',
  },
  company: { apply: '回撤', refuse: '拒绝', agree: '同意', sign: '签名' },
} satisfies Record<string, Partial<Record<VerifyAction, string>>>

type Facts = Partial<VerifyConsume>
type Rules = Partial<Record<VerifyAction, (record: Facts) => boolean>>

const allowed = (rules: Rules, record: Facts) =>
  (Object.keys(rules) as VerifyAction[]).filter(action => rules[action]!(record))

const can = (code: PermissionCode) => PermissionsHandler.validPermissions(code)
const isGone = (record: Facts) => isIn(record, '2')

const inMenu: Rules = {
  log: () => can('stagingVerifyServiceLog'),
  edit: record => !isGone(record) && can('beauticianStagingVerifyEdit'),
  delete: record => isGone(record) && can('beauticianStagingVerifyDelete'),
}

/** Nobody takes back what a walk-in customer had. */
const canMove = (record: Facts, ...states: string[]) => isIn(record, ...states) && !isOn(record.freeFlag)

const buttons: Rules = {
  apply: record => canMove(record, '0', '3') && can('beauticianStagingVerifyEditRetract'),
  refuse: record => canMove(record, '1') && can('beauticianStagingVerifyEditRetractNot'),
  agree: record => canMove(record, '1') && can('beauticianStagingVerifyEditRetractSure'),
  sign: record => waitsForSignature(record) && can('beauticianStagingVerifyEditSignature'),
}

const rollbackCodes: PermissionCode[] = [
  'beauticianStagingVerifyEditRetract',
  'beauticianStagingVerifyEditRetractNot',
  'beauticianStagingVerifyEditRetractSure',
]

/**
 * On the store's list and detail. Without `menu` there is no 更多操作; it may also be empty, as may the whole bar: the
 * code that shows the menu in the list is not the one that its entry needs.
 */
export function storeActions(screen: 'list' | 'detail', record: Facts) {
  const entries = allowed(inMenu, record)
  const hasMenu =
    entries.some(action => action !== 'log') || (screen === 'list' && can('beauticianStagingVerifyServiceLog'))
  const shown = allowed(buttons, record)
  return {
    hasBar: hasMenu || shown.length > 0 || (canMove(record, '0', '1', '3') && rollbackCodes.some(can)),
    menu: hasMenu ? entries : undefined,
    buttons: shown,
  }
}

const ofCompany: Rules = {
  apply: record => isIn(record, '0', '3') && PermissionsHandler.appAdminOprStoreOpnsServiceVerifCancel(),
  refuse: record => isIn(record, '1') && PermissionsHandler.appAdminOprStoreOpnsServiceVerifDeleteCheck(),
  agree: record => isIn(record, '1') && PermissionsHandler.appAdminOprStoreOpnsServiceVerifDeleteCheck(),
  sign: record =>
    isIn(record, '0', '3') && !record.autograph && PermissionsHandler.appAdminOprStoreOpnsServiceVerifSign(),
}

/** On the company's records. */
export const companyActions = (record: Facts) => allowed(ofCompany, record)
