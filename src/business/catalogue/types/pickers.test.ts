import { expect, test } from 'vitest'
import { serviceTypes as typeTable } from '#demo/catalogue/catalogueServices'
import { categories } from '#demo/catalogue/goods'
import { openPopup } from '#demo/kit/holder'
import { fail } from '#demo/kit/testing'
import { changed } from '@/common/changes'
import { getServiceItemTypeTreeList, goodsCategoryFindList } from '@/common/net/generalApi'
import type { GoodsCategory, ServiceItemType } from '@/common/net/records/catalogue'
import { goBack } from '@/shell'
import goodsTypePopup from './goodsTypePopup.vue'
import selectServiceTypesPopup from './selectServiceTypesPopup.vue'

async function openTypes() {
  const handed: string[][] = []
  const { page, popup } = await openPopup(selectServiceTypesPopup, {
    onSelectBack: list => handed.push(list.map(({ typeName }) => typeName)),
  })
  const show = async (list: ServiceItemType[]) => {
    popup.show(list)
    await page.settle()
  }
  return { page, show, handed }
}

const typeNamed = (name: string) => typeTable.rows.find(({ typeName }) => typeName === name)!

test('types are chosen on any level and come in the order of the tree', async () => {
  const { page, show, handed } = await openTypes()
  await show([typeNamed('手足护理')])
  expect([page.ticked, page.has('已选：1个')]).toEqual([['手足护理'], true])
  await page.tapAll('面部护理', '打开面部护理', '打开保湿', '敏感肌专用', '确认')
  expect(handed).toEqual([['面部护理', '敏感肌专用', '手足护理']])
  // it opens where it was left, with what the form holds by then
  await show([typeNamed('敏感肌专用'), typeNamed('焕亮')])
  expect([page.ticked, page.has('已选：2个')]).toEqual([['敏感肌专用'], true])
  await page.tapAll('已选：2个', '焕亮', '敏感肌专用')
  expect(page.has('未选')).toBe(true)
  await page.tap('确认')
  expect(handed[1]).toEqual([])
})

test('a type that was missing is added on the way, and what was ticked before stays', async () => {
  const { page, show, handed } = await openTypes()
  await show([typeNamed('焕亮')])
  await page.tapAll('打开面部护理', '保湿', '添加类型')
  expect(page.query).toEqual({ data: expect.objectContaining({ id: 811, typeName: '面部护理' }) })
  typeTable.rows.push({ id: 8113, typeName: '舒缓', parentId: 811 })
  changed()
  goBack()
  await page.settle()
  await page.tapAll('舒缓', '确认')
  expect(handed).toEqual([['保湿', '焕亮', '舒缓']])
})

async function openCategories() {
  const handed: (GoodsCategory & { checked?: boolean })[][] = []
  const { page, popup } = await openPopup(goodsTypePopup, { onChange: list => handed.push(list) })
  const show = async (list: (typeof handed)[number]) => {
    popup.show(list)
    await page.settle()
  }
  const last = () => handed.at(-1)!.map(({ name, checked }) => `${name}${checked ? '*' : ''}`)
  return { page, show, handed, last }
}

test('a category is handed over with its whole level, which shows again at the next opening', async () => {
  const { page, show, handed, last } = await openCategories()
  await show([])
  await page.tapAll('打开护肤', '面膜')
  expect(last()).toEqual(['精华', '面膜*'])
  await show(handed[0]!)
  expect(page.ticked).toEqual(['面膜'])
  await page.tap('关闭')
  expect(last()).toEqual(['精华', '面膜*'])

  await show(handed[0]!)
  await page.tapAll('一级分类名称', '关闭')
  expect(last()).toEqual(['洁面', '护肤', '身体护理'])

  // one that was added on the way stands there, too
  await show(handed[0]!)
  await page.tap('添加类型')
  categories.rows.push({ id: 74, name: '头部护理', parentId: 0 })
  changed()
  goBack()
  await page.settle()
  expect(page.ticked).toEqual([])
  await page.tap('头部护理')
  expect(last()).toEqual(['洁面', '护肤', '身体护理', '头部护理*'])
  // an emptied form begins at the top
  await show([])
  expect(page.has('护肤')).toBe(true)
})

test('closed or confirmed before a list has come, a picker hands back what the form holds', async () => {
  const types = await openTypes()
  fail(getServiceItemTypeTreeList, { msg: '系统繁忙' })
  await types.show([typeNamed('焕亮')])
  await types.page.tap('确认')
  expect(types.handed).toEqual([['焕亮']])

  const goods = await openCategories()
  fail(goodsCategoryFindList, 'silent')
  await goods.show([{ id: 791, name: '停用类目', checked: true }])
  await goods.page.tap('关闭')
  expect(goods.last()).toEqual(['停用类目*'])
})
