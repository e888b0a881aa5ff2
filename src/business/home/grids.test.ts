import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'
import { write } from '@/shell'
import { GRID, readLayout } from './layouts'

/** The homes of three roles keep their grids under one key: none may take another's for its own. */

const roles = {
  store: ['pages/singStore-home/index', 'storeAdmin', /^singStore/],
  technician: ['pages/beautician-home/index', 'technician', /^beautician/],
  operator: ['pages/operator-home/index', 'storeAdmin', /^operator/],
} as const
type RoleName = keyof typeof roles

const home = ([route, as]: (typeof roles)[RoleName]) => open(route, {}, { as })

test.each<[RoleName, after: RoleName]>([
  ['store', 'technician'],
  ['technician', 'operator'],
  ['operator', 'store'],
])('the %s’s grid starts anew after the %s’s, and what leaves it can come back', async (name, after) => {
  for (const key of ['homeFirst', 'homeFirstHint']) write(key, 1)
  await home(roles[after])
  const page = await home(roles[name])
  const { shown, pool } = readLayout(GRID)
  expect([...shown, ...pool].filter(({ validPermissions }) => !roles[name][2].test(validPermissions!))).toEqual([])

  await page.tapAll('应用中心', name === 'store' ? '管理' : '编辑', ...shown.map(entry => `移除${entry.name}`))
  for (const entry of [...shown, ...pool]) page.find(`添加${entry.name}`)
})
