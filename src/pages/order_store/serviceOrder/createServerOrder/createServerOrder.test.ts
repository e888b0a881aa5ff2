import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, picture } from '#demo/kit/testing'
import { getPayModeList } from '@/common/net/generalApi'
import { addServerOrderStore } from '@/common/net/orderApi'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/order_store/serviceOrder/createServerOrder/createServerOrder'
const ways = (...names: string[]) =>
  names.map(dictName => ({ dictCode: dictName === '项目卡' ? 'card' : dictName, dictName }))

test('without the company’s ways to pay there is still the wallet', async () => {
  fail(getPayModeList, { msg: '系统繁忙' })
  const page = await open(route)
  expect([page.toast, page.ticked]).toEqual(['系统繁忙', ['余额']])
})

test('a technician needs no time; the card stays with another item, but pays for its own member alone', async () => {
  answer(getPayModeList, () => ways('现金', '刷卡', '项目卡'))
  phone.choosePictures.mockResolvedValue([picture('a.png'), picture('b.png')])
  const page = await open(route)
  expect(page.text).toMatch('项目卡刷卡现金余额')
  await page.tapAll('技师名称：', '周敏', '确定', '项目卡：')
  expect([page.toast, page.route]).toEqual(['请选择服务项目', route])
  await page.tapAll('服务项目：', '深层补水护理', '确定', '预约时间：', '确定', '会员名称：', '何丽华', '确定')
  await page.tapAll('项目卡：', '补水护理套卡', '确定', '上传图片')
  await page.tapAll('服务项目：', '眼周护理', '确定', '会员名称：', '林晓燕', '确定', '确定')
  expect([page.has('补水护理套卡'), page.toast]).toEqual([true, '请选择项目卡'])
  await page.tapAll('会员名称：', '何丽华', '确定', '确定')
  expect(bodiesOf(addServerOrderStore)).toMatchObject([
    {
      goodsId: 7003,
      techId: 3002,
      payMode: 'card',
      treatmentCardNo: 'XK20260801001',
      certificate: 'https://files.test/a.png',
    },
  ])
})
