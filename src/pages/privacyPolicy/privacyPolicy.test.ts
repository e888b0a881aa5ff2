import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'
import { phone } from '@/shell/phone/doubles'

test('shows web pages and the app’s own documents, never an address that could run a script or open the app', async () => {
  const article = 'https://news.test/a?id=1&from=app#top'
  for (const [query, shown] of [
    [{ isPrivacy: 1 }, '/static-html/rovu_privacyRule.html'],
    [{ isPrivacy: 0 }, '/static-html/userRule.html'],
    [{ webUrl: '', isPrivacy: 1 }, '/static-html/rovu_privacyRule.html'],
    [{ webUrl: article, isPrivacy: 1 }, article],
    [{ webUrl: 'http://news.test/a' }, undefined],
    [{ webUrl: 'www.news.test/a' }, undefined],
    [{ webUrl: '/' }, undefined],
    [{ webUrl: 'https://' }, undefined],
    [{ webUrl: 'javascript:parent.alert(1)' }, undefined],
    [{ webUrl: 'data:text/html,<script>alert(1)</script>' }, undefined],
  ] as const) {
    const page = await open('pages/privacyPolicy/privacyPolicy', query)
    const frame = document.querySelector('iframe')
    expect(frame?.getAttribute('src')).toBe(shown)
    // one of the app's own origin would have a part in what the app keeps
    if (frame) expect(frame.getAttribute('sandbox')!.includes('allow-same-origin')).toBe(shown === article)
    expect(page.has('该链接无法打开')).toBe(!shown)
  }
})

test('on a phone other people’s pages open in a view of its own, and closing that is the way back', async () => {
  let close = (_: boolean) => {}
  phone.viewWebPage
    .mockRejectedValueOnce(new Error('no view'))
    .mockImplementation(() => new Promise(resolve => (close = resolve)))
  const page = await open('pages/privacyPolicy/privacyPolicy', { webUrl: 'https://news.test/a' })
  expect(document.querySelector('iframe')).toBeNull()
  await page.tap('重新加载')
  expect([phone.viewWebPage.mock.lastCall, document.querySelector('iframe')]).toEqual([['https://news.test/a'], null])
  close(true)
  await page.settle()
  expect(page.route).toBe('pages/opener')
})
