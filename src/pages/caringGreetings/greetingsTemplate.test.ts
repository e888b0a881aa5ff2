import { expect, test } from 'vitest'
import { bodiesOf, open } from '#demo/kit/testing'
import { getGreetingTemplate } from '@/common/net/generalApi'

const openTemplates = (data = {}) => open('pages/caringGreetings/greetingsTemplate', { data }, { as: 'companyAdmin' })

test('a category is loaded to its end, and the template handed to the form whole', async () => {
  const page = await openTemplates({ id: 9401 })
  expect(page.ticked).toEqual([expect.stringContaining('https://example.com/birthday?from=app&type=1#gift')])
  await page.tap('节日问候')
  for (let nth = 0; nth < 4; nth++) await page.scrollDown()
  expect(bodiesOf(getGreetingTemplate).map(({ current, typeId }) => `${typeId}-${current}`)).toEqual([
    '1-1',
    '2-1',
    '2-2',
    '2-3',
  ])
  await page.tapAll('节日问候 22', '节日问候 23', '确定')
  expect(page.handedBack).toEqual([['selectTemplate', expect.objectContaining({ id: 9425, typeId: 2 })]])
  expect(page.route).toBe('pages/opener')
})

test('with nothing ticked the form keeps what it has', async () => {
  const page = await openTemplates({ id: 9401 })
  await page.tapAll('生日快乐，愿你天天好心情', '确定')
  expect([page.handedBack, page.route]).toEqual([[], 'pages/opener'])
})
