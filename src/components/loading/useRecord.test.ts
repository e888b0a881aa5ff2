import { expect, test } from 'vitest'
import { h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { changed } from '@/common/changes'
import type { ApiReply } from '@/common/net/Service'
import { feedback, goBack, openPage } from '@/shell'
import Loaded from './Loaded.vue'
import { useRecord } from './useRecord'

/** A page with the takings of a store, on a server that answers as it is told. */
async function openTakings(options: Partial<Parameters<typeof useRecord<string>>[1]> = {}) {
  const store = ref('西湖店')
  const server = { reply: undefined as Promise<ApiReply<string>> | undefined, asked: 0 }
  const page = await openHolder({
    setup() {
      const takings = useRecord<string>(
        () => {
          server.asked++
          return server.reply ?? Promise.resolve({ code: 0, data: `${store.value} ¥${server.asked}` })
        },
        { fresh: !options.edited, filter: () => store.value, waiting: '加载中~', ...options },
      )
      return () => h(Loaded<string>, { of: takings }, { default: ({ record }: { record: string }) => record })
    },
  })
  const show = async () => {
    await openPage('pages/above')
    await page.settle()
    goBack()
    await page.settle()
  }
  return { page, store, server, show }
}

const refusal = { code: 500, msg: '系统繁忙' } as ApiReply<string>

test('each show asks anew; a refusal leaves what stands there, but never under another name', async () => {
  const { page, store, server, show } = await openTakings({ refused: '' })
  expect(page.has('西湖店 ¥1')).toBe(true)
  await show()
  expect(page.has('西湖店 ¥2')).toBe(true)
  server.reply = Promise.resolve(refusal)
  await show()
  expect([page.has('西湖店 ¥2'), page.toast]).toEqual([true, '系统繁忙'])
  store.value = '滨江店'
  await page.settle()
  expect([page.has('¥'), page.has('重新加载')]).toEqual([false, true])
  server.reply = undefined
  await page.tap('重新加载')
  expect(page.has('滨江店 ¥')).toBe(true)
})

test('a count of none has come, too', async () => {
  const page = await openHolder({
    setup() {
      const waiting = useRecord<number>(async () => ({ code: 0, data: 0 }))
      return () => h(Loaded<number>, { of: waiting }, { default: ({ record }: { record: number }) => `${record} 单` })
    },
  })
  expect(page.text).toBe('0 单')
})

const nothing = { code: 0, data: null } as unknown as ApiReply<string>

test('an answer without data takes nothing away, but never stands under another name', async () => {
  const { page, store, server, show } = await openTakings()
  server.reply = Promise.resolve(nothing)
  await show()
  expect(page.has('西湖店 ¥1')).toBe(true)
  store.value = '滨江店'
  await page.settle()
  expect([page.has('¥'), page.has('重新加载')]).toEqual([false, true])
})

test('what is edited comes whole or not at all, and nothing loads over it', async () => {
  const { page, server, show } = await openTakings({ edited: true, fallback: undefined })
  changed()
  await show()
  expect([page.has('西湖店 ¥1'), server.asked]).toEqual([true, 1])
  server.reply = Promise.resolve(nothing)
  const other = await openHolder({
    setup() {
      const labels = useRecord<string>(() => server.reply!, { edited: true })
      return () => h(Loaded<string>, { of: labels }, { default: () => '保存' })
    },
  })
  expect([other.has('保存'), other.has('重新加载')]).toEqual([false, true])
})

test('what was there before a page above has sent something is asked for anew, once', async () => {
  const { page, server, show } = await openTakings({ fresh: false })
  await show()
  expect(server.asked).toBe(1)
  changed()
  await show()
  await show()
  expect([page.has('西湖店 ¥2'), server.asked]).toEqual([true, 2])
})

test('taps are taken while something else is asked for, also where nothing is said', async () => {
  const { page, store, server } = await openTakings({ waiting: undefined, masks: true })
  server.reply = new Promise(() => {})
  store.value = '滨江店'
  await page.settle()
  expect(feedback.loading?.mask).toBe(true)
})

test('there is one loading mark: the skeleton with its words at first, later the box', async () => {
  const { page, store, server } = await openTakings()
  const marks = () => [document.querySelector('.skeleton')?.textContent, page.loading]
  expect(marks()).toEqual([undefined, ''])
  let answer = (_: ApiReply<string>) => {}
  server.reply = new Promise(resolve => {
    answer = resolve
  })
  store.value = '滨江店'
  await page.settle()
  expect(marks()).toEqual([undefined, '加载中~'])
  answer(refusal)
  await page.settle()
  expect([page.has('系统繁忙'), ...marks()]).toEqual([true, undefined, ''])

  server.reply = new Promise(() => {})
  page.find('重新加载').click()
  await page.settle()
  expect(marks()).toEqual(['加载中~', ''])
})
