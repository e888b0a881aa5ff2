import { expect, test } from 'vitest'
import { serviceTypes as typeTable } from '#demo/catalogue/catalogueServices'
import { categories } from '#demo/catalogue/goods'
import { bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import {
  addServiceItemType,
  delServiceItemType,
  getServiceItemTypeTreeList,
  goodsCategoryDelete,
  goodsCategoryFindList,
  goodsCategorySave,
  updateServiceItemType,
} from '@/common/net/generalApi'

const folder = 'pages/singStore-staging'
const types = {
  route: `${folder}/serviceProjectManage/typeManage/typeManage`,
  form: `${folder}/serviceProjectManage/typeManage/addType`,
  top: '一级分类',
  add: addServiceItemType,
  remove: delServiceItemType,
}
const goods = {
  route: `${folder}/projectGoodsManage/typeManage/manageType`,
  form: `${folder}/projectGoodsManage/typeManage/addType`,
  top: '一级分类名称',
  add: goodsCategorySave,
  remove: goodsCategoryDelete,
}
const both = [types, goods]

const path = () => document.querySelector('.frame:not(.covered) .path')!.textContent
const names = () => [...document.querySelectorAll('.frame:not(.covered) .name')].map(name => name.textContent)

async function save(page: Screen, name: string) {
  await page.type('输入类型名称', name)
  await page.tapAll('保存', '保存')
  await page.wait(1000)
}

test.each(both)('$route files three levels deep', async ({ route, form, top, add }) => {
  const page = await open(route)
  await page.tap('新增')
  expect([page.route, page.has('选择类目归属')]).toEqual([form, true])
  await save(page, '秋季')
  await page.tapAll('新增', '类型归属', '秋季')
  await save(page, '十月')
  await page.tapAll('秋季', '新增')
  expect([page.has('秋季'), page.has('选择类目归属')]).toEqual([true, false])
  await page.tapAll('类型归属', '打开秋季', '十月')
  await save(page, '霜降')
  // after a save goods show their top again
  if (path() === top) await page.tap('秋季')
  await page.tap('十月')
  expect([path(), names()]).toEqual([`${top}秋季十月`, ['霜降']])
  await page.tap('秋季')
  expect([path(), names()]).toEqual([`${top}秋季`, ['十月']])
  expect(sent(add)).toHaveLength(3)
})

test.each(both)(
  '$route: several are added in a row, one at a time, and a refusal keeps what was typed',
  async ({ form, add }) => {
    const page = await open(form, { data: { id: 811, typeName: '面部护理' } })
    await page.tap('保存并继续')
    expect(page.toast).toBe('请输入类型名称')
    await page.type('输入类型名称', '秋季')
    fail(add, { msg: '名称重复' })
    await page.tap('保存并继续')
    expect([page.toast, page.field('类目名称').value, page.has('面部护理')]).toEqual(['名称重复', '秋季', true])
    fail(add, { delay: 500 })
    await page.tapAll('保存并继续', '保存')
    await page.wait(500)
    expect([page.toast, page.field('类目名称').value, page.has('选择类目归属')]).toEqual(['新增成功', '', true])
    expect(bodiesOf(add).map(({ parentId }) => parentId)).toEqual([811, 811])
    await page.wait(2000)
    expect(page.route).toBe(form)
    await page.tap('返回')
    expect(page.handedBack).toEqual([['renewed']])
  },
)

test.each(both)('$route: what is deleted goes once that was agreed to', async ({ route, remove, top }) => {
  const page = await open(route)
  const [, second] = names()
  await page.tapAll(second!, '设置')
  const [first] = names()
  await page.tapAll(`删除${first}`, '取消')
  expect(sent(remove)).toEqual([])
  fail(remove, { msg: '该类别已被使用' })
  await page.tapAll(`删除${first}`, '确定')
  expect([page.toast, path()]).toEqual(['该类别已被使用', `${top}${second}`])
  fail(remove, null)
  await page.tapAll(`删除${first}`, '确定')
  expect(page.toast).toBe('删除成功')
  await page.wait(1200)
  expect(path()).toBe(top)
  await page.tap(second!)
  expect(names()).not.toContain(first)
})

test('a type moves within the tree, but never below itself', async () => {
  const page = await open(types.route)
  await page.tapAll('面部护理', '设置', '编辑保湿')
  expect([page.has('编辑类型'), page.has('保存并继续'), page.field('类目名称').value]).toEqual([true, false, '保湿'])
  for (const way of [['保湿'], ['打开保湿', '敏感肌专用']]) {
    await page.tapAll('类型归属', '打开面部护理', ...way, '保存')
    expect(page.toast).toBe('不能选择自身作为类型归属')
  }
  await page.tapAll('类型归属', '打开身体护理', '肩背')
  await save(page, '深层保湿')
  expect(bodiesOf(updateServiceItemType)).toEqual([{ id: 8111, typeName: '深层保湿', parentId: 8121 }])
  expect([path(), names()]).toEqual(['一级分类面部护理', ['焕亮']])
  // without a parent it stands at the top
  await page.tapAll('编辑焕亮', '删除', '保存')
  await page.wait(1000)
  expect(typeTable.find(8112)!.parentId).toBeUndefined()
})

test('a category that is edited keeps its place and all that the server knows of it', async () => {
  Object.assign(categories.find(721)!, { sort: 3 })
  const page = await open(goods.route)
  await page.tapAll('设置', '护肤', '编辑精华', '类型归属', '打开护肤', '打开精华', '冻干粉', '保存')
  expect(page.toast).toBe('不能选择自身作为类型归属')
  await page.tapAll('类型归属', '身体护理')
  await save(page, '精华液')
  await page.tap('编辑洁面')
  await save(page, '洗面')
  expect(bodiesOf(goodsCategorySave)).toEqual([
    { id: 721, name: '精华液', parentId: 72, sort: 3 },
    { id: 71, name: '洗面', parentId: 0 },
  ])
})

test('the server searches all types, and the level stays', async () => {
  const page = await open(types.route)
  const find = async (text: string) => {
    await page.type('搜索服务类型', text)
    await page.tap('搜索')
  }
  await page.tap('面部护理')
  await find('敏感')
  expect([path(), names()]).toEqual(['一级分类面部护理', ['保湿']])
  await page.tapAll('保湿', '敏感肌专用')
  expect([path(), names()]).toEqual(['一级分类面部护理保湿', ['敏感肌专用']])
  await find('手足')
  expect(names()).toEqual([])
  await page.tapAll('一级分类', '清除')
  expect(names()).toEqual(['面部护理', '身体护理', '手足护理'])
  expect(bodiesOf(getServiceItemTypeTreeList).map(({ keyword }) => keyword)).toEqual(['', '敏感', '手足', ''])
})

test('a search for categories narrows the level on the screen, and goes on from there', async () => {
  const page = await open(goods.route)
  const find = async (text: string) => {
    await page.type('搜索商品类目', text)
    await page.tap('搜索')
  }
  // one whose parent is gone is nowhere
  expect(names()).toEqual(['洁面', '护肤', '身体护理'])
  await find('护')
  expect(names()).toEqual(['护肤', '身体护理'])
  await find('身体')
  await find('护')
  expect(names()).toEqual(['身体护理'])
  await page.tap('身体护理')
  expect([names(), page.field('搜索商品类目').value]).toEqual([['身体乳'], ''])
  await find(' ')
  expect([path(), names()]).toEqual(['一级分类名称', ['洁面', '护肤', '身体护理']])
  expect(sent(goodsCategoryFindList)).toHaveLength(2)
})

test('a category without a name hides none of the others from a search', async () => {
  Object.assign(categories.find(71)!, { name: null })
  const page = await open(goods.route)
  await page.type('搜索商品类目', '护')
  await page.tap('搜索')
  expect(names()).toEqual(['护肤', '身体护理'])
})
