/*
 * Shares an item's poster, catches the picture on its way out, and scans its code outside the
 * browser. The page turns the picture into a string, and the test rebuilds the pixels from it for
 * the reader.
 */
import readQr from 'jsqr'
import { expect, test } from 'vitest'
import { start } from './app'

/** What the phone hands to another app: each dot's brightness, as one letter. */
interface Shared {
  width: number
  dots: string
}
declare const shared: Shared | undefined

test('the poster of an item reaches a customer as a picture whose code can be scanned', async () => {
  const { page, tap, see, faults } = await start({
    as: 'storeAdmin',
    route: 'pages/singStore-staging/serviceProjectManage/serviceProjectManage',
  })
  // Replaces the system's share dialog before the poster is opened, so the file handed over lands
  // in a global instead.
  await page.evaluate(() => {
    navigator.share = async ({ files = [] } = {}) => {
      const picture = await createImageBitmap(files[0]!)
      const { width, height } = picture
      const pen = new OffscreenCanvas(width, height).getContext('2d')!
      pen.drawImage(picture, 0, 0)
      const { data } = pen.getImageData(0, 0, width, height)
      let dots = ''
      // Takes the first of a dot's four bytes; 0 to 255 fits one character, and a string passes
      // easily out of the page.
      for (let at = 0; at < data.length; at += 4) dots += String.fromCharCode(data[at]!)
      Object.assign(globalThis, { shared: { width, dots } })
    }
  })
  await tap('分享')
  await see('售卖价：')
  await tap('微信')
  // The `in` check comes first because a bare `shared` would throw until it is set.
  const picture = await page.waitForFunction(() => 'shared' in globalThis && shared)
  const { width, dots } = (await picture.jsonValue()) as Shared
  const height = dots.length / width
  // Spreads each value over red, green and blue with full alpha: index 5 reads dot 1, index 7 is
  // 255.
  const colours = Uint8ClampedArray.from({ length: dots.length * 4 }, (_, at) =>
    at % 4 === 3 ? 255 : dots.charCodeAt(at >> 2),
  )
  expect(readQr(colours, width, height)?.data).toBe('https://mini.example.com/item?id=7001&storeId=34')
  // the item's picture fills its place
  const middle = dots.charCodeAt(Math.round(height / 3) * width + 60)
  expect(middle).toBeLessThan(250)
  expect(faults).toEqual([])
})
