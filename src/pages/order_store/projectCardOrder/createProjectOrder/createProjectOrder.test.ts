import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, picture, type Screen, sent } from '#demo/kit/testing'
import { getBelonger, getPayModeList } from '@/common/net/generalApi'
import { addProjectCardOrder, getWalletNumber } from '@/common/net/orderApi'
import { same } from '@/common/utils/same'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/order_store/projectCardOrder/createProjectOrder/createProjectOrder'

async function choose(page: Screen, row: string, ...taps: string[]) {
  await page.tap(row)
  await page.tapAll(...taps)
}
const submit = async (page: Screen) => {
  await page.tap('确定')
  return page.toast
}

test('each thing is asked for in its turn, the floor and the wallet hold, and the order goes out once', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  expect(await submit(page)).toBe('请选择门店')
  await choose(page, '项目卡：')
  expect([page.toast, page.route]).toEqual(['请选择门店', route])
  await choose(page, '归属门店：', '花间美肤西湖店', '确定')
  expect(await submit(page)).toBe('请选择项目卡')
  await choose(page, '项目卡：', '补水护理套卡', '确定')
  expect(page.field('请输入实付金额(元)').value).toBe('1980')
  await page.type('请输入实付金额(元)', '1.2.3')
  expect(await submit(page)).toBe('实付金额不能为空')
  await page.type('请输入实付金额(元)', '1385.99')
  expect(await submit(page)).toBe('实付金额不能小于总价格的7折')
  await page.type('请输入实付金额(元)', '1386')
  expect(await submit(page)).toBe('请选择会员')
  await choose(page, '客户名称：', '林晓燕', '确定')
  await page.tap('余额（￥500）')
  expect(await submit(page)).toBe('余额不足，请更换其他收款方式')
  await page.tap('微信')
  expect(await submit(page)).toBe('请上传凭证')
  phone.choosePictures.mockResolvedValueOnce([picture('a.png')])
  await page.tap('上传图片')
  fail(addProjectCardOrder, { msg: '系统繁忙' })
  expect(await submit(page)).toBe('系统繁忙')
  fail(addProjectCardOrder, null)
  await page.tap('确定')
  await page.tap('确定')
  expect(page.toast).toBe('创建成功')
  expect(bodiesOf(addProjectCardOrder).slice(1)).toEqual([
    {
      certificate: [expect.any(String)],
      customPayPrice: '1386',
      orderSource: '',
      orderType: 'card',
      payMode: 'wx',
      remark: '',
      revenueFlag: '1',
      sellers: [],
      storeId: 34,
      treatmentCardId: expect.any(Number),
      userId: 501,
    },
  ])
  await page.wait(1500)
  expect(page.handedBack).toEqual([['renewed']])
})

test('a balance that can’t be read pays nothing, and is asked for again when it is to pay', async () => {
  fail(getWalletNumber, { msg: '' })
  const page = await open(route)
  await choose(page, '项目卡：', '补水护理套卡', '确定')
  await choose(page, '客户名称：', '林晓燕', '确定')
  expect(page.toast).toBe('获取余额失败')
  await page.tap('余额（￥0）')
  expect(await submit(page)).toBe('余额不足，请更换其他收款方式')
  fail(getWalletNumber, null)
  await page.tapAll('微信', '余额（￥0）')
  expect(page.has('余额（￥500）')).toBe(true)
})

test('while a store’s technicians are on their way no others are on offer', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  fail(getBelonger, { delay: 500 })
  await choose(page, '归属门店：', '花间美肤西湖店', '确定')
  await page.tap('归属人：')
  expect(page.has('陈思雨')).toBe(false)
  await page.wait(500)
  await page.tap('归属人：')
  expect(page.has('陈思雨')).toBe(true)
})

test('without a pay mode nothing is sent', async () => {
  fail(getPayModeList, { msg: '系统繁忙' })
  const page = await open(route)
  await choose(page, '项目卡：', '补水护理套卡', '确定')
  await choose(page, '客户名称：', '林晓燕', '确定')
  phone.choosePictures.mockResolvedValueOnce([picture('a.png')])
  await page.tap('上传图片')
  expect([await submit(page), sent(addProjectCardOrder)]).toEqual(['请选择收款方式', []])
})

test('nobody pays from the wallet of the member chosen before', async () => {
  answer(getWalletNumber, id => (same(id, 501) ? { actualBalance: 5000 } : null))
  const page = await open(route)
  await choose(page, '项目卡：', '补水护理套卡', '确定')
  await choose(page, '客户名称：', '林晓燕', '确定')
  await page.tap('余额（￥5000）')
  await choose(page, '客户名称：', '何丽华', '确定')
  expect([page.has('余额（￥0）'), await submit(page)]).toEqual([true, '余额不足，请更换其他收款方式'])
})
