import { beforeEach, expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import {
  delServiceGoods,
  getAppQrCode,
  getServiceGoodsList,
  getServiceItemType,
  getServiceStatistics,
  updateServiceGoodsSale,
} from '@/common/net/generalApi'
import { read, remove, write } from '@/shell'

const folder = 'pages/singStore-staging/serviceProjectManage'
const route = `${folder}/serviceProjectManage`
const lastOf = <Body>(bodies: Body[]) => bodies.at(-1)
const tabOf = (page: Screen) => page.find('全部').parentElement!.querySelector('.on')!.textContent

beforeEach(() => write('serviceFirst', 1))

test("what is on sale comes first, 30 at a time, and the store's counts stand above", async () => {
  const page = await open(route)
  expect(page.text).toContain('共65个服务项目，在售中53｜未售卖12')
  expect(page.text).toContain('深层补水护理售卖中面部护理售卖价：¥398｜已售：320')
  const query = { sortColumn: 'is_sale', sortType: 'desc', goodsName: '', isSale: '' }
  expect(bodiesOf(getServiceGoodsList)).toEqual([{ ...query, pageNum: '1', pageSize: '30', storeId: '34' }])
  await page.scrollDown()
  expect(lastOf(bodiesOf(getServiceGoodsList))).toMatchObject({ pageNum: '2' })
})

test('a search narrows the list, never the counts; the page may be opened with one', async () => {
  const page = await open(route, { keyword: '肌底' })
  expect([page.field('搜索服务项目名称').value, page.has('深层补水护理')]).toEqual(['肌底', false])
  await page.type('搜索服务项目名称', '眼周')
  await page.tap('搜索')
  expect([page.has('肌底焕活'), page.has('眼周护理'), page.has('共65个')]).toEqual([false, true, true])
  expect(sent(getServiceStatistics)).toHaveLength(1)
})

test("the filter's state is the tab; its type narrows the list alone", async () => {
  const page = await open(route)
  await page.tapAll('筛选', ['未售卖', 0], '保湿')
  expect(sent(getServiceGoodsList)).toHaveLength(1)
  await page.tap('确认')
  expect(tabOf(page)).toBe('未售卖')
  expect(lastOf(bodiesOf(getServiceGoodsList))).toMatchObject({ isSale: '0', goodsType: '8111' })
  expect(lastOf(bodiesOf(getServiceStatistics))).toMatchObject({ isSale: '0', goodsType: '' })
  await page.tapAll('筛选', '重置', '确认')
  expect(tabOf(page)).toBe('全部')
  expect(lastOf(bodiesOf(getServiceGoodsList))).not.toHaveProperty('goodsType')
})

test('put off the shelf and deleted, an item is so in the list and its counts', async () => {
  const page = await open(route)
  await page.tap('下架')
  expect(page.text).toContain('温馨提示确定下架')
  await page.tap('确定')
  expect([page.toast, page.has('在售中52｜未售卖13')]).toEqual(['操作成功！', true])
  expect(bodiesOf(updateServiceGoodsSale)).toEqual([{ id: 7001, isSale: '0' }])
  await page.tapAll('更多操作', '删除', '确定')
  expect([page.toast, page.has('共64个'), sent(delServiceGoods).length]).toEqual(['删除成功！', true, 1])
})

test('refusals are told', async () => {
  fail(getServiceItemType, { msg: '类型加载失败' })
  const page = await open(route)
  expect(page.toast).toBe('类型加载失败')
  fail(updateServiceGoodsSale, { msg: '有未完成的预约' })
  await page.tapAll('下架', '确定')
  expect([page.toast, page.has('在售中53')]).toEqual(['有未完成的预约', true])
  fail(getAppQrCode, { msg: '生成失败' })
  await page.tap('分享')
  expect(page.toast).toBe('生成失败')
})

test('a technician may only share, and is given no hint', async () => {
  remove('serviceFirst')
  const page = await open(route, {}, { as: 'technician' })
  const [first] = document.querySelectorAll('article')
  expect([...first!.querySelectorAll('.acts button')].map(button => button.textContent)).toEqual(['分享'])
  expect([page.has('去新增'), document.querySelector('[aria-label=新增]')]).toEqual([false, null])
})

test('newcomers are shown the way to a new item until their first tap', async () => {
  remove('serviceFirst')
  const page = await open(route)
  expect(document.body.textContent).toContain('点击去新增服务项目')
  await page.tap('去新增')
  expect([page.route, read('serviceFirst')]).toEqual([`${folder}/serviceProjectCreate/serviceProjectCreate`, 1])
})
