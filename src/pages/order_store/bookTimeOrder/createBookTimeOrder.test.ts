import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen } from '#demo/kit/testing'
import { switches } from '#demo/store/settings'
import { addServerOrderStore } from '@/common/net/orderApi'

const route = 'pages/order_store/bookTimeOrder/createBookTimeOrder'

const submit = async (page: Screen) => {
  await page.tap('确定')
  return page.toast
}
const chooseService = (page: Screen) => page.tapAll('服务项目：', '深层补水护理', '确定')
const chooseMember = (page: Screen, name: string) => page.tapAll('会员名称：', name, '确定')

test('another store empties what was chosen in the first one, the same store doesn’t', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  for (const row of ['服务项目：', '会员名称：', '技师名称：', '销售人：']) {
    await page.tap(row)
    expect([page.toast, page.route]).toEqual(['请选择门店', route])
  }
  await page.tapAll('归属门店：', '花间美肤西湖店', '确定')
  await page.tap('技师名称：')
  expect([page.toast, page.route]).toEqual(['请选择预约时间', route])
  await chooseService(page)
  await chooseMember(page, '何丽华')
  await page.tapAll('预约时间：', '确定', '技师名称：')
  expect(page.query).toMatchObject({ bookDate: '2026-12-22', bookTime: '14:30', storeId: '34', isCheck: '2' })
  await page.tapAll('陈思雨(服务中)', '确定')

  const chosen = ['深层补水护理 （￥398）', '何丽华', '陈思雨', '余额（￥50）']
  const standing = () => chosen.filter(text => page.has(text))
  await page.tapAll('归属门店：', '确定')
  expect(standing()).toEqual(chosen)
  await page.tapAll('归属门店：', '花间美肤滨江店', '确定')
  expect([standing(), page.field('请输入实付金额').value]).toEqual([[], ''])
})

test('only a card of the present member pays; its number goes out with whatever else pays', async () => {
  switches.value = { isShowUploadVoucher: '0', customOrderMaxDiscounts: '8' }
  const page = await open(route)
  await chooseService(page)
  await page.tap('预约时间：')
  await page.tap('确定')
  await chooseMember(page, '何丽华')
  await page.tapAll('项目卡支付', '项目卡：', '补水护理套卡', '确定')
  await chooseMember(page, '林晓燕')
  expect([page.has('补水护理套卡'), await submit(page)]).toEqual([true, '请选择项目卡'])

  await page.type('请输入实付金额', '318.39')
  await page.tap('微信')
  expect(await submit(page)).toBe('实付金额不能小于总价格的8折')
  await page.type('请输入实付金额', '318.4')
  fail(addServerOrderStore, { msg: '该时段已约满' })
  expect(await submit(page)).toBe('该时段已约满')
  expect([page.route, page.field('请输入实付金额').value]).toEqual([route, '318.4'])
  expect(bodiesOf(addServerOrderStore)).toMatchObject([
    { userId: 501, payMode: 'wx', treatmentCardNo: 'XK20260801001', certificate: [], storeId: 34 },
  ])

  // the item once more: its price counts again, and the card is gone
  await page.tapAll('服务项目：', '确定', '项目卡支付')
  expect([page.field('请输入实付金额').value, page.has('请选择项目卡')]).toEqual(['398', true])
})
