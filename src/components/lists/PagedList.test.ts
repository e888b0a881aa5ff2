import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import type { ApiReply } from '@/common/net/Service'
import noDate from '@/components/loading/noDate.vue'
import { feedback, goBack, openPage, requestOfWork } from '@/shell'
import PagedList from './PagedList.vue'
import { asItCame, type ListReply } from './rowsOf'
import TabStrip from './TabStrip.vue'
import { useTapped } from './useTapped'

/** Requests that a test answers, refuses or loses when it likes. */
let asked: { page: number; answer: (rows: string[] | ApiReply<null>) => Promise<void>; lose: () => Promise<void> }[] =
  []
let reachEnd = () => {}

const later = setTimeout
const drained = async () => {
  await new Promise(resolve => later(resolve, 5))
  // a screenful is drawn first, what follows some frames later
  for (let frames = 0; frames < 4; frames++) await new Promise(requestAnimationFrame)
  await flushPromises()
}

function load(page: number) {
  const work = requestOfWork()
  return new Promise<ApiReply<string[]>>(resolve =>
    asked.push({
      page,
      answer(rows) {
        resolve((Array.isArray(rows) ? { code: 0, data: rows } : rows) as ApiReply<string[]>)
        work.answer()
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
const rows = (wrapper: { findAll(tag: string): { text(): string }[] }) =>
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

test('an answer without data empties a list only under another name', async () => {
  const wrapper = list({ filter: 'one' })
  await asked[0]!.answer(['a'])
  void wrapper.vm.reload()
  await asked[1]!.answer({ code: 0 } as ApiReply<null>)
  expect(rows(wrapper)).toBe('a')
  await wrapper.setProps({ filter: 'two' })
  await asked[2]!.answer({ code: 0 } as ApiReply<null>)
  expect(rows(wrapper)).toBe('')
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

test('pages that are asked for again side by side may come in any order', async () => {
  const wrapper = list()
  for (const page of [['a', 'b'], ['c', 'd'], ['e']]) {
    await asked.at(-1)!.answer(page)
    reachEnd()
  }
  void wrapper.vm.reload()
  await asked[3]!.answer(['A', 'B'])
  expect(asked.slice(3).map(({ page }) => page)).toEqual([1, 2, 3])
  await asked[5]!.answer(['E'])
  expect(rows(wrapper)).toBe('a b c d e')
  await asked[4]!.answer(['C', 'D'])
  expect(rows(wrapper)).toBe('A B C D E')
})

interface Customer {
  id: number
  name: string
}

/** Customers on a server that holds as many as it likes, two to a page. */
function serverOf(all: Customer[], total = true) {
  const server = { all, asked: [] as number[], failing: 0 }
  const ask = async (page: number, keyword: string): Promise<ListReply<Customer>> => {
    server.asked.push(page)
    if (page === server.failing) return { code: 500, msg: '系统繁忙', data: null }
    const found = server.all.filter(({ name }) => name.includes(keyword))
    return { code: 0, data: { records: found.slice(page * 2 - 2, page * 2), total: total ? found.length : undefined } }
  }
  return { server, ask }
}
const people = (names: string) => [...names].map((name, id) => ({ id, name }))

/** A row that can be unfolded. */
const Folded = defineComponent({
  props: { name: String },
  setup(props) {
    const open = ref(false)
    return () => h('p', { onClick: () => (open.value = !open.value) }, `${props.name}${open.value ? '!' : ''}`)
  },
})

function listOfPeople(load: (page: number, keyword: string) => Promise<ListReply<Customer>>, props: object = {}) {
  return mount(PagedList<Customer>, {
    props: { load, size: 2, ...props },
    slots: { default: ({ item }: { item: Customer }) => h(Folded, { name: item.name }) },
    global: { components: { noDate } },
  })
}

async function scrollTwice() {
  for (let times = 0; times < 2; times++) {
    await drained()
    reachEnd()
  }
  await drained()
}

test('a reload asks for all pages that stand there, and swaps them at once', async () => {
  const { server, ask } = serverOf(people('abcdef'))
  const wrapper = listOfPeople(ask)
  await scrollTwice()
  expect([rows(wrapper), server.asked]).toEqual(['a b c d e f', [1, 2, 3]])

  server.failing = 2
  server.all = server.all.slice(1)
  await wrapper.vm.reload()
  await drained()
  expect([rows(wrapper), feedback.toast?.text]).toEqual(['a b c d e f', '系统繁忙'])

  server.failing = 0
  server.asked = []
  await wrapper.vm.reload()
  await drained()
  expect([rows(wrapper), server.asked]).toEqual(['b c d e f', [1, 2, 3]])

  // the last row that the user has seen is two pages further down by now
  server.all = [...people('xyz').map(one => ({ ...one, id: one.id + 10 })), ...server.all]
  await wrapper.vm.reload()
  await drained()
  expect(rows(wrapper)).toBe('x y z b c d e f')
})

test.each([
  ['came', 'xabcdef', 'x a b c d e f'],
  ['went', 'bcdef', 'b c d e f'],
  ['moved to the end', 'bcdefa', 'b c d e f a'],
])('a row that %s while the list is read leaves no doubles and no gaps', async (_, now, shown) => {
  const known = people('abcdefx')
  const { server, ask } = serverOf(people('abcdef'))
  const wrapper = listOfPeople(ask)
  await drained()
  reachEnd()
  await drained()
  server.all = [...now].map(name => known.find(one => one.name === name)!)
  await scrollTwice()
  expect(rows(wrapper)).toBe(shown)
})

test('a row that went leaves no gap either when the rows before couldn’t be asked for at once', async () => {
  const { server, ask } = serverOf(people('abcdefg'))
  const wrapper = listOfPeople(ask)
  await scrollTwice()
  server.all = server.all.slice(1)
  server.failing = 1
  await scrollTwice()
  expect(rows(wrapper)).toBe('a b c d e f')
  server.failing = 0
  await wrapper.get('button').trigger('click')
  await drained()
  expect(rows(wrapper)).toBe('b c d e f g')
})

test('a row that goes between the pages of a reload leaves no gap', async () => {
  const { server, ask } = serverOf(people('abcdefg'))
  const wrapper = listOfPeople(async (page, keyword) => {
    const reply = await ask(page, keyword)
    if (page === 1 && server.asked.length === 4) server.all = server.all.slice(1)
    return reply
  })
  await scrollTwice()
  await wrapper.vm.reload()
  await drained()
  expect([rows(wrapper), server.asked.slice(3)]).toEqual(['b c d e f g', [1, 2, 3, 1, 2, 3]])
})

test('a reload comes to its end also where the server counts each page by itself', async () => {
  const { server, ask } = serverOf(people('abcdef'))
  const wrapper = listOfPeople(async (page, keyword) => {
    const { data, ...reply } = await ask(page, keyword)
    return { ...reply, data: { ...(data as object), total: 9 - page } }
  })
  await scrollTwice()
  server.asked = []
  await wrapper.vm.reload()
  await drained()
  expect([rows(wrapper), server.asked.length < 10]).toEqual(['a b c d e f', true])
})

test('where the server tells no total, a row that was pushed on stands there once', async () => {
  const { server, ask } = serverOf(people('abcd'), false)
  const wrapper = listOfPeople(ask)
  await drained()
  server.all = [{ id: 9, name: 'x' }, ...server.all]
  await scrollTwice()
  expect(rows(wrapper)).toBe('x a b c d')
})

test('a row that comes on a server that knows no pages doubles nothing', async () => {
  let all = people('abc')
  const wrapper = listOfPeople(async () => ({ code: 0, data: all }))
  await drained()
  all = [{ id: 9, name: 'x' }, ...all]
  await scrollTwice()
  expect(rows(wrapper)).toBe('x a b c')
})

test('a list that is read to its end loads anew also where the server has nothing to say of its last page', async () => {
  const { server, ask } = serverOf(people('abcd'), false)
  const wrapper = listOfPeople(async page => (page > 2 ? { code: 0, data: null } : ask(page, '')))
  await scrollTwice()
  server.all = people('ABCD')
  await wrapper.vm.reload()
  await drained()
  expect(rows(wrapper)).toBe('A B C D')
})

test('what the page takes out while others are on their way stays out, and leaves no gap', async () => {
  const { server, ask } = serverOf(people('abcdef'), false)
  let hold: Promise<void> | undefined
  const wrapper = listOfPeople(async (page, keyword) => {
    const reply = await ask(page, keyword)
    await hold
    return reply
  })
  await drained()
  let release = () => {}
  hold = new Promise(resolve => {
    release = resolve
  })
  server.all = server.all.slice(1)
  reachEnd()
  wrapper.vm.rows = wrapper.vm.rows.filter(({ name }) => name !== 'a')
  release()
  await drained()
  expect(rows(wrapper)).toBe('b c d e')
})

test('rows that look alike all stand there; such a list begins anew once, and then again after a search', async () => {
  const alike = [...'abacadae'].map(name => ({ id: name.charCodeAt(0), name }))
  const { server, ask } = serverOf(alike, false)
  const wrapper = listOfPeople(ask)
  await scrollTwice()
  await scrollTwice()
  expect([rows(wrapper), server.asked]).toEqual(['a b a c a d a e', [1, 2, 1, 2, 3, 4, 5]])
  server.asked = []
  wrapper.vm.find('')
  await scrollTwice()
  expect([rows(wrapper), server.asked]).toEqual(['a b a c a d', [1, 2, 1, 2, 3]])
})

test.each<[string, (found: Customer[], page: number) => object | null, string, number[]]>([
  [
    'leaves out a row that it has lost',
    (all, page) => ({ records: all.slice(page * 2 - 2, page * 2).filter(({ name }) => name !== 'c'), total: 5 }),
    'a b d e',
    [1, 2, 3, 4],
  ],
  [
    'gives fewer rows than it is asked for',
    (all, page) => ({ records: all.slice(page - 1, page), total: '3' }),
    'a b c',
    [1, 2, 3],
  ],
  [
    'counts nothing',
    (all, page) => ({ records: all.slice(page * 2 - 2, page * 2), total: null }),
    'a b c d e',
    [1, 2, 3],
  ],
  ['knows no pages', all => ({ records: all }), 'a b c d e', [1, 2]],
  [
    'has the same rows on two pages',
    (all, page) => ({ records: page < 3 ? all.slice(0, 2) : [], total: 4 }),
    'a b a b',
    [1, 2, 1, 2, 3],
  ],
  ['has no list', () => ({ records: { a: 1 }, total: 3 }), '', [1]],
  ['has nothing', () => null, '', [1]],
  [
    'has nothing after its first page',
    (all, page) => (page > 1 ? null : { records: all.slice(0, 2), total: 5 }),
    'a b',
    [1, 2],
  ],
])('where the server %s, all rows come and the list ends', async (_, answer, shown, pages) => {
  const asked: number[] = []
  const wrapper = listOfPeople(async page => {
    asked.push(page)
    return { code: 0, data: answer(people('abcde'), page) } as ListReply<Customer>
  })
  for (let times = 0; times < 3; times++) await scrollTwice()
  expect([rows(wrapper), asked]).toEqual([shown, pages])
})

test('where the code doesn’t tell whether rows have come, those that have are shown; without any it has failed', async () => {
  const replies = [
    { code: 1, data: people('ab') },
    { code: 1, msg: '系统繁忙', data: null },
  ]
  const wrapper = listOfPeople(() => asItCame(Promise.resolve(replies.shift()!)), { size: 9 })
  await drained()
  await wrapper.vm.reload()
  await drained()
  expect([rows(wrapper), feedback.toast?.text]).toEqual(['a b', '系统繁忙'])
})

test('what is unfolded belongs to its row, not to its place', async () => {
  const { server, ask } = serverOf(people('abb'))
  const wrapper = listOfPeople(ask, { size: 9 })
  await drained()
  await wrapper.get('p').trigger('click')
  expect(rows(wrapper)).toBe('a! b')
  wrapper.vm.find('b')
  await drained()
  expect(rows(wrapper)).toBe('b b')
  wrapper.vm.find('')
  await drained()
  await wrapper.get('p').trigger('click')
  server.all = [{ id: 7, name: 'x' }, ...server.all]
  await wrapper.vm.reload()
  await drained()
  expect(rows(wrapper)).toBe('x a!')
})

test('a keyword that the page takes back leaves the search bar too, and the rows are asked for once', async () => {
  const { server, ask } = serverOf(people('abc'))
  const wrapper = listOfPeople(ask, { search: '搜索', keyword: 'b' })
  await drained()
  const word = () => wrapper.get('input').element.value
  expect([word(), rows(wrapper)]).toEqual(['b', 'b'])
  await wrapper.setProps({ keyword: '' })
  await drained()
  expect([word(), rows(wrapper), server.asked]).toEqual(['', 'a b', [1, 1]])
})

test('a filter that changes several times in a row empties the list at once and asks once', async () => {
  const { server, ask } = serverOf(people('ab'))
  const wrapper = listOfPeople(ask, { filter: 1, settle: 20 })
  await drained()
  await wrapper.setProps({ filter: 2 })
  await wrapper.setProps({ filter: 3 })
  expect([rows(wrapper), server.asked]).toEqual(['', [1]])
  await new Promise(resolve => later(resolve, 30))
  await drained()
  expect([rows(wrapper), server.asked]).toEqual(['a b', [1, 1]])
})

test('a fresh list loads as the page opens, at each return, and also where it comes later, as behind a second tab', async () => {
  const asked = vi.fn(async () => ({ code: 0, data: [] }))
  const second = ref(false)
  const list = () => h(PagedList<Customer>, { load: asked, fresh: true }, { default: () => null })
  const page = await openHolder(() => [list(), second.value && list()])
  expect(asked).toHaveBeenCalledTimes(1)
  second.value = true
  await page.settle()
  expect(asked).toHaveBeenCalledTimes(2)
  await openPage('pages/above')
  await page.settle()
  goBack()
  await page.settle()
  expect(asked).toHaveBeenCalledTimes(4)
})

test('a tap on the tab that is chosen already loads its rows anew', async () => {
  const page = await openHolder({
    setup() {
      const { chosen, asked: tapped } = useTapped('a')
      const tabs = ['a', 'b'].map(code => ({ code, name: `标签${code}` }))
      const ask = async () => ({ code: 0, data: [`${chosen.value}${++count}`] })
      let count = 0
      return () => [
        h(TabStrip<string>, { tabs, modelValue: chosen.value, 'onUpdate:modelValue': code => (chosen.value = code) }),
        h(
          PagedList,
          { load: ask, asked: tapped.value },
          { default: ({ item }: { item: unknown }) => h('p', `${item}`) },
        ),
      ]
    },
  })
  await page.tapAll('标签b', '标签b')
  expect(page.has('b3')).toBe(true)
})
