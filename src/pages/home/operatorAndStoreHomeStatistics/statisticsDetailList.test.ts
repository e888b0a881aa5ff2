import { expect, test } from 'vitest'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import * as api from '@/common/net/dashboardApi'

const route = 'pages/home/operatorAndStoreHomeStatistics/statisticsDetailList'
const days = { beginDate: '2026-12-01', endDate: '2026-12-31' }
const item = { apiId: '7', title: '洁面 & 保湿 50%' }

test.each([
  [
    { pageType: 'goodsStore', type: 'saleFee', ...days },
    [api.getGoodsToStoreStatisticsList, { goodsId: '7', type: 'saleFee', ...days, current: '1', keyWord: '西湖' }],
    [
      api.getGoodsToStoreToMenberStatisticsList,
      { goodsId: '7', type: 'saleFee', ...days, storeId: '34', current: '1', keyWord: '林' },
    ],
    '订单量：36单￥4,626.00销售提成',
  ],
  [
    { pageType: 'serverStore', type: 'listServicePrice', ...days },
    [
      api.getServerToStoreStatisticsList,
      { serviceId: '7', priceType: 'listServicePrice', ...days, pageNum: '1', storeName: '西湖' },
    ],
    [
      api.getServeToStoreToMenberStatisticsList,
      { serviceId: '7', priceType: 'listServicePrice', ...days, storeId: '34', pageNum: '1', customerName: '林' },
    ],
    '订单量：36单￥925.20手工费',
  ],
  [
    { pageType: 'cardStore', type: 'listConsumePrice', cardNo: 'XK7' },
    [api.getCardToStoreStatisticsList, { cardId: '7', listType: 'listConsumePrice', pageNum: '1', storeName: '西湖' }],
    [
      api.getCardToStoreToMenberStatisticsList,
      { cardId: '7', listType: 'listConsumePrice', storeId: '34', cardNo: 'XK7', pageNum: '1', customerName: '林' },
    ],
    '耗卡次数：18次￥2,313.00耗卡金额',
  ],
] as const)(
  '%o leads from the stores to the members of one',
  async (query, [stores, inStores], [members, ofOne], row) => {
    const page = await open(route, { ...item, ...query }, { as: 'companyAdmin' })
    expect(page.text).toContain(`花间美肤西湖店${row}`)
    await page.type('请输入门店名称', '西湖')
    await page.tapAll('搜索', '花间美肤西湖店')
    expect([page.has(item.title), page.has(row)]).toEqual([true, true])
    await page.type('请输入会员名称', '林')
    await page.tap('搜索')
    expect([bodiesOf(stores).at(-1), bodiesOf(members).at(-1)]).toEqual([inStores, ofOne])
    await page.tap('林')
    expect(page.query?.storeId).toBe('34')
    expect(bodiesOf(members)).toHaveLength(2)
  },
)

test('a card counts nothing beside its revenue, and what is missing is 0', async () => {
  answer(api.getCardToStoreToMenberStatisticsList, () => ({ records: [{ memberName: '林晓燕' }], total: 1 }))
  const open_ = (type: string) => open(route, { ...item, pageType: 'cardMenber', type, storeId: 34 })
  expect((await open_('listAmount')).text).toContain('林晓燕￥0.00营收金额')
  expect((await open_('listGivePrice')).text).toContain('林晓燕赠送次数：0次￥0.00赠送金额')
})
