import { expect, test } from 'vitest'
import { commissionCards, consumeCards, saleCards } from './figures'

test('amounts stand as the server sends them, and only what came in today has a plus', () => {
  expect(commissionCards({ monthSaleFree: '96.50', daySaleFree: 24, dayServiceFree: '-3' })).toEqual([
    { title: '销售提成(元)', amount: '96.50', today: '+24' },
    { title: '手工费(元)', amount: 0, today: '-3' },
  ])
  const sold = saleCards({ monthServiceAmount: 1, monthCardAmount: 2, monthGoodsAmount: 3, monthRechargeAmount: 4 })
  expect(sold.map(({ title, amount }) => title + amount)).toEqual([
    '服务项目销售额(元)1',
    '项目卡销售额(元)2',
    '商品销售额(元)3',
    '充值额(元)4',
  ])
  const served = consumeCards({ totalVerifyAmount: 900, noOrderVerifyAmount: 12.5 }, { totalVerifyAmount: 0 })
  expect([served.length, served[0], served[7]]).toEqual([
    8,
    { title: '总消耗消耗(元)', amount: 900, today: '0' },
    { title: '无单消耗(元)', amount: 12.5, today: '0' },
  ])
})
