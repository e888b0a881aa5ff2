import type { Visits } from '../kit'

/** Lists in which a store's orders are approved or refused, and those in which technicians read their own. */
export const visits: Visits = {
  'pages/order_store/projectCardOrder/projectCardOrder': { as: 'companyAdmin' },
  'pages/order_store/privateProjectCardOrder/privateProjectCardOrder': { as: 'companyAdmin' },
  'pages/order_store/exchangeOrder/exchangeOrder': { as: 'companyAdmin' },
  'pages/order_store/saleOrder/saleOrder': { as: 'companyAdmin' },
  'pages/order_store/rechargeOrder/rechargeOrder': { as: 'companyAdmin' },
  'pages/techSalesOrder/techSalesOrder': { as: 'technician' },
  'pages/techProjectOrder/techProjectOrder': { as: 'technician' },
  'pages/rechargeOrder/rechargeOrder': { as: 'technician' },
}
