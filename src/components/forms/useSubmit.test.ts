import { expect, test } from 'vitest'
import { h } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { fail } from '#demo/kit/testing'
import { getStaffDetail } from '@/common/net/generalApi'
import { ask, hideLoading, openPage, pause, showLoading, toast } from '@/shell'
import { leave, useSubmit } from './useSubmit'

/** A page whose button sends something that is answered after a second. */
async function tapOn(run: (request: () => Promise<unknown>) => Promise<unknown>, isDrawn = false) {
  fail(getStaffDetail, { delay: 1000 })
  const page = await openHolder({
    setup() {
      const save = useSubmit(() => run(() => getStaffDetail(3001)))
      const sending = isDrawn ? save.sending : undefined
      return () => h('button', { onClick: save.submit }, sending?.value ? '保存中' : '保存')
    },
  })
  await page.tap('保存')
  return page
}

const drawn = () => document.querySelector('.toast.busy')?.textContent ?? ''

test('that a save waits for the server shows until it has said how it went', async () => {
  const page = await tapOn(async request => {
    await request()
    toast('保存成功', 500)
    await pause(1000)
  })
  const shown: string[] = []
  for (const ms of [0, 999, 1, 500, 200]) {
    await page.wait(ms)
    shown.push(drawn() || page.toast)
  }
  expect(shown).toEqual(['加载中', '加载中', '保存成功', '', ''])
})

test.each<[what: string, run: Parameters<typeof tapOn>[0], isDrawn: boolean, shown: string]>([
  ['a spinner of the page', request => request(), true, ''],
  ['an indicator of its own', request => Promise.all([showLoading('上传中'), request()]), false, '上传中'],
  ['a question', request => ask({ content: '确定？' }).then(request), false, ''],
])('%s stands for it', async (_, run, isDrawn, shown) => {
  const page = await tapOn(run, isDrawn)
  await page.wait(300)
  expect(drawn()).toBe(shown)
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
  ['stays with the user where another page has come', true, 'pages/opener'],
])('a page that leaves by itself, without a save, %s', async (_, elsewhere, route) => {
  const page = await openHolder(() => h('button', { onClick: () => leave('已保存') }, '完成'))
  await page.tap('完成')
  expect(page.toast).toBe('已保存')
  if (elsewhere) await openPage('pages/opener')
  await page.wait(1000)
  expect(page.route).toBe(route)
})
