import type { Visits } from './kit'

/** Lists in which a store's orders are approved or refused. */
export const visits: Visits = {
  'pages/order_store/projectCardOrder/projectCardOrder': { as: 'companyAdmin' },
}
