import { expect, test } from 'vitest'
import { begin, type Phone, signIn, start } from './app'

/** What comes by itself long after a tap, and what is tapped while its code is still on its way. */

const openTab = ({ page }: Phone) => page.locator('.frame:not(.covered) .menu .on').innerText()

test('whoever the start has signed in again is still signed in after 20 seconds', async () => {
  const phone = await begin()
  await signIn(phone, 'linxi')
  await phone.see('linxi')
  await phone.restart()
  await phone.see('linxi')
  await phone.page.waitForTimeout(20_000)
  expect(await openTab(phone)).toBe('首页')
})

test.for(['linxi', 'zhoumin', 'gaoyuan', 'heqing'])('the home of %s stands, whatever runs out', async account => {
  const phone = await begin()
  const { page } = phone
  await signIn(phone, account)
  await page.locator('.menu .on').waitFor()
  await page.clock.install()
  await phone.restart()
  await page.locator('.menu .on').waitFor()
  const tab = await openTab(phone)
  await page.waitForLoadState('networkidle')
  await page.clock.runFor('10:00')
  await page.waitForLoadState('networkidle')
  expect([await openTab(phone), phone.faults]).toEqual([tab, []])
})

test('a code that was asked for runs out without a word to whoever has signed in', async () => {
  const phone = await begin()
  const { page, tap, type, see } = phone
  await page.clock.install()
  await phone.restart()
  await tap('跳过', '短信登录')
  await type('请输入手机号码', '13800138000')
  await tap('获取验证码')
  await see('120s')
  await type('请输入验证码', '123456')
  await tap('我已阅读并同意', '登录')
  await see('linxi')
  await page.waitForLoadState('networkidle')
  await page.clock.runFor('10:00')
  expect([await openTab(phone), phone.faults]).toEqual(['首页', []])
})

const list = ({ page }: Phone) => page.locator('.frame:not(.covered) article').first()

/** An activity whose picture was tapped twice, slowly; the viewer's code comes once `come` is called. */
async function tapPicture() {
  const phone = await start({ as: 'companyAdmin', route: 'pages/awardActivities/awardActivities' })
  const { page, tap } = phone
  await list(phone).tap()
  await page.getByLabel('查看图片').first().waitFor()
  await page.waitForLoadState('networkidle')
  let come = () => {}
  const coming = new Promise<void>(resolve => {
    come = resolve
  })
  let asked = 0
  await page.route('**/*.js', async route => {
    asked++
    await coming
    await route.continue()
  })
  await tap('查看图片')
  await page.waitForTimeout(500)
  await tap('查看图片')
  expect(asked).toBeGreaterThan(0)
  return { phone, come }
}

test('a picture that was tapped twice opens once, and the way back is free again', async () => {
  const { phone, come } = await tapPicture()
  const { page } = phone
  come()
  const viewer = page.locator('.van-image-preview')
  await viewer.waitFor()
  await page.waitForTimeout(500)
  await page.goBack()
  await viewer.waitFor({ state: 'hidden' })
  await page.waitForTimeout(500)
  await page.goBack()
  await list(phone).waitFor()
  expect(phone.faults).toEqual([])
})

test('a picture opens over no other page than its own', async () => {
  const { phone, come } = await tapPicture()
  const { page, tap } = phone
  await tap('返回')
  await list(phone).waitFor()
  come()
  await page.waitForTimeout(1000)
  expect(await page.locator('.van-image-preview').count()).toBe(0)
})
