import { type CompanyCode, companyCodes } from './permissionCodes'
import { checkTabBar, checkToHome, savePermissions, validPermissions } from './permissions'

/** For templates: a function for each code of the company's administrators. */

const checks = Object.fromEntries(
  Object.entries(companyCodes).flatMap(([area, rests]) =>
    rests.map(rest => [area + rest, () => validPermissions(area + rest)]),
  ),
) as Record<CompanyCode, () => boolean>

export const PermissionsHandler = { ...checks, savePermissions, validPermissions, checkTabBar, checkToHome }
