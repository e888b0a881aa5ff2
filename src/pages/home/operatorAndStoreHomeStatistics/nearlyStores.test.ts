import { expect, test } from 'vitest'
import { withMostUsed } from './nearlyStores'

const store = (id: number | string) => ({ id, name: `门店${id}` })
const companyVoList = [1, 2, 3].map(store)

test.each([
  ['leads the list', { mostStore: store('3'), companyVoList }, false, '3 1 2'],
  ['stays first', { mostStore: store(1), companyVoList }, false, '1 2 3'],
  ['keeps its place in a narrowed list', { mostStore: store(3), companyVoList }, true, '1 2 3'],
  ['stays out of a narrowed list', { mostStore: store(9), companyVoList: [] }, true, ''],
  ['stands alone', { mostStore: store(9), companyVoList: null }, false, '9'],
  ['may be missing', { mostStore: null, companyVoList }, false, '1 2 3'],
])('the most used store %s', (_, stores, narrowed, ids) => {
  expect(
    withMostUsed(stores, narrowed)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(ids)
})
