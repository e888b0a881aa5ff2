/*
 * Creates goods with two colours and two sizes, sells the blue, large one, takes the goods off the
 * shelf, and sells the same combination at a new price after relisting. `addSpec` fills in the
 * specs, and `bill` makes the sale both times.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('goods in two specs are made and sold, go from the shelf, and come back at another price', async () => {
  const { page, tap, type, see, faults } = await start({ as: 'storeAdmin', route: 'pages/singStore-staging/index' })
  const amount = (nth: number) => page.locator('.frame:not(.covered) .fields input').nth(nth)

  /** Each tap ends the typing of the value before. */
  async function addSpec(name: string, ...values: string[]) {
    await type('规格名称', name)
    for (const value of values) {
      await tap(`添加${name}参数`)
      // No field is named: the text goes to whatever the tap before has focused.
      await page.keyboard.type(value)
    }
  }
  // Starts from the goods page and ends there again, so the shelf steps can follow directly and it
  // can be called twice.
  async function bill(price: string) {
    await tap('首页', '开单', '选择客户', '赵倩', '商品', '选择项目', '雪松手工皂', '蓝', '大', '确定', '确认')
    await see(price)
    await tap('微信', '提交')
    await see('订单列表')
    await tap('返回', '工作台', '商品')
  }

  await tap('商品', '新增')
  await see('新增商品')
  await type('商品名称', '雪松手工皂')
  await tap('商品类目', '洁面')
  await addSpec('颜色', '红', '蓝')
  await tap('添加规格')
  await addSpec('尺寸', '小', '大')
  await tap('批量设置价格/提成', '全选')
  await amount(0).fill('28.5')
  await tap('保存')
  await see('共17个商品')
  await tap('返回')
  await bill('28.5')

  await page.getByText('下架', { exact: true }).first().tap()
  await tap('确定')
  await see('未上架2')
  await page.getByText('更多操作').first().tap()
  await tap('编辑')
  // the last combination: 蓝/大
  await amount(6).fill('36')
  await tap('立即上架', '保存')
  // Down from 2 after the goods went off the shelf, so they are listed again.
  await see('未上架1')
  await tap('返回')
  await bill('36')
  expect(faults).toEqual([])
})
