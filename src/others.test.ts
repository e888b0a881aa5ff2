import { expect, test } from 'vitest'
import { findPage } from './others'

test.each([
  ['pages/mine/set', true],
  ['pages/control/control', true],
  ['pages/control/other', false],
  ['pages/nowhere/index', false],
])('%s is a page: %s', async (route, isPage) => {
  expect(Boolean(await findPage(route))).toBe(isPage)
})
