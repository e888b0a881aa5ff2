import { expect, test } from 'vitest'
import { h, reactive } from 'vue'
import { openHolder, openPopup } from '#demo/kit/holder'
import { ask, backKey } from '@/shell'
import commonModal from './commonModal.vue'
import Sheet from './Sheet.vue'
import showModal from './showModal.vue'

test('commonModal fills in its usual texts, and keeps them when it is opened without any', async () => {
  let confirmed = 0
  const { page, popup } = await openPopup(commonModal, { onConfirm: () => confirmed++ })
  const open = (...texts: Parameters<typeof popup.commonModalOpen>) => {
    popup.commonModalOpen(...texts)
    return page.settle()
  }
  await open()
  expect(page.text).toBe('提示内容取消确定')
  await open({ content: '确定同意？', confirmText: '' })
  expect(page.text).toBe('提示确定同意？取消确定')
  await page.tap('取消')
  expect(confirmed).toBe(0)
  await open()
  expect(page.text).toBe('提示确定同意？取消确定')
  await page.tap('确定')
  expect([confirmed, page.has('确定同意？')]).toEqual([1, false])
})

test.each([
  ['确定', ['success', 'confirm']],
  ['取消', ['fail', 'cancel']],
])('showModal answered by %s', async (by, expected) => {
  const heard: string[] = []
  const hear = (name: string) => () => void heard.push(name)
  const { page, popup } = await openPopup(showModal, { onConfirm: hear('confirm'), onCancel: hear('cancel') })
  popup.open({ content: '确认删除？', success: hear('success'), fail: hear('fail') })
  await page.settle()
  document.querySelector<HTMLElement>('.mask')!.click()
  expect(heard).toEqual([])
  await page.tap(by)
  expect([heard, page.has('确认删除？')]).toEqual([expected, false])
})

test.each([
  [{}, '提示取消确定'],
  [{ title: '', content: '内容' }, '内容取消确定'],
  [{ title: '当前版本过低', showCancel: false, confirmText: '更新' }, '当前版本过低更新'],
])('showModal starts from its usual texts each time: %o', async (options, text) => {
  const { page, popup } = await openPopup(showModal)
  popup.open({ title: '先前', content: '先前', cancelText: '不' })
  popup.open(options)
  await page.settle()
  expect(page.text).toBe(text)
})

/** A page with two popups, the second of which opens the first. */
function openTwo() {
  const open = reactive({ dates: false, filter: false })
  const sheet = (name: keyof typeof open, content: string) =>
    h(
      Sheet,
      {
        title: name,
        modelValue: open[name],
        'onUpdate:modelValue': now => {
          open[name] = now
        },
      },
      () => h('button', { onClick: () => Object.assign(open, { dates: true }) }, content),
    )
  return openHolder(() => [
    sheet('dates', '确定'),
    sheet('filter', '起始时间'),
    h('button', { onClick: () => Object.assign(open, { filter: true }) }, '筛选'),
  ])
}

test('a popup opened from another one lies above it, wherever it stands in its page', async () => {
  const page = await openTwo()
  await page.tapAll('筛选', '起始时间')
  expect(page.text).toBe('dates确定')
  await page.tap('关闭')
  expect(page.text).toBe('filter起始时间')
})

test('the focus goes to what opens and back to where it was; nothing else can be reached meanwhile', async () => {
  const page = await openTwo()
  const tap = async (text: string) => {
    page.find(text).focus()
    await page.tap(text)
  }
  const focused = () => document.activeElement!.getAttribute('aria-label') ?? document.activeElement!.textContent
  const reached = () => [...document.querySelectorAll('button')].filter(one => !one.closest('[inert]')).length
  await tap('筛选')
  expect([focused(), reached()]).toEqual(['filter', 2])
  await tap('起始时间')
  expect([focused(), reached()]).toEqual(['dates', 2])
  void ask({ content: '确认删除？', showCancel: false })
  await page.settle()
  expect([focused(), reached()]).toEqual(['确认删除？确定', 1])
  const back: unknown[] = []
  for (let step = 0; step < 3; step++) {
    backKey()
    await page.settle()
    back.push(focused())
  }
  expect([back, reached()]).toEqual([['dates', '起始时间', '筛选'], 1])
})
