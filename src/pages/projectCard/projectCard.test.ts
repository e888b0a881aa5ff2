import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open } from '#demo/kit/testing'
import { getAppQrCode, getProjectCardDetail, getProjectCardOperatorOrStore } from '@/common/net/generalApi'
import type { CompanyCard } from '@/common/net/records/item'

const list = 'pages/projectCard/projectCardManage'
const detail = 'pages/projectCard/projectCardDetails'
const as = { as: 'companyAdmin' } as const

test('cards on sale are narrowed by type, and open with their records apart', async () => {
  const page = await open(list, {}, as)
  await page.tapAll('类型', '次卡', '关闭', '类型', '次卡', '确定', '次卡', '重置')
  const query = { pageNum: 1, keyword: '', isSale: 1 }
  expect(bodiesOf(getProjectCardOperatorOrStore)).toEqual([query, { ...query, type: 'degree' }, query])
  await page.tap('开卡记录')
  expect([page.route, page.query]).toEqual(['pages/projectCard/operCareRecord', { id: '501' }])
  await page.tapAll('返回', '补水护理套卡')
  expect([page.route, page.query]).toEqual([detail, { id: '501', cardCombo: '1' }])
})

test('a card is shared with its code, or the server’s reason is told', async () => {
  fail(getAppQrCode, { msg: '未开通小程序' })
  const page = await open(detail, { id: 501 }, as)
  await page.tap('分享')
  expect(page.toast).toBe('未开通小程序')
  fail(getAppQrCode, { delay: 3000 })
  await open(detail, { id: 501 }, as)
  await page.tap('分享')
  expect(page.toast).toBe('')
  await page.wait(3000)
  await page.tap('分享')
  expect(page.text).toMatch(/^套卡 补水护理套卡优惠价¥1980补水护理套卡套卡01 长按识别二维码/)
  expect(bodiesOf(getAppQrCode)[1]).toEqual({ shareType: '1', shareId: '501', shareStoreId: '12', techId: '' })
})

const services = [
  { goodName: '补水', itemCount: 10, sendCount: 2 },
  { goodName: '眼周', itemCount: 3 },
]
test.each<[card: object, inList: string]>([
  [
    { cardCombo: '0', type: 'course' },
    '项目名称：补水+眼周销售价格：￥98使用次数：12发放数量：有效期(天)：卡类型：疗程卡',
  ],
  [
    { cardCombo: '1', type: 'common', sendCount: 5, periodOfValidity: 30 },
    '销售价格：￥98发放数量：5有效期(天)：30卡类型：套 卡',
  ],
  [
    { cardCombo: '0', type: 'time', treatmentCardServices: null },
    '项目名称：销售价格：￥98使用次数：发放数量：有效期(天)：卡类型：时 卡',
  ],
])('a card with %j reads so in the list', async (card, text) => {
  const row = { id: 1, name: '卡', salePrice: 98, treatmentCardServices: services, ...card } as unknown as CompanyCard
  answer(getProjectCardOperatorOrStore, () => ({ records: [row], total: 1 }))
  const page = await open(list, {}, as)
  expect(page.text).toContain(`卡${text}`)
})

test('a card counts its uses as a whole, and a missing term reads as none', async () => {
  const card = { id: 1, name: '十次卡', type: 'degree', useCount: 10, salePrice: 98, treatmentCardServices: services }
  answer(getProjectCardDetail, () => card as unknown as CompanyCard)
  const page = await open(detail, { id: 1 }, as)
  expect(page.text).toContain('有效天数(天)：暂无支持的服务总次数：10次补水眼周支持的门店')
})
