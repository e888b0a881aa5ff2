import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { defineComponent } from 'vue'
import { answer, type Failure, fail, heldBack, refuse } from '#demo/kit'
import { inTurn } from '#demo/kit/inTurn'
import { requestsUnderWay } from '#demo/kit/testSetup'
import {
  definePages,
  feedback,
  hideToast,
  LOST,
  openPage,
  relaunch,
  showLoading,
  stack,
  topPage,
  unlessLost,
  write,
} from '@/shell'
import { get, strict } from './endpoint'
import { isRefusal, NO_NETWORK } from './Service'

const loose = get<{ id: number }, string>('ym', '/test/loose')
const firm = get<{ id: number }, string>('ym', '/test/firm', strict)

const later = setTimeout

/** Lets everything go on that isn't held back, however busy the machine is. */
async function pause() {
  for (let quiet = 0; quiet < 10; quiet++) {
    await new Promise(resolve => later(resolve))
    if (requestsUnderWay() > heldBack()) quiet = -1
  }
}

/** How a call ended, told apart from one that never does. */
async function outcome(call: Promise<unknown>) {
  return await Promise.race([
    call.then(
      reply => ['resolved', reply],
      reply => ['rejected', reply],
    ),
    pause().then(() => ['pending']),
  ])
}

beforeEach(async () => {
  const page = defineComponent(() => () => null)
  definePages({ find: async () => page, tabs: [], quit() {} })
  await relaunch('pages/home/home')
  hideToast()
  answer(loose, ({ id }) => `${id}`)
  answer(firm, ({ id }) => (`${id}` === '0' ? refuse('没有') : `${id}`))
})
afterEach(() => {
  vi.useRealTimers()
})

// first, while no other test has met an expired sign-in
test('an expired sign-in leads to the sign-in page once in five seconds', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  fail(loose, { status: 401 })
  const visited: string[] = []
  for (const wait of [0, 0, 4900, 200]) {
    vi.advanceTimersByTime(wait)
    await relaunch('pages/home/home')
    void loose({ id: 1 })
    await pause()
    visited.push(stack.map(page => page.route).join())
  }
  const [home, signIn] = ['pages/home/home', 'pages/singStore-login/index']
  expect(visited).toEqual([signIn, home, home, signIn])
  vi.advanceTimersByTime(5000)
})

test.each([
  ['of an earlier sign-in', 'new', 'pages/home/home', 'home/home'],
  ['of this one', 'old', 'pages/home/home', 'singStore-login/index'],
  ['while somebody signs in', 'old', 'pages/singStore-login/index', 'singStore-login/index singStore-login/register'],
])('a late 401 to a request %s', async (_, token, route, expected) => {
  write('token_key', 'old')
  fail(loose, { status: 401, delay: 20 })
  void loose({ id: 1 })
  await relaunch(route)
  if (route.endsWith('login/index')) await openPage('register')
  write('token_key', token)
  const open = topPage()
  while (requestsUnderWay()) await new Promise(resolve => later(resolve))
  await pause()
  expect(stack.map(page => page.route.replace('pages/', '')).join(' ')).toBe(expected)
  expect(open === topPage()).toBe(expected !== 'singStore-login/index')
})

test.each(['<html>502</html>', 'null', '7', '{"error":"Internal Server Error"}'])(
  'a server error that says %s is a refusal',
  async body => {
    vi.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(body, { status: 500 }))
    const [ended, reply] = await outcome(firm({ id: 1 }))
    expect([ended, isRefusal(reply), feedback.toast?.text]).toEqual(['rejected', true, NO_NETWORK])
    vi.restoreAllMocks()
  },
)

test('the answer is the whole body; a GET sends its record as query', async () => {
  expect(await loose({ id: 7 })).toMatchObject({ code: 0, data: '7' })
})

test.each([
  ['120', 120],
  ['{"code":0,"records":[{"id":1}],"total":1}', { records: [{ id: 1 }], total: 1 }],
])('a body that says %s is data without its envelope', async (body, data) => {
  vi.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(body))
  expect(await firm({ id: 1 })).toMatchObject({ code: 0, data })
  vi.restoreAllMocks()
})

test.each(['null', '""'])('a body that says %s is none: a strict caller gets it too', async body => {
  vi.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(body))
  expect(await outcome(firm({ id: 1 }))).toEqual(['resolved', { code: '' }])
  vi.restoreAllMocks()
})

test('a request that the phone never gives up is lost when its time is up', async () => {
  const clock = new AbortController()
  vi.spyOn(AbortSignal, 'timeout').mockReturnValueOnce(clock.signal)
  vi.spyOn(globalThis, 'fetch').mockReturnValueOnce(new Promise(() => {}))
  const saving = unlessLost(() => firm({ id: 1 }))
  expect((await outcome(saving))[0]).toBe('pending')
  clock.abort()
  expect(await outcome(saving)).toEqual(['resolved', LOST])
  expect(feedback.toast?.text).toBe(NO_NETWORK)
  vi.restoreAllMocks()
})

test('the token travels as bearer; without one there is no header at all', async () => {
  const spy = vi.spyOn(globalThis, 'fetch')
  await loose({ id: 1 })
  write('token_key', 'abc')
  await loose({ id: 1 })
  expect(spy.mock.calls.map(([url, init]) => [url, init?.headers])).toEqual([
    ['/api/ym/test/loose?id=1', {}],
    ['/api/ym/test/loose?id=1', { Authorization: 'Bearer abc' }],
  ])
  spy.mockRestore()
})

describe('what a caller and its user get', () => {
  const cases: [string, typeof loose, Failure, string, string][] = [
    ['a refusal of a loose call', loose, { msg: '忙' }, 'resolved', ''],
    ['a refusal of a strict call', firm, { msg: '忙' }, 'rejected', '忙'],
    ['a reason in `message`', firm, { message: '忙' }, 'rejected', '忙'],
    ['an empty body', firm, 'empty', 'resolved', ''],
    ['an unreachable service', loose, { status: 502 }, 'pending', NO_NETWORK],
    ['no reply', loose, 'silent', 'pending', NO_NETWORK],
    ['no reply to a strict call', firm, 'silent', 'pending', NO_NETWORK],
  ]
  test.each(cases)('%s', async (_, endpoint, how, ended, told) => {
    fail(endpoint, how)
    expect((await outcome(endpoint({ id: 1 })))[0]).toBe(ended)
    expect(feedback.toast?.text ?? '').toBe(told)
  })

  test.each([{ status: 401 }, { status: 502 }, 'silent'] as Failure[])(
    '%o never leaves a masked indicator',
    async how => {
      fail(loose, how)
      showLoading('加载中', true)
      await outcome(loose({ id: 1 }))
      expect(feedback.loading).toBeNull()
    },
  )
})

test.each([{ status: 502 }, 'silent'] as Failure[])(
  '%o on the splash opens the sign-in page without a word',
  async how => {
    await relaunch('pages/splash/splash')
    fail(loose, how)
    await outcome(loose({ id: 1 }))
    expect(stack.map(page => page.route)).toEqual(['pages/singStore-login/index'])
    expect(feedback.toast).toBeNull()
  },
)

describe('a lock comes free with its own request only', () => {
  test('not with another’s', async () => {
    fail(loose, { delay: 300 })
    fail(firm, 'silent')
    const saving = unlessLost(() => loose({ id: 1 }))
    void firm({ id: 1 })
    expect((await outcome(saving))[0]).toBe('pending')
    expect(await saving).toMatchObject({ code: 0 })
  })

  test('also with one that it sent after an earlier answer', async () => {
    fail(firm, 'silent')
    const lose = () => firm({ id: 1 })
    const nothing = () => null
    const saving = unlessLost(() => inTurn(nothing, () => loose({ id: 1 }), nothing, lose))
    const loading = unlessLost(() => inTurn(nothing, lose))
    expect(await outcome(saving)).toEqual(['resolved', LOST])
    expect(await outcome(loading)).toEqual(['resolved', LOST])
  })

  test('whatever it has awaited before', async () => {
    fail(firm, 'silent')
    const ways = {
      timer: () => new Promise(resolve => later(resolve, 5)),
      file: () => new Blob(['a']).text(),
      import: () => import('./settings'),
      failure: () => Promise.reject(new Error()).catch(() => {}),
    }
    const lose = () => firm({ id: 1 })
    const locks = Object.values(ways).map(way => unlessLost(() => inTurn(() => loose({ id: 1 }), way, lose)))
    expect(await Promise.all(locks)).toEqual(locks.map(() => LOST))
  })

  test('not while another of its own is under way', async () => {
    fail(loose, { delay: 300 })
    fail(firm, 'silent')
    const loading = unlessLost(() => Promise.all([loose({ id: 1 }), firm({ id: 1 })]))
    expect((await outcome(loading))[0]).toBe('pending')
    expect(await loading).toBe(LOST)
  })
})
