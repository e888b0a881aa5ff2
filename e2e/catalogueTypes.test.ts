/*
 * Saves three nested types through the forms of two pages, each new one placed under the entry
 * saved just before it, and then walks down from the page's top label to find the deepest.
 */
import { expect, test } from 'vitest'
import { start } from './app'

const folder = 'pages/singStore-staging'

test.each([
  [`${folder}/serviceProjectManage/typeManage/typeManage`, '一级分类'],
  [`${folder}/projectGoodsManage/typeManage/manageType`, '一级分类名称'],
])('%s files three levels deep', async (route, top) => {
  const { tap, type, see, faults } = await start({ as: 'storeAdmin', route })
  const save = async (name: string) => {
    await type('输入类型名称', name)
    await tap('保存')
    await see('新增成功')
    await see('设置')
  }
  await tap('新增')
  await save('秋季')
  await tap('新增', '类型归属', '秋季')
  await save('十月')
  await tap('秋季', '新增', '类型归属', '打开秋季', '十月')
  await save('霜降')
  await tap(top, '秋季', '十月')
  await see('霜降')
  expect(faults).toEqual([])
})
