import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  getGoodsStoreDetail,
  getGoodsStoreList,
  getOrderCount,
  getStoreGoodsCount,
  getStorePlayDeviceCount,
} from '@/common/net/generalApi'

const company = { as: 'companyAdmin' } as const

test('stores by ownership: a search finds in all lists, so that another one has it already', async () => {
  const page = await open('pages/store/store', {}, company)
  await page.tap('加盟')
  await page.type('请输入门店名称', '天河')
  await page.tap('搜索')
  expect(bodiesOf(getGoodsStoreList).slice(3)).toEqual(
    ['', '0', '1'].map(managementType => ({ managementType, pageNum: '1', keywords: '天河' })),
  )
  await page.tapAll('自营', '全部', '花间美肤天河店')
  expect([page.route, page.query]).toEqual([
    'pages/store/storeDetails/storeDetails',
    { storeId: '39', companyCode: '0,12,39' },
  ])
  expect(sent(getGoodsStoreList)).toHaveLength(6)
})

test('what is changed where stores are managed stands here on coming back', async () => {
  const page = await open('pages/store/store', {}, company)
  await page.tapAll('管理', '云水谣文三店的更多操作', '删除', '确定')
  expect(page.toast).toBe('删除成功！')
  await page.tap('返回')
  expect([page.route, page.has('云水谣文三店'), page.has('花间美肤滨江店')]).toEqual(['pages/store/store', false, true])
})

test('a store opened by its id alone is counted by the code that it brings', async () => {
  answer(getOrderCount, () => ({ todayTurnover: 1280.5, todayOrderNum: 3, orderNum: 96 }))
  answer(getStorePlayDeviceCount, () => ({ deviceTotalNum: 4, online: 2 }))
  const page = await open('pages/store/storeDetails/storeDetails', { storeId: 34 }, company)
  expect(sent(getOrderCount)).toEqual([['0,12,34', {}]])
  for (const text of ['今天营业额￥1280.5', '总营业额￥--', '停车费用：前两小时免费']) expect(page.text).toContain(text)
  await page.tap('门店管理')
  expect(page.text).toContain('今日订单 3总订单数 96')
  expect(page.text).toContain('播放设备总数 4在线 2')
  await page.tap('检查设备')
  expect([page.route, page.query]).toEqual(['pages/devices/devicesList/devicesList', { storeId: '34', index: '2' }])
})

test('nothing is counted for a store that doesn’t come', async () => {
  fail(getGoodsStoreDetail, { msg: '门店不存在' })
  const page = await open('pages/store/storeDetails/storeDetails', { storeId: 34, companyCode: '0,12,34' }, company)
  expect([sent(getStoreGoodsCount).length, sent(getOrderCount), page.has('重新加载')]).toEqual([1, [], true])
})
