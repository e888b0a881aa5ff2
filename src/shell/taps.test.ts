import { expect, test, vi } from 'vitest'
import { type Component, h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import Sheet from '@/components/popups/Sheet.vue'
import { ask, hideToast, toast } from './feedback'
import { goBack, openPage } from './pages'
import { overPage } from './phone/overPage'
import { watchTaps } from './taps'

const takesNone = () => document.documentElement.classList.contains('hurried')

async function openSheet() {
  const open = ref(true)
  const page = await openHolder(() =>
    h(Sheet as Component, { modelValue: open.value, 'onUpdate:modelValue': (now: boolean) => (open.value = now) }, () =>
      h('button', { onClick: () => (open.value = false) }, '确认'),
    ),
  )
  return { page, close: () => page.tap('确认') }
}

async function openQuestion() {
  const page = await openHolder(() => h('button', '提交'))
  void ask({ content: '确认删除？' })
  await page.settle()
  return { page, close: () => page.tap('确定') }
}

async function openMessage() {
  const page = await openHolder(() => h('button', '提交'))
  toast({ text: '创建成功', duration: 5000, mask: true })
  return { page, close: hideToast }
}

async function openScanner() {
  const page = await openHolder(() => h('button', '提交'))
  return { page, close: overPage(() => {}).left }
}

test.each([
  ['page', async () => ({ page: await openHolder(() => '订单'), close: () => goBack() })],
  ['popup', openSheet],
  ['question', openQuestion],
  ['scanner', openScanner],
  ['message that blocks taps', openMessage],
])('what a %s has covered takes no tap for a moment', async (_, open) => {
  const { page, close } = await open()
  await page.wait(1000)
  expect(takesNone()).toBe(false)
  await close()
  expect(takesNone()).toBe(true)
  await page.wait(300)
  expect(takesNone()).toBe(true)
  await page.wait(50)
  expect(takesNone()).toBe(false)
})

test('what a tap has opened takes no second one of the same hurry; what opens by itself is free', async () => {
  watchTaps()
  const page = await openHolder(() => h('button', { onClick: () => openPage('pages/detail') }, '订单'))
  await page.wait(1000)
  await page.tap('订单')
  expect(takesNone()).toBe(true)
  await page.wait(350)
  expect(takesNone()).toBe(false)
  const now = performance.now()
  vi.spyOn(performance, 'now').mockReturnValue(now + 1000)
  await openPage('pages/next')
  expect(takesNone()).toBe(false)
  vi.restoreAllMocks()
})

test('a finger that comes down too early taps nothing, however late it lifts', async () => {
  watchTaps()
  const tapped = vi.fn()
  const page = await openHolder(() => h('button', { onClick: tapped }, '删除'))
  await openPage('pages/next')
  goBack()
  await page.settle()
  const gone = performance.now()
  const press = (from: number, to: number, detail = 1) => {
    for (const [type, after] of Object.entries({ pointerdown: from, click: to })) {
      const event = new MouseEvent(type, { bubbles: true, detail })
      Object.defineProperties(event, { isTrusted: { value: true }, timeStamp: { value: gone + after } })
      document.querySelector('.frame:not(.covered) button')!.dispatchEvent(event)
    }
  }
  press(100, 400)
  expect(tapped).not.toHaveBeenCalled()
  press(400, 450)
  expect(tapped).toHaveBeenCalledTimes(1)
  const byKey = 0
  press(100, 500, byKey)
  expect(tapped).toHaveBeenCalledTimes(2)
})

test('a label hands its tap on to its field, hurried as that is', async () => {
  watchTaps()
  const tapped = vi.fn()
  // here the hand-over is the test's own
  const onClick = (event: Event) => event.preventDefault()
  const page = await openHolder(() => h('label', { onClick }, ['同意', h('input', { onClick: tapped })]))
  await page.wait(1000)
  const timeStamp = performance.now() + 5000
  for (const name of ['label', 'input']) {
    const event = new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1 })
    Object.defineProperties(event, { isTrusted: { value: true }, timeStamp: { value: timeStamp } })
    document.querySelector(`.frame:not(.covered) ${name}`)!.dispatchEvent(event)
  }
  expect(tapped).toHaveBeenCalledTimes(1)
})
