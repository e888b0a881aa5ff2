import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'

test('shows web pages and the app’s own documents, never an address that could run a script', async () => {
  const article = 'https://news.test/a?id=1&from=app#top'
  for (const [query, shown] of [
    [{ isPrivacy: 1 }, '/static-html/rovu_privacyRule.html'],
    [{ isPrivacy: 0 }, '/static-html/userRule.html'],
    [{ webUrl: '', isPrivacy: 1 }, '/static-html/rovu_privacyRule.html'],
    [{ webUrl: article, isPrivacy: 1 }, article],
    [{ webUrl: 'javascript:parent.alert(1)' }, undefined],
    [{ webUrl: 'data:text/html,<script>alert(1)</script>' }, undefined],
  ] as const) {
    const page = await open('pages/privacyPolicy/privacyPolicy', query)
    expect(document.querySelector('iframe')?.getAttribute('src')).toBe(shown)
    expect(page.has('该链接无法打开')).toBe(!shown)
  }
})
