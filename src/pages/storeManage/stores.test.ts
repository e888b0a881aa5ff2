import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, picture, sent } from '#demo/kit/testing'
import {
  getGoodsStoreDetail,
  getGoodsStorePage,
  getStoreBaseData,
  getStoreStatistics,
  goodsStoreDelete,
  goodsStoreSave,
} from '@/common/net/generalApi'
import type { GoodsStore } from '@/common/net/records/store'
import { phone } from '@/shell/phone/doubles'

const at = (name: string, query = {}) => open(`pages/storeManage/${name}`, query, { as: 'companyAdmin' })

test('stores by state, name and type; a type that is taken back filters no later list', async () => {
  const page = await at('storeManage')
  expect(page.text).toContain('共10个门店，已营业7｜试营业1｜待营业1｜已停业1')
  await page.tapAll('试营业', '待营业', '筛选', '美容院', '养生会所', '确认')
  await page.type('输入门店名称', '云水谣')
  await page.tapAll('搜索', '筛选', '清除')
  expect(sent(getGoodsStorePage)).toHaveLength(5)
  await page.tapAll('关闭', '全部')
  const first = { pageNo: 1, name: '' }
  expect(bodiesOf(getGoodsStorePage)).toEqual([
    first,
    { ...first, status: '3' },
    { ...first, status: '2' },
    { ...first, status: '2', shopType: 82 },
    { ...first, status: '2', shopType: 82, name: '云水谣' },
    { ...first, name: '云水谣' },
  ])
})

test('a row tells what is missing, and its actions never open the store', async () => {
  const page = await at('storeManage')
  expect(page.has('花间美肤西湖店已营业营业时间 09:30-21:30杭州市-西湖区-浙江省')).toBe(true)
  expect(page.has('云水谣钱江店待营业营业时间 --')).toBe(true)
  await page.tapAll('花间美肤滨江店的更多操作', '花间美肤城西店的更多操作')
  await page.tapAll(['删除', 1], '取消')
  expect(sent(goodsStoreDelete)).toEqual([])
  await page.tapAll(['删除', 1], '确定')
  expect([page.toast, page.has('花间美肤城西店'), page.route]).toEqual([
    '删除成功！',
    false,
    'pages/storeManage/storeManage',
  ])
  await page.tapAll('花间美肤滨江店的更多操作', '编辑')
  expect([page.route, page.query]).toEqual(['pages/storeManage/create', { storeId: '35' }])
})

test('a new store: what is missing is said in order, then all of it goes out once', async () => {
  const page = await at('create')
  const said = []
  for (const fill of [
    () => page.type('输入门店名称', '花间美肤城北店'),
    () => page.tapAll('选择公司角色', '前台'),
    () => page.type('输入联系方式', '0571-87950000'),
  ]) {
    await page.tap('确认')
    said.push(page.toast)
    await fill()
  }
  expect([said, sent(goodsStoreSave)]).toEqual([['请输入门店名称', '请选择公司角色', '请输入联系方式'], []])

  phone.choosePictures.mockResolvedValue([picture('a.png')])
  await page.tapAll(['上传图片', 0], '加盟', '试营业', '皮肤管理中心', '选择归属用户', '周敏', '选择地址', '确定')
  await page.type('输入房间数', '6')
  await page.tap('确认')
  expect([page.toast, page.route]).toEqual(['添加成功', 'pages/opener'])
  const [body] = bodiesOf(goodsStoreSave)
  expect(body!.baseData).toEqual({ roomNum: '6', bedNum: '' })
  expect(body!.baseInformation).toMatchObject({
    name: '花间美肤城北店',
    roleId: 303,
    roleName: '前台',
    mobilephone: '0571-87950000',
    storeClassify: 2,
    status: 3,
    shopType: 83,
    belongUserId: 3002,
    belongUserName: '周敏',
    storeLogo: expect.stringContaining('a.png'),
    detailUrl: [],
    province: '广东省',
    district: '番禺区',
    region: ['440000', '440100', '440113'],
    openingTime: '',
  })
  expect(body!.baseInformation).not.toHaveProperty('id')
})

test('an edited store goes back whole, its counts from the base data; cleared it keeps its ids alone', async () => {
  const page = await at('create', { storeId: 34 })
  expect([page.has('公司角色'), page.field('房间数').value]).toEqual([false, '6'])
  await page.type('输入床位数', '12')
  await page.tap('确认')
  expect(page.toast).toBe('编辑成功')
  const again = await at('create', { storeId: 34 })
  await again.tap('清除')
  await again.type('输入门店名称', ' ')
  await again.type('输入联系方式', '1')
  await again.tap('确认')
  const [edited, cleared] = bodiesOf(goodsStoreSave)
  expect(edited).toMatchObject({
    baseData: { id: 8200, roomNum: '6', bedNum: '12' },
    baseInformation: {
      id: '34',
      storeCode: 'MD20210034',
      roleId: 301,
      region: ['330000', '330100', '330106'],
      detailUrl: [{ mediaType: 'image' }, { mediaType: 'image' }, { mediaType: 'image' }],
    },
  })
  expect(cleared).toMatchObject({
    baseData: { id: 8200, roomNum: '', bedNum: '' },
    baseInformation: { id: '34', name: ' ', storeClassify: 1, status: 1, roleId: '', storeLogo: '', detailUrl: [] },
  })
  for (const key of ['storeCode', 'province', 'region']) expect(cleared!.baseInformation).not.toHaveProperty(key)
})

test.each([
  ['the store', getGoodsStoreDetail, { msg: '系统繁忙' }],
  ['the store, without data', getGoodsStoreDetail, 'empty'],
  ['its base data', getStoreBaseData, { msg: '系统繁忙' }],
  ['its base data, without a word', getStoreBaseData, 'empty'],
] as const)('nothing is saved before it has come: %s', async (_, endpoint, how) => {
  fail(endpoint, how)
  const page = await at('create', { storeId: 34 })
  expect([page.has('确认'), page.has('重新加载')]).toEqual([false, true])
  fail(endpoint, null)
  await page.tap('重新加载')
  expect(page.field('门店名称').value).toBe('花间美肤西湖店')
})

test('the details show figures as they come, and lead on with the store’s id', async () => {
  fail(getStoreStatistics, { msg: '系统繁忙' })
  const page = await at('details', { id: 34 })
  for (const text of ['自营美容院', '房间数6', '折旧年限-', '年房租金360000']) expect(page.text).toContain(text)
  await page.tap('营收统计')
  expect(page.has('营收总金额0')).toBe(true)
  fail(getStoreStatistics, null)
  await page.tap('重新加载')
  expect(page.has('营收总金额3861903.07')).toBe(true)
  await page.tap('收起')
  expect([page.has('店铺编号'), page.has('花间美肤西湖店'), page.has('浙江省-杭州市-西湖区 文三路')]).toEqual([
    false,
    true,
    true,
  ])
  await page.tap('年卡订单')
  expect([page.route, page.query]).toEqual(['pages/storeManage/orderList', { storeId: '34', type: 'year' }])
})

test('a store without base data or region is saved without inventing them', async () => {
  const store: GoodsStore = { id: 38, name: '云水谣钱江店', mobilephone: '1', status: 4, city: '杭州市', roomNum: 99 }
  answer(getGoodsStoreDetail, () => store)
  answer(getStoreBaseData, () => null)
  const page = await at('create', { storeId: 38 })
  expect([page.has('选择地址'), page.field('房间数').value]).toEqual([true, ''])
  await page.tap('确认')
  const [body] = bodiesOf(goodsStoreSave)
  expect(body).toMatchObject({
    baseData: { id: '', roomNum: '', bedNum: '' },
    baseInformation: { id: '38', status: 4, city: '杭州市' },
  })
  expect(body!.baseInformation).not.toHaveProperty('region')
  expect((await at('details', { id: 38 })).has('云水谣钱江店--')).toBe(true)
})
