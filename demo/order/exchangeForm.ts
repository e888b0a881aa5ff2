import type { Visits } from '../kit'

/** The form that turns a member's assets into a card. Its orders are made where all are billed. */

const query = { customerId: 506, nickname: '周建国', defaultCardNo: 'XK20260902004' }

export const visits: Visits = {
  'pages/order_store/exchangeOrder/createExchangeOrder': {
    query,
    picked: {
      handleSelectedSaleman: [
        [
          { id: 3002, name: '周敏', divide: 50 },
          { id: 3104, name: '阿依古丽·买买提江', divide: 1288.5 },
        ],
        'sellers',
      ],
    },
    taps: ['下一步', '选择项目卡', '十次卡', '补水护理套卡', '确认'],
  },
  'pages/order_store/exchangeOrder/components/select-salesman': {
    query: {
      selectList: [{ id: 3002, name: '周敏', divide: 50 }],
      storeId: 34,
      type: 'sellers',
      title: '选择单点业绩人',
    },
  },
}
