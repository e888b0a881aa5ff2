import { beforeEach, expect, test, vi } from 'vitest'
import { h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { inTurn } from '#demo/kit/inTurn'
import { answer, type Failure, fail, refuse, type Screen, sent } from '#demo/kit/testing'
import { accounts, signedIn } from '#demo/staff/people'
import { offer, pageBelow } from '@/common/handBack'
import { finishSignIn } from '@/common/handler/finishSignIn'
import { addFollow } from '@/common/net/generalApi'
import { underWay } from '@/common/net/uploads'
import { backKey, openPage, read, relaunch, remove, topPage, within, write } from '@/shell'
import { useDraft } from './useDraft'
import { leave, send, useSubmit } from './useSubmit'

const FORM = 'pages/holder'
const TYPED = '约了周五'
const CHANGED = '约了周六'
const AGAIN = '没有收到回应'

/** A form that keeps what was typed, but not its note. */
const Form = {
  setup() {
    const text = ref('')
    const note = ref('')
    const draft = useDraft({
      key: 'draft',
      filled: () => text.value !== '',
      form: () => text.value,
      entered: () => [text.value, note.value],
    })
    text.value = draft.take() ?? text.value
    offer({ selectTem: ({ title }) => (text.value = title ?? '') })
    const { submit } = useSubmit(() =>
      inTurn(
        () => send(addFollow, { clueId: 1, followContent: text.value } as never),
        () => leave('已保存'),
      ),
    )
    const field = (name: string, value: typeof text) =>
      h('input', {
        placeholder: name,
        value: value.value,
        onInput: (event: Event) => (value.value = (event.target as HTMLInputElement).value),
      })
    return () => [field('内容', text), field('备注', note), h('button', { onClick: submit }, '保存')]
  },
}

/** What is sent first is answered 12 s later; by then the user has left it. */
async function leaveUnanswered(answered: Failure = { delay: 12_000 }, choice = '保留') {
  const page = await openHolder(Form)
  await page.type('内容', TYPED)
  fail(addFollow, answered)
  await page.tap('保存')
  fail(addFollow, null)
  await page.wait(10_000)
  await goBack(page)
  await page.tap(choice)
  expect(page.route).toBe('pages/opener')
  return page
}

async function goBack(page: Screen) {
  backKey()
  await page.settle()
}
async function openForm(page: Screen) {
  await openPage(FORM)
  await page.settle()
}

/** What the form holds once it is looked at again, and whether the same text is sent only after a question. */
async function found(page: Screen) {
  if (page.route !== FORM) await openForm(page)
  const { value } = page.field('内容')
  if (!value) await page.type('内容', TYPED)
  const before = sent(addFollow).length
  await page.tap('保存')
  const asks = page.has(AGAIN)
  expect(sent(addFollow).length - before).toBe(asks ? 0 : 1)
  return [value, asks]
}

const signIn = (id: number) =>
  within({ at: {} }, async () => {
    await finishSignIn(signedIn(accounts.find(id)!))
    await relaunch('pages/opener')
  })

beforeEach(() => {
  remove('draft')
  answer(addFollow, () => 1 as never)
})

test.each<[meanwhile: string, run: (page: Screen) => unknown, text: string, asks: boolean]>([
  ['nothing else', () => {}, '', false],
  ['opened it again', openForm, '', false],
  [
    'opened it again and changed it',
    async page => {
      await openForm(page)
      await page.type('内容', CHANGED)
    },
    CHANGED,
    true,
  ],
  [
    'opened it again and added what isn’t kept',
    async page => {
      await openForm(page)
      await page.type('备注', '靠窗')
    },
    TYPED,
    true,
  ],
  [
    'opened it again and is adding a picture',
    async page => {
      await openForm(page)
      underWay.set(Promise.resolve(true), topPage())
    },
    TYPED,
    true,
  ],
  [
    'opened it again and left it once more',
    async page => {
      await openForm(page)
      await goBack(page)
      await page.tap('保留')
    },
    '',
    false,
  ],
  [
    'changed it and left it once more',
    async page => {
      await openForm(page)
      await page.type('内容', CHANGED)
      await goBack(page)
      await page.tap('保留')
    },
    CHANGED,
    true,
  ],
  [
    'opened it again and is being asked whether to leave it',
    async page => {
      await openForm(page)
      await goBack(page)
    },
    '',
    false,
  ],
  [
    'is being asked whether to send it again',
    async page => {
      await openForm(page)
      await page.tap('保存')
      expect(page.has(AGAIN)).toBe(true)
    },
    '',
    false,
  ],
  [
    'kept another text in its place',
    async page => {
      await openForm(page)
      await goBack(page)
      await page.tap('不保留')
      await openForm(page)
      await page.type('内容', CHANGED)
      await goBack(page)
      await page.tap('保留')
    },
    CHANGED,
    false,
  ],
  ['signed in as somebody else and back', () => signIn(3002).then(() => signIn(3001)), '', false],
  [
    'let a colleague open it',
    async page => {
      await signIn(3002)
      await openForm(page)
    },
    '',
    false,
  ],
])('saved after it was left by a user who has meanwhile done this: %s', async (_, run, text, asks) => {
  const page = await leaveUnanswered()
  await run(page)
  await page.wait(5000)
  expect(await found(page)).toEqual([text, asks])
})

test.each([
  ['nothing', undefined, '', false],
  ['another text', CHANGED, CHANGED, true],
])('a form below a picker waits for what is chosen there: %s', async (_, title, text, asks) => {
  const page = await leaveUnanswered()
  await openForm(page)
  await openPage('pages/picker')
  await page.wait(5000)
  if (title) within({ at: { page: topPage() } }, () => pageBelow().selectTem?.({ id: 1, title }))
  await goBack(page)
  expect(await found(page)).toEqual([text, asks])
})

test.each<[what: string, answered: Failure, asks: boolean]>([
  ['a refusal leaves it as it is', { msg: '系统繁忙' }, false],
  ['a lost answer too, and the next save asks', 'hangs', true],
])('%s', async (_, answered, asks) => {
  for (const opens of [false, true]) {
    remove('unanswered')
    remove('draft')
    if (typeof answered === 'object') answer(addFollow, () => refuse('系统繁忙'))
    const page = await leaveUnanswered(typeof answered === 'object' ? { delay: 12_000 } : answered)
    if (opens) await openForm(page)
    await page.wait(60_000)
    answer(addFollow, () => 1 as never)
    expect(await found(page)).toEqual([TYPED, asks])
  }
})

test('the question stays with the user, whoever signs in between, and with what was left', async () => {
  const page = await leaveUnanswered('hangs')
  await page.wait(60_000)
  await signIn(3002)
  // a colleague who goes on with it is asked, too
  expect(await found(page)).toEqual([TYPED, true])
  await page.tap('取消')
  remove('draft')
  await signIn(3002)
  remove('draft')
  expect(await found(page)).toEqual(['', false])
  await signIn(3001)
  write('userId', '3001')
  remove('draft')
  expect(await found(page)).toEqual(['', true])
})

test('a draft comes back where the company’s id is a text by now', async () => {
  const page = await openHolder(Form)
  await page.type('内容', TYPED)
  await goBack(page)
  await page.tap('保留')
  write('user_companyId_key', `${read('user_companyId_key')}`)
  await openForm(page)
  expect(page.field('内容').value).toBe(TYPED)
})

test('what was saved while the user is asked whether to keep it isn’t kept', async () => {
  const page = await openHolder(Form)
  await page.type('内容', TYPED)
  fail(addFollow, { delay: 12_000 })
  await page.tap('保存')
  await page.wait(10_000)
  await goBack(page)
  await page.wait(2000)
  await page.tap('保留')
  expect([page.route, read('draft')]).toEqual(['pages/opener', ''])
})

test('a draft that was taken lies on the phone again as long as the app is in the background', async () => {
  const page = await openHolder(Form)
  const hide = (hidden: boolean) => {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(hidden)
    document.dispatchEvent(new Event('visibilitychange'))
    return (read<{ form: string }>('draft') || undefined)?.form
  }
  await page.type('内容', TYPED)
  // nobody has asked to keep this one
  expect(hide(true)).toBeUndefined()
  hide(false)
  await goBack(page)
  await page.tap('保留')
  await openForm(page)
  await page.type('内容', CHANGED)
  await openPage('pages/picker')
  expect([hide(true), hide(false)]).toEqual([CHANGED, undefined])
  await goBack(page)
  await goBack(page)
  await page.tap('不保留')
  expect(hide(true)).toBeUndefined()
  vi.restoreAllMocks()
})
