import { expect, test } from 'vitest'
import { answer, fail, open, picture, type Screen } from '#demo/kit/testing'
import { addServerOrder, getStoreAllGoods } from '@/common/net/orderApi'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/serverOrder/createServerOrder/createServerOrder'

const submit = async (page: Screen) => {
  await page.tap('确定')
  return page.toast
}
const chooseService = (page: Screen) => page.tapAll('服务项目：', '深层补水护理', '确定')

test('why an order is refused is read in peace, and the order can be sent again', async () => {
  phone.choosePictures.mockResolvedValue([picture('a.png')])
  const page = await open(route, {}, { as: 'technician' })
  await chooseService(page)
  await page.tapAll('预约时间：', '确定', '会员名称：', '林晓燕', '确定', '销售人：')
  await page.type('周敏', '100')
  await page.tapAll('确定', '上传图片')
  fail(addServerOrder, { msg: '该时段已约满' })
  await page.tap('确定')
  expect([page.has('提示'), page.has('该时段已约满'), page.has('取消')]).toEqual([true, true, false])
  await page.tap('确定')
  fail(addServerOrder, null)
  expect([page.has('周敏，占100%'), await submit(page)]).toEqual([true, '创建成功'])
})

test('who has nothing in the wallet can’t pay from it, not even what is free', async () => {
  const page = await open(route, {}, { as: 'technician' })
  answer(getStoreAllGoods, () => ({ records: [{ id: 1, goodsId: 1, goodsName: '皮肤检测', price: 0 }], total: 1 }))
  await page.tapAll('服务项目：', '皮肤检测', '确定', '余额（￥0）')
  expect(await submit(page)).toBe('请选择预约时间')
  await page.tapAll('会员名称：', '欧阳若曦', '确定')
  expect(await submit(page)).toBe('余额不足，请更换其他收款方式')
})
