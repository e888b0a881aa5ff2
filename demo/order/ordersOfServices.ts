import { type Sold, service } from './orderSeeds'

const elsewhere = { storeId: 35, orderSource: '美团' }

/** Service orders in states that the billed ones don't have. */
export const serviceOrders = (): Sold[] => [
  ['service', '未支付', 609, [service(5)], { ...elsewhere, examineStatus: '0' }],
  ['service', '已支付', 613, [service(2, { goodsNum: 2 })], elsewhere],
  ['service', '已支付', 617, [service(0), service(1)], { ...elsewhere, suitFlag: 1, suitId: 601, totalPrice: 888 }],
]
