/*
 * Drives the page stack through the real `App`, mounted in a document, with tiny pages in place of
 * the app's own. Those pages note in `told` when they show and hide, and the tests compare that
 * log, the routes on the stack and the open questions with what is due. The stack, the tab pages
 * and the feedback are shared by all tests here, so the setup empties the first two, while tests
 * that leave a question or an indicator open clear it themselves. The later part holds answers
 * back by hand, to see what happens when the user has moved on before they come.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import { createApp, defineComponent, h, nextTick, ref } from 'vue'
import { aside, calledBack, inTurn } from '#demo/kit/inTurn'
import App from '@/App.vue'
import { offer, pageBelow } from '@/common/handBack'
import {
  ask,
  askSecret,
  choices,
  choose,
  feedback,
  hideLoading,
  hideToast,
  questions,
  showLoading,
  toast,
} from './feedback'
import {
  backKey,
  definePages,
  forgetTabs,
  goBack,
  openPage,
  pageAt,
  readRoute,
  relaunch,
  replacePage,
  stack,
  switchTab,
  tabPages,
  topPage,
} from './pages'
import { onBack, onHide, onShow, useQuery, useQueryRecord } from './usePage'
import { LOST, unlessLost } from './work'

let told: string[] = []
/**
 * What the form page answers when it is asked whether to hold a way back.
 */
let held = false
let quits = 0
let app: ReturnType<typeof createApp>

/**
 * Shaped like a loaded module, since `find` reads `default`. The given setup runs inside the
 * component's own, so that hooks such as `onBack` belong to that page.
 */
const page = (name: string, setup = () => {}) => ({
  default: defineComponent({
    setup() {
      onShow(() => told.push(`${name} shows`))
      onHide(() => told.push(`${name} hides`))
      setup()
      return () => h('p', name)
    },
  }),
})

/**
 * Tests add pages of their own here, and nothing takes them out again: a reused name would replace
 * the page for the tests after it.
 */
const files: Record<string, () => Promise<ReturnType<typeof page>>> = {
  'pages/a/list': async () => page('list'),
  'pages/a/detail/detail': async () => page('detail'),
  'pages/a/form': async () =>
    page('form', () =>
      onBack(() => {
        if (held) told.push('asked')
        return held
      }),
    ),
  'pages/a/twice': async () =>
    page('twice', () =>
      onBack(() => {
        // Runs while the page is being asked, so this inner way back isn't asked again. It closes
        // two pages, and the outer `goBack` then finds another page on top and stops.
        goBack(2)
        return true
      }),
    ),
  'pages/tab/home': async () => page('home'),
  'pages/tab/mine': async () => page('mine'),
}
const icon = defineComponent(() => () => null)
const routes = () => stack.map(one => one.route.split('/').at(-1)).join(' ')

beforeEach(async () => {
  definePages({
    // A route that isn't in the table gives undefined, which `openPage` meets with a warning and
    // no new page.
    find: async route => (await files[route]?.())?.default,
    tabs: [
      { route: 'pages/tab/home', text: '首页', icon },
      { route: 'pages/tab/mine', text: '我的', icon },
    ],
    quit: () => quits++,
  })
  document.body.innerHTML = '<div id="app"></div>'
  // Emptied in place, because the shell and this test hold the same array.
  stack.splice(0)
  tabPages.splice(0)
  held = false
  quits = 0
  app = createApp(App)
  app.mount('#app')
  await switchTab('/pages/tab/home')
  await nextTick()
  // Drops the line that the home page wrote on showing, so that each test's log begins with its
  // own steps.
  told = []
})

afterEach(() => app.unmount())

test('routes are one form, however they are written', () => {
  // The folder of the open page counts only for relative routes: from `pages/a/detail/detail`,
  // `../../` climbs out of `detail/` and `a/` to `pages/`.
  for (const [text, from, route] of [
    ['/pages/a/list', '', 'pages/a/list'],
    ['pages/a/list', 'pages/b/c', 'pages/a/list'],
    ['detail/detail', 'pages/a/list', 'pages/a/detail/detail'],
    ['./form', 'pages/a/list', 'pages/a/form'],
    ['../../tech/sign/sign', 'pages/a/detail/detail', 'pages/tech/sign/sign'],
  ] as const) {
    expect(readRoute(text, from).route).toBe(route)
  }
  // The text is split at `&` before it is decoded, so an encoded `%26` stays within its value.
  expect(readRoute('pages/a/list?id=7&name=a%26b').query).toEqual({ id: '7', name: 'a&b' })
})

test('pages show and hide in their order, and keep living below', async () => {
  await openPage('pages/a/list')
  await openPage('detail/detail')
  // A new page shows itself once it is mounted, and only a page that has shown notes that it
  // hides.
  await nextTick()
  goBack()
  await nextTick()
  expect(told).toEqual(['home hides', 'list shows', 'list hides', 'detail shows', 'detail hides', 'list shows'])
  expect(routes()).toBe('home list')
})

describe('going back', () => {
  test('a page may hold every way back, but not a replacement', async () => {
    await openPage('pages/a/form')
    held = true
    goBack()
    backKey()
    expect(told.filter(line => line === 'asked')).toHaveLength(2)
    expect(routes()).toBe('home form')
    // `replacePage` doesn't run the back hooks, so `held`, though still true, doesn't stop it.
    await replacePage('pages/a/list')
    expect(routes()).toBe('home list')
  })

  test('a way back that the page takes itself is not asked again', async () => {
    await openPage('pages/a/list')
    await openPage('pages/a/twice')
    // From home, list and twice, the hook's `goBack(2)` leaves home alone. If the outer call went
    // on as well, or the hook were asked again, the count would no longer be the page's own.
    goBack()
    expect(routes()).toBe('home')
  })

  test('stops at the bottom page; only the phone leaves the app from there', async () => {
    await openPage('pages/a/list')
    // With two pages open, 2 - 5 is raised to 1, so the bottom page stays. The next call finds
    // nothing to remove and changes nothing.
    goBack(5)
    goBack()
    expect([routes(), quits]).toEqual(['home', 0])
    backKey()
    expect(quits).toBe(1)
  })
})

test('the back key says no to what is asked, and only then leaves the page', async () => {
  await openPage('pages/a/list')
  // Both are open at once and not awaited, so that each press of the back key can close one of
  // them.
  const answers = [ask({ content: '确认删除？' }), choose(['日', '月'])]
  backKey()
  backKey()
  expect([await Promise.all(answers), routes()]).toEqual([[false, undefined], 'home list'])

  // A question that insists stays open on the back key, yet still uses the press up: the page
  // below doesn't close either.
  const keep = ask({ content: '是否保留？', insists: true })
  backKey()
  expect([questions.length, routes()]).toEqual([1, 'home list'])
  questions[0]!.answer('')
  expect(await keep).toBe(true)

  // A toast with a mask uses up the back key too. Only once it is hidden does the key reach the
  // page.
  toast({ text: '保存成功', mask: true })
  backKey()
  expect(routes()).toBe('home list')
  hideToast()
  backKey()
  expect(routes()).toBe('home')
})

test('a question isn’t covered by the loading indicator', async () => {
  const covered = () => document.body.textContent.includes('加载中')
  showLoading('加载中')
  void ask({ content: '确认删除？' })
  await nextTick()
  expect(covered()).toBe(false)
  backKey()
  await nextTick()
  // The indicator was never switched off, only kept out of sight, so it returns when the question
  // is gone.
  expect(covered()).toBe(true)
  hideLoading()
})

test('a secret that was typed goes with its question', async () => {
  // Looked up anew on each call, as the second question may have another element than the first.
  const typed = () => document.querySelector<HTMLInputElement>('input[type=password]')!
  const secret = { placeholder: '请输入管理员密码' }
  void askSecret({ secret })
  await nextTick()
  typed().value = 'demo2026'
  // Setting `value` from a script fires no event, so the app would not learn of the text without
  // this one.
  typed().dispatchEvent(new Event('input'))
  backKey()
  await nextTick()
  void askSecret({ secret })
  await nextTick()
  expect(typed().value).toBe('')
  backKey()
})

test('tab pages live until a relaunch or another sign-in', async () => {
  const home = topPage()
  await openPage('pages/a/list')
  await switchTab('pages/tab/mine')
  await switchTab('pages/tab/home')
  expect([topPage() === home, routes()]).toEqual([true, 'home'])
  // Only the list of kept tab pages is emptied; home stays on the stack until the next `switchTab`
  // finds no kept page and builds another.
  forgetTabs()
  await switchTab('pages/tab/home')
  expect(topPage()).not.toBe(home)
  await relaunch('pages/a/list')
  expect([routes(), tabPages.length]).toEqual(['list', 0])
})

test('a second tap on the same entry opens nothing, and an unknown route leaves the page as it is', async () => {
  // Both calls start with one page on the stack and the same route and query, so the second
  // matches the one under way and returns.
  await Promise.all([openPage('pages/a/list', { id: 1 }), openPage('pages/a/list', { id: 1 })])
  await openPage('pages/nowhere')
  expect(routes()).toBe('home list')
})

test('values arrive whole: texts as texts, records as copies', async () => {
  // The name holds the characters that would cut a value short or split it, were it passed on as a
  // plain query text.
  const form = { name: 'a&b=c#d%', lines: [1] }
  let got: unknown[] = []
  files['pages/a/reader'] = async () =>
    page('reader', () => {
      got = [useQuery(), useQueryRecord('form'), useQueryRecord('typed')]
    })
  await openPage('pages/a/reader', {
    id: 7,
    on: true,
    none: null,
    absent: undefined,
    form,
    typed: encodeURIComponent('{"a":"%"}'),
  })
  // `carry` turns values into texts, null included, and leaves out what is undefined.
  expect(got[0]).toMatchObject({ id: '7', on: 'true', none: 'null' })
  expect(Object.keys(got[0] as object)).not.toContain('absent')
  expect(got[1]).toEqual(form)
  expect(got[1]).not.toBe(form)
  expect(got[2]).toEqual({ a: '%' })
  expect(pageAt(1)?.route).toBe('pages/tab/home')
})

describe('an answer that comes late', () => {
  let answer = () => {}
  // Each call puts its own resolver into `answer`, so `answer()` settles the latest wait only.
  const late = () =>
    new Promise<void>(resolve => {
      answer = resolve
    })
  // A timer runs after the promise callbacks already queued, so what an answer sets off has time
  // to finish.
  const settled = () => new Promise(resolve => setTimeout(resolve, 10))
  // The routes, followed by one question mark for each open question or choice.
  const state = () => `${routes()}${' ?'.repeat(questions.length + choices.length)}`
  /** What the page on top sets going, told apart from what the user does next. */
  async function begin(...steps: (() => unknown)[]) {
    const lock = unlessLost(() => inTurn(late, ...steps))
    await settled()
    // Wrapped in an object, because an async function that returned the promise itself would wait
    // for it, and `begin` would not end before the answer.
    return { lock }
  }

  const detail = 'pages/a/detail/detail'
  // Each row has a name, the step that follows the late answer, and the state expected when the
  // list is on top again by then.
  test.each<[string, () => unknown, string]>([
    ['opens a page', () => openPage(detail), 'home list detail'],
    ['puts another in its place', () => replacePage(detail), 'home detail'],
    ['begins the app anew', () => relaunch(detail), 'detail'],
    ['switches the tab', () => switchTab('pages/tab/mine'), 'mine'],
    ['goes back', () => goBack(), 'home'],
    ['asks', () => ask({ content: '确认删除？' }), 'home list ?'],
    ['lets choose', () => choose(['日', '月']), 'home list ?'],
  ])('%s only while its page is on top', async (_, go, there) => {
    await openPage('pages/a/list')
    const { lock } = await begin(go)
    await openPage('pages/a/form')
    answer()
    await settled()
    expect(state()).toBe('home list form')
    // whoever waits for it comes free
    await lock

    // The same once more, but the form is closed before the answer comes: what counts is which
    // page is on top at that moment, not whether it was ever covered.
    goBack()
    await begin(go)
    await openPage('pages/a/form')
    goBack()
    answer()
    await settled()
    expect(state()).toBe(there)
    // Clears what the row left open for the next test. The loop runs over a copy, so it skips
    // nothing if a drop shortens the lists.
    for (const open of [...questions, ...choices]) open.drop()
  })

  test.each(Object.entries(calledBack))('by %s does so too', async (_, callBack) => {
    files['pages/a/calls'] = async () => page('calls', () => callBack(late, () => goBack()))
    await openPage('pages/a/calls')
    await nextTick()
    await openPage('pages/a/form')
    answer()
    await settled()
    expect(routes()).toBe('home calls form')
    goBack()
    goBack()
    // Another page in between, so that one step back from `calls` ends at the list and can be told
    // from a stay.
    await openPage('pages/a/list')
    await openPage('pages/a/calls')
    await nextTick()
    answer()
    await settled()
    expect(routes()).toBe('home list')
  })

  test.each(Object.entries(calledBack))(
    'by %s stays behind where the same moment has led elsewhere',
    async (_, callBack) => {
      files['pages/a/leads'] = async () =>
        page('leads', () => {
          callBack(late, () => goBack())
          // Opening a page moves the running context on to it. Had the callback shared that
          // context, its `goBack` would close detail and leave `home leads`.
          openPage(detail)
        })
      await openPage('pages/a/leads')
      await settled()
      answer()
      await settled()
      expect(routes()).toBe('home leads detail')
    },
  )

  test('asks nothing for a part that its page got under another one', async () => {
    const came = ref(false)
    const part = defineComponent(() => {
      aside(settled, () => ask({ content: '确认删除？' }))
      return () => null
    })
    const grows = defineComponent({ setup: () => () => h('div', came.value ? [h(part)] : []) })
    files['pages/a/grows'] = async () => ({ default: grows })
    await openPage('pages/a/grows')
    await openPage('pages/a/form')
    // The part is made only now, with the form on top, but it belongs to the page that holds it,
    // and that one is covered.
    came.value = true
    await inTurn(settled, settled)
    expect(state()).toBe('home grows form')
  })

  test('has gone back already where another one has', async () => {
    files['pages/a/parts'] = async () =>
      page('parts', () => {
        aside(settled, () => goBack())
        // Comes one wait later than the first, when the page has closed already. If it still
        // counted, it would close the list too.
        aside(settled, settled, () => goBack())
      })
    await openPage('pages/a/list')
    await openPage('pages/a/parts')
    await inTurn(settled, settled, settled)
    expect(routes()).toBe('home list')
  })

  test('goes on where it has led itself', async () => {
    await openPage('pages/a/list')
    await begin(
      () => openPage(detail),
      () => ask({ content: '还有一个？' }),
    )
    // `openPage` takes its own chain along to detail, so the question that follows is asked there.
    answer()
    await settled()
    expect(state()).toBe('home list detail ?')
    backKey()
  })

  test('a question goes with its page, and that is no answer', async () => {
    await openPage('pages/a/list')
    const answers: unknown[] = []
    const lock = unlessLost(() => ask({ content: '确认删除？' }).then(yes => answers.push(yes)))
    await settled()
    goBack()
    // Whoever waits for the question itself hears nothing, neither yes nor no, while `unlessLost`
    // comes free with `LOST`.
    expect([state(), await lock, answers]).toEqual(['home', LOST, []])
  })

  test('an indicator blocks its own page alone', async () => {
    await openPage('pages/a/list')
    showLoading('加载中', true)
    // Runs in turn after the first answer: show, wait for a second answer, hide. Both steps fall
    // while the form is on top.
    await begin(() => showLoading('列表', true), late, hideLoading)
    await openPage('pages/a/form')
    expect(feedback.loading).toBeNull()
    answer()
    await settled()
    expect(feedback.loading).toBeNull()
    showLoading('保存中', true)
    // Sets off the list's `hideLoading`, which must not take away the form's indicator.
    answer()
    await settled()
    expect(feedback.loading?.text).toBe('保存中')
    goBack()
    expect(feedback.loading).toBeNull()
  })
})

test.each([
  ['asks', () => ask({ content: '换一张卡？' }), 'home taker', 1],
  ['opens a page', () => openPage('pages/a/list'), 'home taker list', 0],
])('a page that is handed something %s once it is on top', async (_, go, there, asked) => {
  files['pages/a/taker'] = async () => page('taker', () => offer({ goHomeFn: () => void go() }))
  await openPage('pages/a/taker')
  await nextTick()
  await openPage('pages/a/form')
  // Called while the form is still on top, and followed at once by the way back: what the taker
  // does with it has to wait until its page is on top.
  pageBelow().goHomeFn?.()
  goBack()
  await new Promise(resolve => setTimeout(resolve, 10))
  expect([routes(), questions.length]).toEqual([there, asked])
  questions[0]?.drop()
})

test.each([openPage, replacePage])('%o: what is still on its way when the app begins anew never comes', async go => {
  let load = () => {}
  files['pages/a/slow'] = () =>
    new Promise(resolve => {
      load = () => resolve(page('slow'))
    })
  const going = go('pages/a/slow')
  await nextTick()
  // The page that the slow one was opened from is gone now, so when it has loaded at last, it is
  // dropped instead of going on the stack.
  await relaunch('pages/a/list')
  load()
  await going
  expect(routes()).toBe('list')
})
