import { expect, test } from 'vitest'
import { fail, open, sent } from '#demo/kit/testing'
import { getNearlyStoreList } from '@/common/net/generalApi'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/home/operatorAndStoreHomeStatistics/selectStore'
const openPicker = (companyId: number | '' = '') => open(route, { companyId }, { as: 'companyAdmin' })
const lastQuery = () => sent(getNearlyStoreList).at(-1)![0]

test('the store of the page below is ticked, and another one goes back', async () => {
  phone.locate.mockResolvedValue({ latitude: 30.28, longitude: 120.12 })
  const page = await openPicker(38)
  expect(lastQuery()).toEqual({ keyword: '', isAll: '1', latitude: '30.28', longitude: '120.12' })
  expect(page.ticked).toEqual(['云水谣钱江店'])
  await page.tap('花间美肤滨江店')
  await page.tap('确定选择')
  expect(page.handedBack).toEqual([['bindPickerChange', { companyId: 35, companyName: '花间美肤滨江店' }]])
  expect(page.route).toBe('pages/opener')
})

test('without a tick all stores are meant', async () => {
  const page = await openPicker(38)
  await page.tap('云水谣钱江店')
  await page.tap('确定选择')
  expect(page.handedBack).toEqual([['bindPickerChange', { companyId: '', companyName: '' }]])
})

test('a region takes the place of the coordinates, and is taken back level by level', async () => {
  const page = await openPicker()
  await page.tap('全部')
  expect(page.has('天河区')).toBe(true)
  // the wheels after it follow
  await page.tap('湖南省')
  await page.tap('确定')
  const place = { provinceId: '430000', cityId: '430100', districtId: '430102' }
  expect(lastQuery()).toEqual({ keyword: '', isAll: '1', ...place })
  await page.tap('清除长沙市')
  expect(lastQuery()).toEqual({ keyword: '', isAll: '1', provinceId: '430000' })
  await page.tap('清除湖南省')
  expect(lastQuery()).toEqual({ keyword: '', isAll: '1', latitude: '', longitude: '' })
})

test('what is typed asks for nothing by itself, and goes along with whatever does', async () => {
  const page = await openPicker()
  await page.type('请输入门店名称', '滨江')
  expect(sent(getNearlyStoreList)).toHaveLength(1)
  await page.tap('全部')
  await page.tap('确定')
  expect(lastQuery()).toMatchObject({ keyword: '滨江', districtId: '440106' })
  await page.type('请输入门店名称', '钱江')
  page.field('请输入门店名称').form!.requestSubmit()
  await page.settle()
  expect(lastQuery()).toMatchObject({ keyword: '钱江', districtId: '440106' })
})

test.each([
  ['refused', { msg: '' }, '查询门店失败'],
  ['empty', 'empty', '查询门店失败'],
] as const)('a list that is %s offers another try', async (_, how, toast) => {
  fail(getNearlyStoreList, how)
  const page = await openPicker()
  expect([page.toast, page.loading, page.has('确定选择')]).toEqual([toast, '', false])
  fail(getNearlyStoreList, null)
  await page.tap('重新加载')
  expect(page.has('确定选择')).toBe(true)
})

test('whoever leaves while the phone still looks for its place leaves no indicator', async () => {
  let found = () => {}
  phone.locate.mockReturnValue(
    new Promise(resolve => {
      found = () => resolve(undefined)
    }),
  )
  const page = await openPicker()
  expect(page.has('加载中')).toBe(true)
  await page.tap('返回')
  found()
  await page.settle()
  expect([page.loading, sent(getNearlyStoreList)]).toEqual(['', []])
})

test('a place that is found late takes no tick away', async () => {
  let found = () => {}
  phone.locate.mockReturnValue(
    new Promise(resolve => {
      found = () => resolve(undefined)
    }),
  )
  const page = await openPicker(38)
  page.field('请输入门店名称').form!.requestSubmit()
  await page.settle()
  await page.tap('花间美肤滨江店')
  found()
  await page.settle()
  expect([sent(getNearlyStoreList).length, page.ticked[0]]).toEqual([2, expect.stringContaining('花间美肤滨江店')])
  for (const [word, ticked] of [
    ['滨江', '花间美肤滨江店'],
    ['钱江', '云水谣钱江店'],
  ] as const) {
    await page.type('请输入门店名称', word)
    page.field('请输入门店名称').form!.requestSubmit()
    await page.settle()
    expect(page.ticked).toEqual([expect.stringContaining(ticked)])
  }
})
