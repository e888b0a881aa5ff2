import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { getAppQrCode, getCompanyServiceGoodsDetail } from '@/common/net/generalApi'
import { phone } from '@/shell/phone/doubles'

const ofCompany = 'pages/storeGoods/companyGoodsDetail'
const ofStore = 'pages/storeGoods/storeGoodsDetail'

test('a technician shares a store’s entry: the code is the catalogue item’s, and counts for her', async () => {
  const page = await open(ofStore, { id: 8001 }, { as: 'technician' })
  await page.tap('分享')
  for (const text of [
    '面部护理 深层补水护理',
    '优惠价¥398',
    '原价：¥498',
    '01 长按识别二维码，进入小程序',
    '————  分享方式  ————',
  ])
    expect(page.text).toContain(text.replace('  ', ' ').replace('  ', ' '))
  expect(bodiesOf(getAppQrCode)).toEqual([
    { shareType: '0', shareId: '7001', shareStoreId: '34', techId: expect.stringMatching(/\d/) },
  ])
  const poster = new Blob(['poster'])
  phone.pictureOf.mockResolvedValue(poster)
  await page.tap('微信')
  expect([phone.sharePicture.mock.calls.length, page.has('优惠价')]).toEqual([1, true])
  await page.tapAll('关闭', '分享')
  expect(sent(getAppQrCode)).toHaveLength(1)
})

test.each([
  [ofCompany, 7002, '原价：¥0'],
  [ofStore, 8002, '原价：¥01 长按'],
])('without a list price the poster of %s says so', async (route, id, text) => {
  const page = await open(route, { id }, { as: 'companyAdmin' })
  await page.tap('分享')
  expect(page.text).toContain(text)
})

test('why nothing can be shared is told, and nobody taps before that is known', async () => {
  fail(getAppQrCode, { msg: '未开通小程序' })
  const refused = await open(ofCompany, { id: 7001 }, { as: 'companyAdmin' })
  await refused.tap('分享')
  expect(refused.toast).toBe('未开通小程序')

  fail(getAppQrCode, { delay: 3000 })
  const slow = await open(ofCompany, { id: 7001 }, { as: 'companyAdmin' })
  await slow.tap('分享')
  expect([slow.toast, slow.has('优惠价')]).toEqual(['', false])
  await slow.wait(3000)
  await slow.tap('分享')
  expect(slow.has('优惠价')).toBe(true)

  fail(getCompanyServiceGoodsDetail, { msg: '已删除' })
  const none = await open(ofCompany, { id: 7001 }, { as: 'companyAdmin' })
  await none.tap('分享')
  expect(none.toast).toBe('获取分享数据失败！')
})
