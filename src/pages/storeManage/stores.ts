import type { Id } from '@/common/net/records/common'
import type { GoodsStore } from '@/common/net/records/store'
import { same } from '@/common/utils/same'

/** A store as the company's own pages show it. */

export const storeStates = [
  { code: 1, name: '已营业' },
  { code: 3, name: '试营业' },
  { code: 2, name: '待营业' },
  { code: 0, name: '已停业' },
]
export const stateOf = (status: Id | undefined) => storeStates.find(({ code }) => same(code, status))?.name ?? '--'

export const ownerships = [
  { code: 1, name: '自营' },
  { code: 2, name: '加盟' },
]

/** The names of places that are known, in the order in which the page has them. */
export const placeOf = (store: GoodsStore, ...parts: ('province' | 'city' | 'district')[]) =>
  parts
    .map(part => store[part])
    .filter(Boolean)
    .join('-')

/** A role or user to choose. */
export interface Choice {
  id: Id
  name?: string | null
}
