import type { PermissionCode } from '@/common/handler/permissionCodes'
import { validPermissions } from '@/common/handler/permissions'
import { isOfOperator } from '@/common/handler/userDataHandler'

/** What staff do for a member, from a row of a list or from the member's page. */

/** Whose tab the member was found in. */
export type Side = 'store' | 'technician' | 'operator'

/** In the order of the menu. */
const inMenu = ['服务日志', '转换标识', '编辑标签', '建立关系', '日志', '编辑'] as const
export type MenuAction = (typeof inMenu)[number]
/** What opens in the page's `MemberPopups`. */
export type Asked = '日志' | '转换标识' | '开单'
type Action = MenuAction | '开单' | '赠送优惠券'

const codes: Record<Side, Partial<Record<Action | '新增', PermissionCode>>> = {
  store: {
    新增: 'singStoreMemberAdd',
    开单: 'singStoreMemberOpenOrder',
    赠送优惠券: 'singStoreMemberGiveCoupon',
    服务日志: 'singStoreMemberServiceLog',
    编辑标签: 'singStoreMemberEditLabels',
    建立关系: 'singStoreMemberBuildRelationships',
    日志: 'singStoreMemberDaily',
    编辑: 'singStoreMemberEdit',
  },
  technician: {
    新增: 'beauticianMemberAdd',
    开单: 'beauticianMemberBilling',
    赠送优惠券: 'beauticianMemberGiveCoupon',
    服务日志: 'beauticianMemberServiceLog',
    转换标识: 'beauticianMemberConverter',
    编辑标签: 'beauticianMemberEditLabels',
    建立关系: 'beauticianMemberBuildRelationships',
    日志: 'beauticianMemberLog',
    编辑: 'beauticianMemberEdit',
  },
  operator: {
    新增: 'operatorMemberAdd',
    开单: 'operatorMemberBilling',
    赠送优惠券: 'operatorMemberGiveCoupon',
    服务日志: 'operatorMemberServiceLog',
    编辑标签: 'operatorMemberEditLabels',
    建立关系: 'operatorMemberBuildRelationships',
    日志: 'operatorMemberLog',
    编辑: 'operatorMemberEdit',
  },
}

export const may = (side: Side, action: Action | '新增') => {
  const code = codes[side][action]
  return code !== undefined && validPermissions(code)
}

/**
 * What one finds on the member's page, where the menu opens for some of its entries alone, and a technician's page asks
 * nothing about the store's operator.
 */
const opensMenu: Partial<Record<Side, MenuAction[]>> = {
  store: ['日志', '编辑'],
  technician: ['服务日志', '编辑标签', '建立关系', '日志', '编辑'],
}

/** The menu under 更多操作, or undefined where there is none, and the buttons beside it. */
export function actionsOf(side: Side, place: 'row' | 'page', left: MenuAction[] = []) {
  const offered = inMenu.filter(action => !left.includes(action))
  const opens = place === 'page' ? (opensMenu[side] ?? offered) : offered
  const isOperated = isOfOperator() && !(side === 'technician' && place === 'page')
  const menu = offered.filter(action => may(side, action) && !(action === '日志' && isOperated))
  return {
    menu: menu.length && opens.some(action => may(side, action)) ? menu : undefined,
    canGive: may(side, '赠送优惠券') && !(isOperated && side !== 'technician'),
    canBill: may(side, '开单'),
  }
}
