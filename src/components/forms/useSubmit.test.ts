import { expect, test } from 'vitest'
import { h } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { fail } from '#demo/kit/testing'
import { getStaffDetail } from '@/common/net/generalApi'
import { ask, hideLoading, showLoading, toast } from '@/shell/feedback'
import { openPage } from '@/shell/pages'
import { pause } from '@/shell/work'
import { leave, useSubmit } from './useSubmit'

/** A page whose button sends something that is answered after a second. */
async function tapOn(send: (request: () => Promise<unknown>) => Promise<unknown>, drawn = false) {
  fail(getStaffDetail, { delay: 1000 })
  const page = await openHolder({
    setup() {
      const save = useSubmit(() => send(() => getStaffDetail(3001)))
      const sending = drawn ? save.sending : undefined
      return () => h('button', { onClick: save.submit }, sending?.value ? '保存中' : '保存')
    },
  })
  await page.tap('保存')
  return page
}

test('that a save waits for the server shows after a moment, and no longer than that', async () => {
  const page = await tapOn(async request => {
    await request()
    toast('保存成功', 500)
    await pause(1000)
  })
  const shown: string[] = []
  for (const ms of [99, 1, 899, 1, 500, 200]) {
    await page.wait(ms)
    shown.push(page.loading || page.toast)
  }
  expect(shown).toEqual(['', '加载中', '加载中', '保存成功', '', ''])
})

test.each<[what: string, send: Parameters<typeof tapOn>[0], drawn: boolean, shown: string]>([
  ['a spinner of the page', request => request(), true, ''],
  ['an indicator of its own', request => Promise.all([showLoading('上传中'), request()]), false, '上传中'],
  ['a question', request => ask({ content: '确定？' }).then(request), false, ''],
])('%s stands for it', async (_, send, drawn, shown) => {
  const page = await tapOn(send, drawn)
  await page.wait(300)
  expect(page.loading).toBe(shown)
  hideLoading()
})

test('it shows again behind a question that was answered', async () => {
  const page = await tapOn(async request => (await ask({ content: '确定？' })) && request())
  await page.wait(300)
  await page.tap('确定')
  await page.wait(100)
  expect(page.loading).toBe('加载中')
  await page.wait(900)
  expect(page.loading).toBe('')
})

test.each([
  ['goes back', false, 'pages/opener'],
  ['stays with the user where another page has come', true, 'pages/elsewhere'],
])('a page that leaves by itself, without a save, %s', async (_, elsewhere, route) => {
  const page = await openHolder(() => h('button', { onClick: () => leave('已保存') }, '完成'))
  await page.tap('完成')
  expect(page.toast).toBe('已保存')
  if (elsewhere) await openPage('pages/elsewhere')
  await page.wait(1000)
  expect(page.route).toBe(route)
})
