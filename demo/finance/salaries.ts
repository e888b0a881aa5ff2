/*
 * Lists the salary pages to open as companyAdmin. The order pages share one technician and
 * company, and orderList adds a month worked out on load.
 */
import { thisMonth } from '@/common/utils/months'
import type { Visits } from '../kit'

/** Whose sales and services are behind a salary: 周敏's. */
const of = { techId: 3002, companyId: 34, companyName: '花间美肤西湖店' }

const as = 'companyAdmin'
export const visits: Visits = {
  'pages/salaryManagement/salaryManagement': { as, taps: ['查看更多'] },
  'pages/salaryManagement/orderList': { as, query: { ...of, commissionDate: thisMonth(), uesrName: '周敏' } },
  'pages/salaryManagement/chargeOffOrderRecord': { as, query: of },
}
