import { expect, test } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import { bodiesOf, type Screen } from '#demo/kit/testing'
import { inWorkTech, storeGoodsPost } from '@/common/net/bookingBoardApi'
import type { DictItem } from '@/common/net/records/common'
import type { Chosen } from './chosen'
import newChooseMember from './newChooseMember.vue'

let told: { chosen: Chosen[]; source?: DictItem }[]
let page: Screen

async function choose(
  props: InstanceType<typeof newChooseMember>['$props'],
  held: Chosen[] = [],
  customers?: Chosen[],
) {
  told = []
  const opened = await openPopup(newChooseMember, {
    ...props,
    onClick: (chosen, source) => void told.push({ chosen, source }),
  })
  page = opened.page
  opened.popup.open(held, customers)
  await page.settle()
}

const search = async (placeholder: string, text: string) => {
  await page.type(placeholder, text)
  await page.tap('搜索')
}

test('who was chosen stays chosen, in that order, whatever is searched for', async () => {
  await choose({ typeName: '客户' }, [{ id: '503', nickname: '欧阳若曦' }])
  expect(page.ticked).toEqual(['欧阳若曦15268840193'])
  await search('搜索客户名称/手机号', '何丽华')
  await page.tap('何丽华')
  await page.tapAll('清除', '林晓燕')
  expect(page.ticked).toHaveLength(3)
  await page.tapAll('已选：3个', '何丽华', '关闭', '确认')
  expect(told).toMatchObject([{ chosen: [{ id: '503' }, { id: 501 }] }])
})

test('a customer’s own items have no price; the search goes on in those of the store', async () => {
  await choose({ typeName: '服务项目' }, [], [{ id: 501 }])
  expect(bodiesOf(storeGoodsPost)).toEqual([
    { pageNo: 1, pageSize: 10, storeId: 34, keyword: '', orderSource: '', customerIds: [501], mySelfService: true },
  ])
  expect(page.has('深层补水护理') && !page.has('¥')).toBe(true)
  await search('搜索服务项目', '护理')
  await page.tap('平台的所有服务项目')
  expect(bodiesOf(storeGoodsPost).at(-1)).toEqual({
    pageNo: 1,
    pageSize: 10,
    storeId: 34,
    keyword: '护理',
    orderSource: '',
  })
  expect(page.has('¥398')).toBe(true)
  await page.tap('美团')
  expect(bodiesOf(storeGoodsPost).at(-1)).toMatchObject({ keyword: '', orderSource: 'meituan' })
  await page.scrollDown()
  expect(bodiesOf(storeGoodsPost).at(-1)).toMatchObject({ pageNo: 2 })
  await page.tapAll('深层补水护理', '确认')
  expect(told).toMatchObject([{ chosen: [{ goodsId: 7001, isSelf: false }], source: { dictCode: 'meituan' } }])
})

test('items chosen from the store’s list are looked up there again; several customers have no own list', async () => {
  await choose({ typeName: '服务项目' }, [{ id: 1, goodsId: 7001, isSelf: false }], [{ id: 501 }])
  expect(bodiesOf(storeGoodsPost)[0]).not.toHaveProperty('mySelfService')
  expect(page.ticked).toHaveLength(1)
  await choose({ typeName: '服务项目' }, [], [{ id: 501 }, { id: 502 }])
  expect(bodiesOf(storeGoodsPost).at(-1)).not.toHaveProperty('mySelfService')
  expect(page.has('平台的所有服务项目')).toBe(false)
})

test('a tap books a technician who is free then; nobody else is offered', async () => {
  await choose({ typeName: '美容师', storeId: 34, memberTime: '2026-12-22 21:30' })
  expect(bodiesOf(inWorkTech)).toMatchObject([{ bookDate: '2026-12-22', bookTime: '21:30' }])
  expect(page.has('刘洋') && !page.has('王璐') && !page.has('周敏')).toBe(true)
  await page.tap('刘洋')
  expect(told).toMatchObject([{ chosen: [{ id: 3105, name: '刘洋' }] }])
  expect(page.has('可预约美容师')).toBe(false)
})
