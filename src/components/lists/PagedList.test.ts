import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { h } from 'vue'
import type { ApiReply } from '@/common/net/Service'
import { feedback } from '@/shell/feedback'
import { requestOfWork } from '@/shell/work'
import PagedList from './PagedList.vue'

/** Requests that a test answers, refuses or loses when it likes. */
let asked: { page: number; answer: (rows: string[] | ApiReply<null>) => Promise<void>; lose: () => Promise<void> }[] =
  []
let reachEnd = () => {}

const later = setTimeout
const drained = async () => {
  await new Promise(resolve => later(resolve, 5))
  await flushPromises()
}

function load(page: number) {
  const work = requestOfWork()
  return new Promise<ApiReply<string[]>>(resolve =>
    asked.push({
      page,
      answer(rows) {
        work.answer(() => resolve((Array.isArray(rows) ? { code: 0, data: rows } : rows) as ApiReply<string[]>))
        return drained()
      },
      lose() {
        work.lose()
        return drained()
      },
    }),
  )
}

beforeEach(() => {
  asked = []
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(seen: (entries: { isIntersecting: boolean }[]) => void) {
        reachEnd = () => seen([{ isIntersecting: true }])
      }
      observe() {}
      disconnect() {}
    },
  )
})
afterEach(() => vi.unstubAllGlobals())

const list = (props: object = {}) =>
  mount(PagedList, {
    props: { load, size: 2, ...props },
    slots: { default: ({ item }) => h('p', `${item}`) },
  })
const rows = (wrapper: ReturnType<typeof list>) =>
  wrapper
    .findAll('p')
    .map(row => row.text())
    .join(' ')

test('asks for the next page once per arrival at the end, and for none after a short one', async () => {
  const wrapper = list()
  await asked[0]!.answer(['a', 'b'])
  reachEnd()
  reachEnd()
  await asked[1]!.answer(['c'])
  reachEnd()
  expect([rows(wrapper), asked.map(({ page }) => page)]).toEqual(['a b c', [1, 2]])
})

test('a late answer to an older question doesn’t count', async () => {
  const wrapper = list({ filter: 'one' })
  await wrapper.setProps({ filter: 'two' })
  await asked[1]!.answer(['new'])
  await asked[0]!.answer(['old'])
  expect(rows(wrapper)).toBe('new')
})

test('rows stay when a reload fails, and go when they would stand under a new name', async () => {
  const wrapper = list({ filter: 'one' })
  await asked[0]!.answer(['a'])
  void wrapper.vm.reload()
  await asked[1]!.lose()
  expect(rows(wrapper)).toBe('a')
  await wrapper.setProps({ filter: 'two' })
  expect(rows(wrapper)).toBe('a')
  await asked[2]!.answer({ code: 500, msg: '系统繁忙', data: null })
  expect([rows(wrapper), feedback.toast?.text]).toEqual(['', '系统繁忙'])
  await wrapper.get('button').trigger('click')
  await asked[3]!.answer(['b'])
  expect(rows(wrapper)).toBe('b')
})

test('a page that got no answer is asked for again, not the one after it', async () => {
  const wrapper = list()
  await asked[0]!.answer(['a', 'b'])
  reachEnd()
  await asked[1]!.lose()
  await wrapper.get('button').trigger('click')
  await asked[2]!.answer(['c'])
  expect([rows(wrapper), asked.map(({ page }) => page)]).toEqual(['a b c', [1, 2, 2]])
})
