import { expect, test } from 'vitest'
import { analysed, type BusinessRow, businessTexts, goodsOrders, rate, serviceOrders, shareInStore } from './figures'

test.each<[tab: number, month: BusinessRow[], day: BusinessRow[] | null, 'month' | 'year' | '', texts: string]>([
  [0, [], null, 'month', '营收金额(元) 0.00 较上月+0.00 0.00 0.00'],
  [
    0,
    [
      { allRevenue: 1000.1, compareAllRevenue: 1500 },
      { allRevenue: '234.4', compareAllRevenue: -300 },
    ],
    [{ allRevenue: 1234.5, compareAllRevenue: 20 }],
    'month',
    '营收金额(元) 1,234.50 较上月+1,200.00 1234.50 +20.00',
  ],
  [
    1,
    [{ totalVerifyAmount: 5, compareTotalVerifyAmount: -350.5 }],
    [{ compareTotalVerifyAmount: -1 }],
    'year',
    '消耗金额（元） 5.00 较上年-350.50 0.00 -1.00',
  ],
  [2, [{ orderSourceAmount: 7, compareAmount: 1 }], [], '', '总平台营收金额（元） 7.00  0.00 0.00'],
  [3, [{ totalPrice: 8, compareAmount: 1 }], [], 'month', '总收款方式金额（元） 8.00 较上月+1.00 0.00 0.00'],
])('business tab %i: %j, today %j, by %s', (tab, monthList, dayList, dateType, texts) => {
  expect(Object.values(businessTexts(tab, { monthList, dayList }, dateType)).join(' ')).toBe(texts)
})

test.each([
  [30, 10, 75],
  [5, 0, 100],
  [undefined, 5, 0],
  [0, undefined, 50],
])('%s orders in the store and %s by net fill %i %% of the ring', (inStore, byNet, share) => {
  expect(shareInStore(inStore, byNet)).toBe(share)
})

test('changes have an arrow, and one that is missing counts as a fall', () => {
  const { ring, figures, more } = serviceOrders({
    totalOrderNumber: 4000,
    onlineOrderNumber: 1500,
    compareOnlineOrderNumber: -3,
    compareOfflineOrderNumber: 0,
    salesCommission: '1234.567',
  })
  expect(ring).toMatchObject({ share: 0, middle: '4000', caption: '总订单数' })
  expect([...figures, ...more!].map(({ title, figure, change }) => `${title} ${figure} ${change}`)).toEqual([
    '线上订单 1,500 ↓3',
    '线下订单 0 ↑0',
    '销售提成(元) 1,234.567 ↓0',
    '手工费(元) 0 ↓0',
  ])
  expect(goodsOrders({ saleFee: 5, compareSaleFee: 2 }).more).toMatchObject([{ figure: '5', change: '↑2' }])
})

test('nobody known draws no ring', () => {
  const draw = analysed(rate('到店率', '客户总数', ''))
  expect(draw({}).ring).toBeUndefined()
  expect(draw({ finishedRate: '7.5', finishedCount: 1498, notFinishedCount: 19910 })).toMatchObject({
    ring: { share: 7.5, middle: '7.5%' },
    figures: [
      { title: '客户总数', figure: '0' },
      { figure: '1,498', note: '未到店数：19,910' },
    ],
  })
})
