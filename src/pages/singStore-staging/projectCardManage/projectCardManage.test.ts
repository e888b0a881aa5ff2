import '#demo/kit/namedDays'
import { beforeEach, expect, test } from 'vitest'
import { bodiesOf, open, type Screen, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { switches } from '#demo/store/settings'
import {
  delCard,
  editCard,
  getAppQrCode,
  getCardPage,
  getCardStatistics,
  getProjectCardDetailYm,
} from '@/common/net/generalApi'
import { openPage, write } from '@/shell'

const folder = 'pages/singStore-staging/projectCardManage'
const route = `${folder}/projectCardManage`
const detail = `${folder}/projectCardDetails/projectCardDetails`
const lastOf = <Body>(bodies: Body[]) => bodies.at(-1)
const buttons = (within: string) =>
  [...document.querySelectorAll(`${within} button`)].map(one => one.textContent!.trim())

beforeEach(() => write('cardFirst', 1))

test('rows and their counts follow the word, the tab and what is marked', async () => {
  const page = await open(route)
  expect(page.has('共9个项目卡，在售中7｜未售卖2')).toBe(true)
  expect(page.has('十次卡售卖中次 卡售卖价：¥1288.8｜已售：72')).toBe(true)
  // a course has no price of its own
  expect(page.has('二选一）售卖中疗程卡已售：65')).toBe(true)

  await page.tapAll('筛选', ['未售卖', 0], '次卡', '小程序可见')
  expect(sent(getCardPage)).toHaveLength(1)
  await page.tap('确认')
  await page.type('搜索项目卡名称', '足底')
  await page.tap('搜索')
  const about = { keyword: '足底', isSale: '0', type: 'degree', isMiniAppShow: '1' }
  expect(lastOf(bodiesOf(getCardPage))).toEqual({ ...about, pageNum: '1', pageSize: '30', storeId: '34' })
  expect(lastOf(bodiesOf(getCardStatistics))).toEqual({ ...about, pageSize: '10' })
})

test('opened with a name, it lists those cards', async () => {
  const page = await open(route, { keyWord: '时卡' })
  expect([page.has('肩颈畅享时卡'), page.has('十次卡'), page.has('共2个')]).toEqual([true, false, true])
})

test("from the shelf and back, in the list and on the card's page: nothing else of it changes", async () => {
  const page = await open(route)
  const { data: before } = (await getProjectCardDetailYm(501))!
  await page.tap('下架')
  expect(page.text).toContain('温馨提示确定下架')
  await page.tap('确定')
  expect([page.toast, page.has('在售中6｜未售卖3')]).toEqual(['操作成功！', true])
  await page.tapAll('补水护理套卡', '上架', '确定')
  expect([page.toast, page.has('售卖中')]).toEqual(['操作成功！', true])
  expect(bodiesOf(editCard).map(({ id, name, isSale }) => [id, name, isSale])).toEqual([
    [501, '补水护理套卡', '0'],
    [501, '补水护理套卡', '1'],
  ])
  expect((await getProjectCardDetailYm(501))!.data).toMatchObject(before!)
})

test('a shelf change leaves a price as it is that somebody has changed meanwhile', async () => {
  const page = await open(route)
  const { data: card } = (await getProjectCardDetailYm(501))!
  await editCard({ ...card!, salePrice: 1880 })
  await page.tapAll('下架', '确定')
  expect(bodiesOf(editCard).at(-1)).toMatchObject({ id: 501, isSale: '0', salePrice: 1880 })
})

test('a deleted card closes its page, and is gone from the list below', async () => {
  const page = await open(route)
  await page.tapAll('补水护理套卡', '更多操作', '删除', '确定')
  expect([bodiesOf(delCard), page.toast]).toEqual([['501'], '删除成功！'])
  await page.wait(1000)
  expect([page.route, page.has('共8个'), page.has('补水护理套卡')]).toEqual([route, true, false])
})

test('a technician only shares, in her own name', async () => {
  const page = await open(route, {}, { as: 'technician' })
  expect(buttons('.stretch:first-child > :first-child .acts')).toEqual(['分享'])
  await page.tap('补水护理套卡')
  expect(buttons('.frame:not(.covered) .foot')).toEqual(['分享'])
  await page.tap('分享')
  const [query] = bodiesOf(getAppQrCode)
  expect(query).toMatchObject({ shareType: '1', shareId: '501' })
  expect(query!.techId).not.toBe('')
})

test("where the store is an operator's, nothing speaks of the mini program", async () => {
  accounts.find(3001)!.storeOperatorFlag = 1
  const page = await open(detail, { cardId: 501 })
  expect([page.has('小程序'), page.has('分享')]).toEqual([false, false])
  await openPage(route)
  await page.settle()
  await page.tap('筛选')
  expect([page.has('项目卡类型'), page.has('小程序')]).toEqual([true, false])
})

const plain = (text: string) => text.replaceAll(' ', '')
const missing = (page: Screen, texts: string[]) => texts.filter(text => !plain(page.text).includes(plain(text)))

test.each([
  [
    501,
    ['¥1980.00售卖价', '卡项标签合作项目', '项目卡类型套 卡', '原价¥2680.00元', '销售固定提成¥60.00', '有效期365天'],
  ],
  [501, ['深层补水护理-¥398', '购买次数：5｜赠送次数：1', '眼周护理-¥168 小程序不可见 购买次数：3']],
  [502, ['销售提成比例8.00%', '使用频次每周可使用2次', '有效期首次使用后90天有效']],
  [503, ['发放数量999999张', '使用总次数10次']],
  [506, ['新客专享价¥99.00元', '新客限购次数1次', '眼周护理-¥98', '清洁焕亮护理-¥100']],
  [507, ['使用频次每月可使用4次', '有效期永久有效']],
  [508, ['未售卖', '有效期2027-02-20 23:59:59']],
  [504, ['项目卡分类抗衰疗程', '项目卡品牌花间美肤', '疗程1', '购买次数：12｜销售总价：¥199', '提成方式：8%']],
])('the page of card %s tells %s', async (cardId, texts) => {
  const page = await open(detail, { cardId })
  expect(missing(page, texts)).toEqual([])
})

test('a course has neither a price nor what goes with one', async () => {
  const page = await open(detail, { cardId: 504 })
  const never = ['售卖价', '项目卡类型', '原价', '新客专享价¥', '销售固定提成']
  expect(missing(page, never)).toEqual(never)
})

test('texts and pictures of a card go with their switches', async () => {
  const page = await open(detail, { cardId: 501 })
  await page.tap('详情信息')
  const info = [
    '护理原理 先导入，再封护。',
    '家居护理建议-',
    '案例',
    '商品详情头图/视频',
    '详情描述 连做三次，补水更持久。',
  ]
  expect(missing(page, info)).toEqual([])

  Object.assign(switches.value, { carddescription: '0', cardDetailPhoneDisposition: '0', cardNewPeopleCard: '0' })
  const next = await open(detail, { cardId: 501 })
  expect([next.has('使用服务'), next.has('详情信息'), next.has('新客专享价')]).toEqual([true, false, false])
})
