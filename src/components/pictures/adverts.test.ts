import { expect, test } from 'vitest'
import { answer } from '#demo/kit'
import { openPopup } from '#demo/kit/holder'
import { sent } from '#demo/kit/testing'
import { getUserInfo } from '@/common/handler/userDataHandler'
import { adclickRecord, getAdMobileConfig } from '@/common/net/generalApi'
import adPopup from '@/components/popups/adPopup.vue'
import { write } from '@/shell'

async function openHome(storeOperatorFlag?: number) {
  const { page, popup } = await openPopup(adPopup)
  write('userInfo', { ...(getUserInfo() || {}), storeOperatorFlag })
  await popup.checkShow()
  await page.settle()
  return page
}

test('only the staff of an operator sees adverts', async () => {
  await openHome()
  expect(sent(getAdMobileConfig)).toEqual([])
})

test('a tap is counted and opens the whole address; the popup stays behind it', async () => {
  const page = await openHome(1)
  await page.tap('广告2')
  expect([sent(adclickRecord).length, page.route]).toEqual([1, 'pages/holder'])
  await page.tap('广告1')
  expect(sent(adclickRecord).map(([id]) => id)).toEqual(['803', '803'])
  expect([page.route, page.query]).toEqual([
    'pages/privacyPolicy/privacyPolicy',
    { webUrl: 'https://example.com/?from=advert&id=7' },
  ])
})

test('an advert without a picture takes nothing from the others', async () => {
  const slides = [null, { action: 1 }, { media: null, action: 1 }, { media: 'a.png', action: 1 }]
  answer(getAdMobileConfig, () => ({ records: [{ id: 1, adMobileConfigResVos: slides }], total: 1 }) as never)
  const page = await openHome(1)
  await page.tap('广告1')
  expect(page.route).toBe('pages/privacyPolicy/privacyPolicy')
})
