/*
 * Lists the profit pages to open, both as companyAdmin.
 */
import type { Visits } from '../kit'

export const visits: Visits = {
  'pages/profitManage/profitManage': { as: 'companyAdmin' },
  'pages/profitManage/profitDetails/profitDetails': { as: 'companyAdmin' },
}
