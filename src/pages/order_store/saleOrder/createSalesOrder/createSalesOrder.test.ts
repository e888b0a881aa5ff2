import { expect, test } from 'vitest'
import { bodiesOf, fail, open, picture, type Screen } from '#demo/kit/testing'
import { addSlaeGoodsOrder } from '@/common/net/orderApi'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/order_store/saleOrder/createSalesOrder/createSalesOrder'

const submit = async (page: Screen) => {
  await page.tap('确定')
  return page.toast
}
/** Two of 30 and one of 45. */
const chooseGoods = (page: Screen) => page.tapAll('商品名称：', '规格选择', '增加', '增加', ['增加', 1], '确定', '确定')

test('goods need no store, stay when it changes, and are paid down to the floor', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  await chooseGoods(page)
  expect(page.has('植萃氨基酸洁面乳、￥105、数量3')).toBe(true)
  expect(page.field('请输入实付金额(元)').value).toBe('105')
  expect(await submit(page)).toBe('请选择门店')
  await page.tapAll('归属门店：', '花间美肤西湖店', '确定')
  await page.type('请输入实付金额(元)', '73.49')
  expect(await submit(page)).toBe('实付金额不能小于总价格的7折')
  await page.type('请输入实付金额(元)', '73.5')
  await page.tap('支付宝')
  expect(await submit(page)).toBe('请选择会员')

  // the same goods once more: their total counts again, and the first way to pay
  await page.tapAll('商品名称：', '确定')
  expect(page.field('请输入实付金额(元)').value).toBe('105')
  expect(page.ticked).toEqual(['微信'])
})

test('an order whose answer was lost is sent again only after a question', async () => {
  const page = await open(route)
  expect(await submit(page)).toBe('请选择商品')
  await chooseGoods(page)
  await page.tapAll('客户名称：', '林晓燕', '确定')
  phone.choosePictures.mockResolvedValueOnce([picture('a.png')])
  await page.tap('上传图片')
  fail(addSlaeGoodsOrder, 'silent')
  await page.tap('确定')
  fail(addSlaeGoodsOrder, null)
  await page.tapAll('确定', '取消', '确定', '继续')
  expect(page.toast).toBe('创建成功')
  const [lost, ...others] = bodiesOf(addSlaeGoodsOrder)
  expect(others).toEqual([lost])
  expect(lost).toEqual({
    orderType: 'goods',
    payMode: 'wx',
    certificate: [expect.any(String)],
    remark: '',
    userId: 501,
    goodsList: [
      { goodsId: 701, goodsNum: 2, goodsSpecId: 70100 },
      { goodsId: 701, goodsNum: 1, goodsSpecId: 70101 },
    ],
    sellers: [],
    revenueFlag: '1',
    orderSource: '',
    storeId: expect.anything(),
    customPayPrice: 105,
  })
  await page.wait(200)
  expect([page.handedBack, page.toast]).toEqual([[['renewed']], '创建成功'])
})

test('who leaves without an answer finds the list looked at again', async () => {
  const page = await open(route)
  await chooseGoods(page)
  await page.tapAll('客户名称：', '林晓燕', '确定')
  phone.choosePictures.mockResolvedValueOnce([picture('a.png')])
  await page.tap('上传图片')
  fail(addSlaeGoodsOrder, 'empty')
  await page.tap('确定')
  expect(page.toast).toBe('网络开小差啦，请稍后再试')
  await page.tap('返回')
  expect(page.handedBack).toEqual([['renewed']])
})
