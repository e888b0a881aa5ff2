import { beforeEach, expect, test, vi } from 'vitest'
import { defineAsyncComponent, defineComponent, h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import Sheet from '@/components/popups/Sheet.vue'
import { onBack, onShow } from './usePage'

let broken = true
const content = () => {
  if (broken) throw new Error('no record')
  return '内容'
}
const part = (setup: () => () => unknown) => defineComponent({ setup })
const ready = part(() => {
  const text = content()
  return () => text
})
const drawn = part(() => content)

beforeEach(() => {
  broken = true
  // each failure is written down
  vi.spyOn(console, 'error').mockReturnValue()
})

test.each([
  ['in its setup', ready],
  ['when it is drawn', drawn],
  ['in a part that comes later', defineAsyncComponent(async () => ready)],
  ['for want of a part', defineAsyncComponent(async () => (content() ? drawn : ready))],
])('a page that fails %s can be tried again', async (_, inner) => {
  let shown = 0
  const page = await openHolder(
    part(() => {
      onShow(() => shown++)
      return () => h(inner)
    }),
  )
  expect(page.text).toBe('页面加载失败 重新加载')
  await page.tap('重新加载')
  expect(page.text).toBe('页面加载失败 重新加载')
  broken = false
  shown = 0
  await page.tap('重新加载')
  expect([page.text, shown]).toEqual(['内容', 1])
})

test('a tap that fails leaves the page as it stands; one that fails as it changes can be left', async () => {
  const loaded = ref(false)
  const page = await openHolder(
    part(() => {
      onBack(() => true)
      return () => [h('button', { onClick: content }, '保存'), loaded.value ? content() : '订单']
    }),
  )
  await page.tap('保存')
  expect(page.text).toBe('保存订单')
  loaded.value = true
  await page.settle()
  expect(page.has('重新加载')).toBe(true)
  await page.tap('返回')
  expect(page.route).toBe('pages/opener')
})

test.each([
  ['', () => h('p', content())],
  [' in a part of it', () => h(ready)],
])('a popup that fails%s closes, and the page keeps what was typed', async (_, inner) => {
  const open = ref(false)
  const page = await openHolder(() => [
    h('label', ['备注', h('input')]),
    h('button', { onClick: () => (open.value = true) }, '选择'),
    h(
      Sheet,
      { name: '内容', modelValue: open.value, keep: true, 'onUpdate:modelValue': now => (open.value = now!) },
      inner,
    ),
  ])
  await page.type('备注', '过敏')
  await page.tap('选择')
  expect([page.toast, page.has('备注'), page.field('备注').value]).toEqual(['加载失败', true, '过敏'])
  broken = false
  await page.tap('选择')
  expect(page.has('内容')).toBe(true)
})
