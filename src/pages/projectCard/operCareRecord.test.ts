import { expect, test } from 'vitest'
import { answer, bodiesOf, open, type Role } from '#demo/kit/testing'
import { getTreatmentCardOrder, gettreatmentCardDetailInfo } from '@/common/net/generalApi'
import type { HeldCard } from '@/common/net/records/heldCard'

const detail = 'pages/projectCard/treatmentCardDetail'

test.each<[role: Role, seesStore: boolean]>([
  ['companyAdmin', true],
  ['storeAdmin', false],
])('a %s finds who has bought a card, with the store: %s', async (as, seesStore) => {
  const page = await open('pages/projectCard/operCareRecord', { id: 501 }, { as })
  await page.type('请输入会员名称/联系电话', '何丽华')
  await page.tap('搜索')
  const query = { pageNum: '1', pageSize: '10', cardId: '501' }
  expect(bodiesOf(getTreatmentCardOrder)).toEqual([
    { ...query, keyword: '' },
    { ...query, keyword: '何丽华' },
  ])
  expect(page.has('归属门店：')).toBe(seesStore)
  await page.tap('何丽华')
  expect([page.route, page.query]).toEqual([detail, { cardNo: 'XK20260801001' }])
})

test.each<[card: Partial<HeldCard> | null, text: RegExp]>([
  [
    {
      type: 'common',
      order: { orderSource: 'offline' },
      storeVoList: [{ storeName: '西湖店' }, { storeName: '滨江店' }],
    },
    /销售门店西湖店销售方式线下购买时间项目集合补水7次$/,
  ],
  [{ type: 'degree', availableTimes: 3 }, /销售方式购买时间剩余次数3项目集合补水$/],
  [null, /价格￥截止时间联系电话卡号销售门店销售方式购买时间项目集合$/],
])('a card with %j reads so', async (card, text) => {
  const serviceGoods = [{ goodsId: 1, goodName: '补水', itemCount: 5, sendCount: 2 }]
  answer(gettreatmentCardDetailInfo, () => card && { cardNo: '', name: '卡', serviceGoods, ...card })
  const page = await open(detail, { cardNo: 'XK1' })
  expect(page.text).toMatch(text)
})
