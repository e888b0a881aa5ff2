/** The kinds of orders that count toward a technician's target. */
export const targetKinds = [
  { code: 'card', name: '项目卡订单' },
  { code: 'service', name: '服务项目订单' },
  { code: 'goods', name: '化妆品订单' },
]
