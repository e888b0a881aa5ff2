import { expect, test } from 'vitest'
import { begin } from './app'

test('a web page runs its scripts and can be zoomed; it moves neither the app nor its back key', async () => {
  const phone = await begin()
  const { page, context } = phone
  const body = `<h1>-</h1><script>document.querySelector('h1').textContent = '第' + (location.search.slice(1) || 1) + '页'</script>
    <p><a href="?2">翻页</a><p><a href="#end">末尾</a><p><a target="_top" href="/away">离开</a><p style="margin-top:2000px" id="end">.`
  await context.route('**/userRule.html*', route =>
    route.fulfill({
      contentType: 'text/html; charset=utf-8',
      body: `<meta name="viewport" content="width=device-width">${body}`,
    }),
  )
  await phone.tap('《用户协议》')
  const web = page.frameLocator('iframe')
  const title = web.locator('h1')
  await expect.poll(() => title.innerText()).toBe('第1页')
  await web.getByText('离开').tap()

  // what is drawn larger has less room
  await phone.tap('放大')
  await expect.poll(() => title.evaluate(() => innerWidth)).toBe(390 / 1.25)

  await web.getByText('翻页').tap()
  await expect.poll(() => title.innerText()).toBe('第2页')
  await web.getByText('末尾').tap()
  await page.waitForTimeout(500)
  await page.evaluate(() => history.back())
  await page.locator('iframe').waitFor({ state: 'detached' })
  await phone.see('密码登录')
})
