import { expect, test } from 'vitest'
import { bodiesOf, fail, open, picture, type Screen, sent } from '#demo/kit/testing'
import { getCompanySettingConfig } from '@/common/net/generalApi'
import { ceratePersonalCardOrder } from '@/common/net/orderApi'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/order_store/privateProjectCardOrder/createPrivateProjectCardOrder'

const submit = async (page: Screen) => {
  await page.tap('确定')
  return page.toast
}

test('a card is made up for a member, each thing asked for in its turn', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  expect(await submit(page)).toBe('请选择门店')
  await page.tapAll('归属门店：', '花间美肤西湖店', '确定', '会员名称：', '林晓燕', '确定')
  await page.tap('余额（￥500）')
  expect(page.toast).toBe('请输入订单金额')
  expect(await submit(page)).toBe('请输入项目卡名称')

  await page.type('请输入销售单价(元)', '0500.019')
  expect(page.field('请输入销售单价(元)').value).toBe('500.01')
  await page.tap('余额（￥500）')
  expect(await submit(page)).toBe('余额不足，请更换其他收款方式')
  await page.type('请输入销售单价(元)', '.')
  expect(await submit(page)).toBe('请输入项目卡名称')
  await page.type('请输入项目卡名称', '林女士的私人卡')
  expect(await submit(page)).toBe('请输入订单金额')
  await page.type('请输入销售单价(元)', '500')
  expect(await submit(page)).toBe('请输入提成金额')
  await page.type('请输入提成金额(元)', '0')
  expect(await submit(page)).toBe('请选择服务项目')

  await page.tap('服务项目：')
  await page.type('深层补水护理次数', '3')
  await page.type('眼周护理赠送', '1')
  await page.tap('确定')
  expect(page.has('深层补水护理*次数(3)') && page.has('眼周护理*赠送次数(1)')).toBe(true)
  await page.tap('单点业绩：')
  await page.type('周敏', '60')
  await page.type('王璐', '40')
  await page.tap('确定')
  expect(page.has('周敏: 占60%') && page.has('王璐: 占40%')).toBe(true)
  expect(await submit(page)).toBe('请输入有效天数')
  await page.type('请输入有效天数', '3a65')
  expect(await submit(page)).toBe('请上传凭证')
  phone.choosePictures.mockResolvedValue([picture('a.png')])
  await page.tap('上传图片')
  expect(await submit(page)).toBe('请上传凭证')
  await page.tap('上传图片')

  fail(ceratePersonalCardOrder, { msg: '系统繁忙' })
  expect(await submit(page)).toBe('系统繁忙')
  fail(ceratePersonalCardOrder, null)
  expect(await submit(page)).toBe('创建成功')
  expect(bodiesOf(ceratePersonalCardOrder)[1]).toEqual({
    url: expect.any(String),
    cardName: '林女士的私人卡',
    salePrice: '500',
    saleFee: '0',
    sellers: [
      { percent: 60, saleId: 3002 },
      { percent: 40, saleId: 3103 },
    ],
    treatmentCardServiceList: [
      { goodName: '深层补水护理', goodsId: 7001, itemCount: 3, sendCount: 0, price: expect.any(Number) },
      { goodName: '眼周护理', goodsId: 7003, itemCount: 0, sendCount: 1, price: expect.any(Number) },
    ],
    userId: 501,
    effectiveDay: '365',
    payMode: 'wallet',
    certificate: [expect.any(String)],
    cardCombo: '1',
    revenueFlag: '1',
    remark: '',
    storeId: 34,
  })
  await page.wait(1500)
  expect(page.handedBack).toEqual([['renewed']])
})

test('the third way to pay needs no voucher, and no floor is asked for', async () => {
  const page = await open(route)
  await page.tapAll('会员名称：', '林晓燕', '确定', '服务项目：')
  await page.type('深层补水护理次数', '3')
  await page.tap('确定')
  await page.type('请输入项目卡名称', '私人卡')
  await page.type('请输入销售单价(元)', '980')
  await page.type('请输入提成金额(元)', '98')
  await page.type('请输入有效天数', '0')
  expect(await submit(page)).toBe('请上传凭证')
  await page.tap('现金')
  expect(await submit(page)).toBe('创建成功')
  expect(sent(getCompanySettingConfig)).toMatchObject([[{ name: 'isShowUploadVoucher' }]])
})
