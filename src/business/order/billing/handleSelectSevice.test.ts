import { beforeEach, expect, test } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import { fail, type Role, type Screen, sent } from '#demo/kit/testing'
import { switches } from '#demo/store/settings'
import type { BillingKind } from '@/business/order/billing/form'
import { seviceTotal } from '@/business/order/billing/money'
import { getGoodsList, getGoodsSpecList, getProjectCardPage, getServicePage, getSuitPage } from '@/common/net/orderApi'
import type { BillingLineItem } from '@/common/net/records/item'
import handleSelectSevice from './handleSelectSevice.vue'

/** What the order holds. The popup is opened with it and hands over another list. */
let lines: BillingLineItem[]
let page: Screen
let popup: InstanceType<typeof handleSelectSevice>

async function place(props: { storeId?: number; isCourse?: boolean } = {}, as?: Role) {
  const onClick = (chosen: BillingLineItem[]) => {
    lines = chosen
  }
  ;({ page, popup } = await openPopup(handleSelectSevice, { onClick, ...props }, as))
}

async function choose(kind: BillingKind, changesPrices = false, customerId: number | string = 502) {
  popup.typeName = kind
  popup.open(customerId, lines, changesPrices)
  await page.settle()
}

const told = () => lines.map(line => [line.goodsName ?? line.name, line.buyNum])
const total = (billingType: BillingKind) => seviceTotal({ billingType, service: lines })
const ticks = () => document.querySelectorAll('.sheet .tick.on').length

beforeEach(() => {
  lines = []
})

test('what was chosen stays chosen through searches and on pages that are not loaded', async () => {
  await place()
  lines = [{ goodsId: 9999, goodsName: '远处的护理', price: 10, buyNum: 3 }]
  await choose('服务项目')
  await page.tap('深层补水护理')
  await page.tap('增加')
  await page.type('输入服务项目名称搜索', '眼周')
  await page.tap('搜索')
  await page.tap('眼周护理')
  expect(page.has('已选：3个') && !page.has('深层补水护理')).toBe(true)
  await page.tap('清除')
  expect(ticks()).toBe(2)
  await page.tap('确认')
  expect(told()).toEqual([
    ['眼周护理', 1],
    ['深层补水护理', 2],
    ['远处的护理', 3],
  ])
})

test('the order changes by 确认 alone', async () => {
  await place()
  await choose('服务项目')
  await page.tap('深层补水护理')
  await page.tap('确认')
  const held = JSON.stringify(lines)

  await choose('服务项目', true)
  await page.tap('增加')
  await page.tap('改价')
  await page.type('请输入价格', '1')
  await page.tap('确定')
  await page.wait(500)
  await page.tap('眼周护理')
  expect(page.has('¥1.00') && page.has('已选：2个')).toBe(true)
  await page.tap('关闭')
  expect(JSON.stringify(lines)).toBe(held)

  await choose('服务项目', true)
  expect(page.has('¥398.00') && page.has('已选：1个')).toBe(true)
})

test('an item leaves by a tap on its row or among the chosen ones; nothing chosen is an answer too', async () => {
  await place()
  await choose('私人项目卡')
  await page.tap('深层补水护理')
  await page.tap('眼周护理')
  await page.tap('深层补水护理')
  await page.tap('已选：1个')
  await page.tap('眼周护理')
  expect(page.has('未选') && ticks() === 0).toBe(true)
  lines = [{ goodsId: 1 }]
  await page.tap('确认')
  expect(lines).toEqual([])
})

const of = { storeId: 34, customerId: 502, keyword: '' }
test.each([
  ['服务项目', getServicePage, { ...of, pageNo: 1, pageSize: 20, orderSource: '' }, 'goodsId', 7001],
  ['私人项目卡', getServicePage, { ...of, pageNo: 1, pageSize: 20, orderSource: '' }, 'goodsId', 7001],
  ['项目卡', getProjectCardPage, { ...of, current: 1, pageSize: 20, isSale: 1, isPeriodType: true }, 'id', 501],
  ['套装', getSuitPage, { storeId: 34, customerId: 502, keyWord: '', current: 1, size: 20 }, 'id', 601],
  ['商品', getGoodsList, { ...of, pageNo: 1, pageSize: 20, categoryId: '' }, 'goodsId', 701],
] as const)('%s: a line of the order is found again in its own list', async (kind, endpoint, query, key, id) => {
  await place()
  lines = [{ [key]: `${id}`, buyNum: 7 }]
  await choose(kind)
  const [asked] = sent(endpoint).at(-1)!
  const asTexts = (record: object) =>
    Object.fromEntries(Object.entries(record).map(([name, value]) => [name, `${value}`]))
  expect(asTexts(asked as object)).toEqual(asTexts(query))
  expect(ticks()).toBe(1)
  await page.tap('确认')
  expect(lines).toMatchObject([{ [key]: id, buyNum: 7, checked: true }])
  expect(lines[0]!.goodsName ?? lines[0]!.name).toBeTruthy()
})

test('a private card may only give a service', async () => {
  await place()
  lines = [{ goodsId: 7001, buyNum: 0, presentNum: 3 }]
  await choose('私人项目卡')
  await page.tap('确认')
  expect(lines).toMatchObject([{ goodsName: '深层补水护理', buyNum: 0, presentNum: 3 }])
})

test('assets are exchanged for one common card of the chosen store', async () => {
  await place({ storeId: 35, isCourse: true })
  await choose('项目卡', false, '')
  expect(sent(getProjectCardPage).at(-1)).toMatchObject([{ storeId: 35, customerId: '', type: 'common' }])
  await page.tap('补水护理套卡')
  await page.tap('肩颈舒缓套卡')
  await page.tap('确认')
  expect(told()).toEqual([['肩颈舒缓套卡', 1]])
})

test('a chip ends the search and holds for the next openings, for its own kind', async () => {
  await place()
  await choose('服务项目')
  await page.type('输入服务项目名称搜索', '眼周')
  await page.tap('搜索')
  await page.tap('美团')
  expect(sent(getServicePage)).toHaveLength(3)
  expect(sent(getServicePage).at(-1)).toMatchObject([{ orderSource: 'meituan', keyword: '' }])
  await page.type('输入服务项目名称搜索', '肩颈')
  await page.tapAll('搜索', '美团')
  expect(sent(getServicePage)).toHaveLength(5)
  expect(sent(getServicePage).at(-1)).toMatchObject([{ orderSource: 'meituan', keyword: '' }])
  await page.tap('关闭')
  await choose('商品')
  expect(sent(getGoodsList).at(-1)).toMatchObject([{ categoryId: '' }])
  await choose('服务项目')
  expect(sent(getServicePage).at(-1)).toMatchObject([{ orderSource: 'meituan' }])
})

test('goods are chosen by a spec, which they keep', async () => {
  await place()
  await choose('商品')
  await page.tap('玻尿酸补水精华')
  await page.tap('玫瑰')
  await page.tap('确定')
  expect(page.toast).toBe('请选择商品规则')
  await page.tap('30ml')
  expect(page.has('¥238.00')).toBe(true)
  await page.tap('增加')
  await page.tap('确定')
  expect(page.has('已选规格：容量 *30ml，香型 *玫瑰')).toBe(true)
  await page.tap('玻尿酸补水精华')
  expect(page.has('未选')).toBe(true)
  await page.tap('玻尿酸补水精华')
  await page.tap('确认')
  expect(lines).toMatchObject([{ goodsId: 702, buyNum: 2, spec: { name: ['30ml', '玫瑰'], data: { id: 70203 } } }])
  expect(total('商品')).toBe('476.00')
})

test('a changed price stays with its spec', async () => {
  await place()
  await choose('商品', true)
  await page.tap('植萃氨基酸洁面乳')
  await page.tap('50ml')
  await page.tap('确定')
  await page.tap('改价')
  await page.type('请输入价格', '25')
  await page.tap('确定')
  await page.wait(500)
  await page.tap('确认')
  await choose('商品', true)
  expect(page.has('¥25.00原价￥30.00')).toBe(true)
  await page.tap('已选规格：容量 *50ml')
  expect(page.has('¥25.00')).toBe(true)
  await page.tap('增加')
  await page.tap('确定')
  await page.tap('确认')
  expect(total('商品')).toBe('50.00')

  await choose('商品', true)
  await page.tap('已选规格：容量 *50ml')
  await page.tap('100ml')
  await page.tap('确定')
  expect(page.has('¥45.00') && !page.has('原价')).toBe(true)
  await page.tap('确认')
  expect(total('商品')).toBe('90.00')
})

test('an order may hold goods in several specs', async () => {
  await place()
  const inSpec = (id: number, name: string, goodsPrice: number): BillingLineItem => ({
    goodsId: 701,
    buyNum: 1,
    spec: { name: [name], data: { id, goodsSpec: JSON.stringify({ 容量: name }), goodsPrice } },
  })
  lines = [inSpec(70100, '50ml', 30), inSpec(70101, '100ml', 45)]
  await choose('商品')
  await page.tap('确认')
  expect(total('商品')).toBe('75.00')
})

test.each([
  [{ msg: '商品已下架' }, '商品已下架'],
  ['empty', '网络开小差啦，请稍后再试'],
] as const)('specs that do not come are told, and nothing opens: %j', async (how, reason) => {
  fail(getGoodsSpecList, how)
  await place()
  await choose('商品')
  await page.tap('玻尿酸补水精华')
  expect(page.toast).toBe(reason)
  expect(page.loading).toBe('')
  expect(page.has('选择商品') && page.has('未选')).toBe(true)
})

test('specs that come after the picker was closed open nothing', async () => {
  fail(getGoodsSpecList, { delay: 3000 })
  await place()
  await choose('商品')
  await page.tap('玻尿酸补水精华')
  await page.tap('关闭')
  await page.wait(3000)
  expect([page.has('选择规格'), page.loading]).toEqual([false, ''])
})

test('a suit is chosen through its rules alone', async () => {
  await place()
  await choose('套装')
  await page.tap('焕新双选套装')
  await page.tap('深层补水护理*1')
  await page.tap('眼周护理*1')
  await page.tap('舒敏修护*2')
  await page.tap('确定')
  expect(page.toast).toBe('请选择套装规则')
  await page.tap('肩颈舒缓 60分钟*1')
  await page.tap('确定')
  const chosen = '已选规格：面部-深层补水护理*1 眼周护理*1 身体-肩颈舒缓 60分钟*1'
  expect(page.has(chosen)).toBe(true)

  await page.tap('焕新双选套装')
  await page.tap('眼周护理*1')
  await page.tap('取消')
  expect(page.has(chosen)).toBe(true)
  await page.tap('确认')
  const services = lines[0]!.suitRuleList!.map(rule => rule.suitRuleItemList.filter(({ checked }) => checked).length)
  expect(services).toEqual([2, 1])
  expect(total('套装')).toBe('888.00')
})

test('a course card needs one of its services and costs what that costs', async () => {
  await place()
  await choose('项目卡', true)
  const card = '肌底焕活疗程卡（含精华导入与舒敏修护，二选一）'
  await page.tap(card)
  await page.tap('确认')
  expect(page.toast).toBe('疗程卡规格请选择完整')
  await page.tap('舒敏修护 - 10次 - ￥268')
  await page.tap('改价', 3)
  await page.type('请输入百分比', '50')
  await page.tap('确定')
  await page.wait(500)
  await page.tap('确认')
  expect([total('项目卡'), lines[0]!.salePrice]).toEqual(['134.00', 134])

  await choose('项目卡', true)
  expect(page.has('¥134.00原价￥268.00')).toBe(true)
  await page.tap('肌底焕活精华导入护理（加强） - 12次 - ￥199')
  await page.tap('确认')
  expect([total('项目卡'), lines[0]!.salePrice, lines[0]!.commissionMode]).toEqual(['199.00', 199, '1'])
})

test('a price can go down as far as the company lets it, counted from before its first change', async () => {
  switches.value = { customOrderMaxDiscounts: '8' }
  await place()
  await choose('服务项目', true)
  const change = async (field: string, to: string) => {
    await page.type(field, to)
    await page.tap('确定')
    await page.wait(500)
  }
  // the platform sells it for less than its price, from which the limit is counted
  expect(page.has('¥138.00')).toBe(true)
  await page.tap('改价', 2)
  expect(page.has('最低改价金额为¥134.4（8折）')).toBe(true)
  await change('请输入百分比', '79')
  expect(page.toast).toBe('调整的价格不可以低于134.4')
  await change('请输入百分比', '90')
  await page.tap('改价', 2)
  await change('请输入价格', '134.39')
  expect(page.toast).toBe('调整的价格不可以低于134.4')
  await change('请输入价格', '134.4')
  expect(page.has('¥134.40原价￥168.00')).toBe(true)
  expect(page.has('未选')).toBe(true)
  await page.tap('眼周护理')
  await page.tap('确认')
  expect([total('服务项目'), lines[0]!.price, lines[0]!.oldPrice]).toEqual(['134.40', 134.4, 168])
  // also where the company has stopped changing prices since
  await choose('服务项目')
  await page.tap('确认')
  expect(total('服务项目')).toBe('134.40')
})

test('a late list of another opening changes nothing that is chosen now', async () => {
  await place()
  fail(getSuitPage, { delay: 3000 })
  await choose('套装')
  await page.tap('关闭')
  lines = [{ id: 601, name: '同号的卡', buyNum: 1 }]
  await choose('项目卡')
  await page.wait(3000)
  await page.tap('确认')
  expect(lines).toMatchObject([{ name: '同号的卡' }])
})

test.each<[Role, boolean]>([
  ['storeAdmin', true],
  ['technician', false],
])('what is missing can be added by a %s: %s', async (role, isOffered) => {
  await place({}, role)
  await choose('服务项目')
  expect(page.has('添加服务项目')).toBe(isOffered)
  await choose('套装')
  expect(page.has('添加')).toBe(false)
})
