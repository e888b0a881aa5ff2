import type { Visits } from '../kit'

export const visits: Visits = {
  'pages/storeManage/orderList': { as: 'companyAdmin', query: { storeId: 34, type: 'booking' } },
}
