import { describe, expect, test } from 'vitest'
import '@/pages'
import { companyCodes } from '#demo/staff/permissions'
import { tabBar, topPage, write } from '@/shell'
import { PermissionsHandler } from './PermissionsHandler'
import type { CompanyCode } from './permissionCodes'
import { checkTabBar, checkToHome, savePermissions, validPermissions } from './permissions'
import { getUserTopCompany, isTavraCompany, saveData } from './userDataHandler'

test('an account without company code and permissions gets to its own page', async () => {
  const companyUserVo = { id: 1, companyId: 2, companyCode: null, name: '周敏', type: 'storeAdmin' }
  saveData({ token: 'a', permissions: null, companyUserVo } as never)
  savePermissions(null)
  await checkToHome()
  expect([getUserTopCompany(), isTavraCompany(), topPage()?.route]).toEqual(['', false, 'pages/singStore-mine/index'])
})

describe('tabs and landing page', () => {
  const cases: [type: string, codes: string[], shown: number[], landing: string][] = [
    ['storeAdmin', [], [3], 'pages/singStore-mine/index'],
    ['storeAdmin', ['singStoreStagingShow', 'singStoreMemberShow'], [1, 2, 3], 'pages/singStore-member/index'],
    ['storeAdmin', ['singStoreHomeShow', 'appAdminHomeShow'], [0, 3], 'pages/singStore-home/index'],
    ['storeAdmin', ['singStoreStagingShow'], [2, 3], 'pages/singStore-staging/index'],
    ['companyAdmin', [], [8], 'pages/mine/mine'],
    ['companyAdmin', ['singStoreHomeShow', 'appAdminStatisticsShow'], [7, 8], 'pages/statistics/statistics'],
    ['companyAdmin', ['appAdminMemberShow', 'appAdminOprShow'], [5, 6, 8], 'pages/operate/operate'],
    ['companyAdmin', ['appAdminMemberShow'], [6, 8], 'pages/member/member'],
    ['finance', ['appAdminHomeShow'], [4, 8], 'pages/home/home'],
    ['technician', [], [12], 'pages/beautician-mine/index'],
    ['technician', ['beauticianShowWorkbench', 'beauticianShowHome'], [9, 11, 12], 'pages/beautician-home/index'],
    ['mentor', ['beauticianShowMember', 'beauticianHomeShow'], [10, 12], 'pages/beautician-member/index'],
    ['staff', ['beauticianShowWorkbench'], [11, 12], 'pages/beautician-workbench/index'],
  ]
  test.each(cases)('%s with %j', async (type, codes, shown, landing) => {
    write('user_type_key', type)
    savePermissions(codes)
    checkTabBar()
    await checkToHome()
    expect(tabBar.shown.flatMap((on, item) => (on ? item : []))).toEqual(shown)
    expect(topPage()?.route).toBe(landing)
  })
})

test('each company code has a check that passes for it alone', () => {
  const passes = (code: string) => PermissionsHandler[code as CompanyCode]()
  for (const code of companyCodes) {
    savePermissions([code])
    expect(companyCodes.filter(passes)).toEqual([code])
  }
})

test('a code counts as it is spelled, and without a list none does', () => {
  const passing = () => ['', 'log', 'Log', 'lo', 'beauticianHomeBanner'].filter(code => validPermissions(code))
  expect(passing()).toEqual([])
  savePermissions(['log', 'beauticianHome'])
  expect(passing()).toEqual(['log'])
  savePermissions()
  expect(passing()).toEqual([])
})
