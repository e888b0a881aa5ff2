import type { Visits } from '../kit'

/** The form that turns a member's assets into a card. Its orders are made where all are billed. */

const query = { customerId: 506, nickname: '周建国', defaultCardNo: 'XK20260902004' }

export const visits: Visits = {
  'pages/order_store/exchangeOrder/createExchangeOrder': { query },
  'pages/order_store/exchangeOrder/components/select-salesman': {
    query: {
      selectList: [{ id: 3002, name: '周敏', divide: 50 }],
      storeId: 34,
      type: 'sellers',
      title: '选择单点业绩人',
    },
  },
}
