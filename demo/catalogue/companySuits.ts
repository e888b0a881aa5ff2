/*
 * Changes single properties of a suit on the row that `findSuit` returns, so the catalogue's pages
 * show them too.
 */
import { editSuitPrice, suitChangeIsNewCustomer, suitChangeShow } from '@/common/net/orderApi'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { findSuit } from './catalogueSuits'

/** What the company and its stores change in a suit without its editor. */

answer(suitChangeShow, ({ id, isMiniAppShow }) => {
  findSuit(id).isMiniAppShow = isMiniAppShow
})
answer(suitChangeIsNewCustomer, ({ id, isNewCustomer, newCustomerPrice }) => {
  // An empty or missing price is kept as it is; `Number` would make 0 or NaN of it.
  Object.assign(findSuit(id), { isNewCustomer, newCustomerPrice: newCustomerPrice && Number(newCustomerPrice) })
})
answer(editSuitPrice, ({ suitId, adjustPrice }) => {
  // The sale price stays in force here; approval in `catalogueSuits.ts` puts the adjusted one in
  // its place.
  Object.assign(findSuit(suitId), { adjustPrice: Number(adjustPrice), status: '1' })
})

const as = 'companyAdmin' as const
export const visits: Visits = {
  'pages/suit/suit': { as },
  'pages/suit/suitDetail': { as, query: { suitId: 602 } },
}
