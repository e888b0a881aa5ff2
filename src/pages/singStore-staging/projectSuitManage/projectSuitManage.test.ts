import { beforeEach, expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { switches } from '#demo/store/settings'
import {
  delSuit,
  getAppQrCode,
  getServiceSuitDetail,
  suitExamineApproved,
  suitExamineRefuse,
  suitLower,
  suitStatistics,
  suitUpper,
} from '@/common/net/generalApi'
import { getSuitPage } from '@/common/net/orderApi'
import { goBack, read, remove, write } from '@/shell'

const folder = 'pages/singStore-staging/projectSuitManage'
const route = `${folder}/projectSuitManage`
const detail = `${folder}/projectSuitDetails/projectSuitDetails`
const tabs = (page: Screen) => [...page.find('全部').parentElement!.children].map(tab => tab.textContent)
const tabOf = (page: Screen) => page.find('全部').parentElement!.querySelector('.on')!.textContent

beforeEach(() => write('suitFirst', 1))

test('rows and counts are asked for alike; a search alone leaves the counts', async () => {
  const page = await open(route)
  expect(page.has('共5个套装，已上架2｜未上架3')).toBe(true)
  expect(page.has('已上架规格1: 面部( 4选2 ) ，规格2: 身体( 2选1 ) 售卖价：¥888｜已售：42')).toBe(true)
  expect([page.has('双人同行套装上架待审核'), page.has('周末舒压套装调价待审核')]).toEqual([true, true])
  const about = { size: '30', keyWord: '', status: '', storeId: '34' }
  expect(bodiesOf(getSuitPage)).toEqual([{ ...about, current: '1' }])
  expect(bodiesOf(suitStatistics)).toEqual([about])

  await page.type('搜索套装名称', '套装')
  await page.tap('搜索')
  expect([sent(getSuitPage).length, sent(suitStatistics).length]).toEqual([2, 1])
  await page.tap('焕新双选套装')
  goBack()
  await page.settle()
  expect(bodiesOf(suitStatistics).at(-1)).toEqual({ ...about, keyWord: '套装' })
  await page.tap('已上架')
  expect([page.has('焕新双选套装'), page.has('冬日暖养套装')]).toEqual([true, false])
  expect(bodiesOf(suitStatistics).at(-1)).toEqual({ ...about, keyWord: '套装', status: '4' })
})

test("the filter's state is the tab, and 取消 changes nothing", async () => {
  const page = await open(route)
  await page.tapAll(['未上架', 0], '筛选')
  expect(page.ticked).toEqual(['未上架'])
  await page.tapAll('未上架', '小程序可见', '取消')
  expect([tabOf(page), sent(getSuitPage).length]).toEqual(['未上架', 2])

  await page.tapAll('筛选', '未上架', '非新客专享', '确认')
  expect(tabOf(page)).toBe('全部')
  const [first, last] = [bodiesOf(getSuitPage).at(-1), bodiesOf(suitStatistics).at(-1)]
  for (const query of [first, last]) {
    expect(query).toMatchObject({ status: '', isNewCustomer: '0' })
    expect(query).not.toHaveProperty('isMiniAppShow')
  }
})

test.each([
  ['storeAdmin', '调价待审核', '周末舒压套装'],
  ['companyAdmin', '上架待审核', '双人同行套装'],
] as const)('for a %s %s is what waits', async (as, waits, suit) => {
  const page = await open(route, {}, { as })
  expect(tabs(page)).toEqual(['全部', waits, '已上架', '未上架'])
  await page.tap(waits)
  expect([page.has(suit), document.querySelectorAll('article').length]).toEqual([true, 1])
})

test('nothing found shows nothing', async () => {
  const page = await open(route)
  await page.type('搜索套装名称', '没有')
  await page.tap('搜索')
  expect([document.querySelectorAll('article').length, page.has('暂无')]).toEqual([0, false])
})

const offered = ['更多操作', '上架', '下架', '同意上架', '同意下架', '分享']
test.each([
  ['on sale', 601, [], 0, ['更多操作', '下架', '分享'], ['删除']],
  ['off sale', 603, [], 0, ['更多操作', '上架', '分享'], ['编辑', '删除']],
  ['the shelf waits', 604, [], 0, ['更多操作', '同意上架', '同意下架', '分享'], ['编辑', '删除']],
  ["a new price waits, the company's", 605, [], 0, ['更多操作', '分享'], ['删除']],
  ['nor may it be deleted', 605, ['singStoreSuitDelete'], 0, ['分享'], []],
  ['for operators', 603, ['singStoreSuitRacking'], 1, ['更多操作'], ['编辑', '删除']],
])('a suit offers what the user may do with it: %s', async (_, id, missing, storeOperatorFlag, buttons, more) => {
  const account = accounts.find(3001)!
  const permissions = account.permissions!.filter(code => !missing.includes(code))
  Object.assign(account, { storeOperatorFlag, permissions })
  const page = await open(detail, { id: `${id}` })
  const foot = [...document.querySelectorAll('.foot button')].map(button => button.textContent!.trim())
  expect(offered.filter(name => foot.includes(name))).toEqual(buttons)
  if (more.length) await page.tap('更多操作')
  expect(['编辑', '删除'].filter(name => page.has(name))).toEqual(more)
})

test.each([
  ['焕新双选套装', '下架', '是否确定下架', suitLower, 601, '未上架'],
  ['冬日暖养套装', '上架', '是否确定上架', suitUpper, 603, '已上架'],
  ['双人同行套装', '同意上架', '是否同意上架', suitExamineApproved, 604, '已上架'],
  ['双人同行套装', '同意下架', '是否同意下架', suitExamineRefuse, 604, '未上架'],
] as const)('%s: %s', async (name, button, question, endpoint, id, state) => {
  const page = await open(route)
  await page.tap(name)
  fail(endpoint, { msg: '系统繁忙' })
  await page.tap(button)
  expect(page.has(`温馨提示${question}`)).toBe(true)
  await page.tap('确定')
  expect([page.toast, page.has(button)]).toEqual(['系统繁忙', true])
  fail(endpoint, null)
  await page.tapAll(button, '确定')
  expect([page.toast, page.has(`${name}创建时间`), page.has(state)]).toEqual(['操作成功！', true, true])
  expect(bodiesOf(endpoint)).toEqual([`${id}`, `${id}`])
  goBack()
  await page.settle()
  expect(page.has(`${name}${state}`)).toBe(true)
})

test('deleted, its page closes before that is said, and the list is without it', async () => {
  const page = await open(route)
  await page.tap('焕新双选套装')
  await page.tapAll('更多操作', '删除')
  expect(page.has('温馨提示是否确认删除此数据?')).toBe(true)
  await page.tap('确定')
  expect([page.route, page.toast, page.has('共4个套装')]).toEqual([route, '', true])
  await page.wait(1000)
  expect(page.toast).toBe('删除成功！')
  await page.tapAll('更多操作', '删除', '确定')
  expect([page.toast, page.has('共3个套装'), bodiesOf(delSuit)]).toEqual(['删除成功！', true, ['601', '602']])
})

test.each([
  [601, ['¥888售卖价', '原价1288元', '提成方式固定提成', '销售固定提成40元', '小程序可见否', '规格1: 面部( 4选2)，']],
  [601, ['深层补水护理-¥398面部护理', '规格2: 身体( 2选1)']],
  [602, ['原价-', '新客专享价59元(1次)', '提成方式百分比', '销售提成比例8%', '新客专享是']],
  [605, ['调价待审核', '原价428元（¥328 -> ¥298)']],
])('the page of suit %i tells %j', async (id, texts) => {
  const page = await open(detail, { id })
  expect(texts.filter(text => !page.has(text))).toEqual([])
})

test('its pictures and text, as far as the company has them', async () => {
  const page = await open(detail, { id: 603 })
  await page.tap('详情信息')
  expect([page.has('适合久坐怕冷'), document.querySelectorAll('.marks > i').length]).toEqual([true, 2])
  await open(detail, { id: 601 })
  await page.tap('详情信息')
  expect(page.has('套装详情图-详情描述-')).toBe(true)

  Object.assign(switches.value, { suitShowDetail: '0', suitshowMiNi: '0', suitShowNewPeople: '0' })
  await open(detail, { id: 603 })
  await page.tap('详情信息')
  const texts = ['套装详情图', '小程序可见', '新客专享', '详情描述']
  expect(texts.filter(page.has)).toEqual(['详情描述'])
})

test('an answer without the suit leaves what stands there', async () => {
  const page = await open(detail, { id: 603 })
  answer(getServiceSuitDetail, () => null as never)
  await page.tapAll('上架', '确定')
  expect([page.toast, page.has('冬日暖养套装')]).toEqual(['操作成功！', true])
})

test('it is shared by its picture, name and price', async () => {
  const page = await open(route)
  await page.tap('分享')
  expect(bodiesOf(getAppQrCode)).toEqual([{ shareType: '0', shareId: '601', shareStoreId: '34', techId: '' }])
  expect(page.has('焕新双选套装')).toBe(true)
})

test('newcomers are shown the way to a new suit', async () => {
  remove('suitFirst')
  const page = await open(route, {}, { as: 'technician' })
  await page.tap('去新增')
  expect([page.route, page.query, read('suitFirst')]).toEqual([`${folder}/createProjectSuit/createProjectSuit`, {}, 1])
})
