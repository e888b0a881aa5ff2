import { expect, test } from 'vitest'
import { services } from '#demo/catalogue/items'
import { fail, open } from '#demo/kit/testing'
import { getAppQrCode } from '@/common/net/generalApi'
import { phone } from '@/shell/phone/doubles'

const list = 'pages/singStore-staging/serviceProjectManage/serviceProjectManage'

test('an item goes to a customer as a picture with its code, one at a time, and the poster stays', async () => {
  const page = await open(list)
  await page.tap('分享')
  expect([page.has('深层补水护理'), page.has('售卖价：¥398')]).toEqual([true, true])
  const picture = new Blob(['poster'])
  let drawn = (_: Blob) => {}
  phone.pictureOf.mockReturnValue(new Promise(resolve => (drawn = resolve)))
  await page.tapAll('微信', '微信')
  drawn(picture)
  await page.settle()
  expect(phone.pictureOf.mock.calls.map(([part]) => part.querySelectorAll('img').length)).toEqual([2])
  expect(phone.sharePicture.mock.calls).toEqual([[picture, 'manager_vanq_share.jpg']])

  phone.pictureOf.mockRejectedValue(new Error('no picture'))
  await page.tap('微信')
  expect([page.toast, page.has('售卖价：¥398'), phone.sharePicture.mock.calls.length]).toEqual(['', true, 1])
  await page.tap('关闭')
  fail(getAppQrCode, { msg: '系统繁忙' })
  await page.tap('分享')
  expect([page.toast, page.has('微信')]).toEqual(['系统繁忙', false])
})

test.each([0, undefined])('a price of %s leaves its place empty', async price => {
  Object.assign(services.rows[0]!, { price })
  const page = await open(list)
  await page.tap('分享')
  expect(page.text).toBe('深层补水护理售卖价：¥微信')
})
