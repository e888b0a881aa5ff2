import type { Endpoint } from '@/common/net/endpoint'
import { type ApiReply, isSignInExpired, saysNothing } from '@/common/net/Service'
import { ask, here, isLeft, LOST, read, write } from '@/shell'
import { formHere, formSaved } from './useDraft'

/** What was sent and had no answer: what kind, exactly what, and when. It outlives the app, as drafts do. */
interface Doubt {
  id: number
  /** Who is asked before the next. Nobody, once it is confirmed. */
  user?: string
  /** Whoever goes on with this form is asked in any case. */
  form?: number
  kind: string
  exact: string
  at: string
  /** The user knows of it: others of its kind go out without a question. */
  known?: true
}
const KEY = 'unanswered'
const MOST = 100
const doubts = () => read<Doubt[]>(KEY) || []
const keepDoubts = (now: Doubt[]) => write(KEY, now.slice(-MOST))

/** Tells what was sent apart without keeping it. A password has no part in it: a print this short can be guessed from. */
function printOf(sent: unknown[]) {
  const text = JSON.stringify(sent, (key, value) => (/password/i.test(key) ? undefined : value))
  let [one, other] = [7, 11]
  for (const letter of text) {
    const code = letter.codePointAt(0)!
    one = Math.imul(one ^ code, 0x9e3779b1)
    other = Math.imul(other ^ code, 0x85ebca6b)
  }
  return `${one >>> 0} ${other >>> 0}`
}

const AGAIN = '上次提交没有收到回应，可能已经成功，确定再次提交吗？'
const another = (at: string) => `${at} 的提交没有收到回应，可能已经成功。若这次是另一笔，请继续。`

/** For whom it is under way: what one save sends side by side raises no doubts. */
const underWay = new Map<number, object | undefined>()

/**
 * For what would do harm twice: as long as nobody knows what became of the last one, the user is asked before the next,
 * whether it is the same again or another of its kind.
 */
export async function onceOnly<Reply>({ path, about }: Endpoint, sent: unknown[], run: () => Promise<Reply>) {
  const places = sent.slice(0, path.split('{').length - 1)
  const mine: Doubt = {
    id: Math.random(),
    user: `${read('userId')}`,
    form: formHere()?.id,
    kind: about ? about(...(sent as never[])) : [path, ...places].join(' '),
    exact: printOf(sent),
    at: new Date().toLocaleString('zh-CN', { month: 'long', day: 'numeric', hour: '2-digit', minute: '2-digit' }),
  }
  const { work } = here()
  const concerns = ({ kind, user, form }: Doubt) =>
    kind === mine.kind && (user === mine.user || (form !== undefined && form === mine.form))
  const open = doubts().filter(one => concerns(one) && !(work && underWay.get(one.id) === work))
  const alike = open.filter(({ exact }) => exact === mine.exact)
  const doubt = alike[0] ?? open.find(({ known }) => !known)
  if (doubt) {
    const content = alike.length || places.length || about ? AGAIN : another(doubt.at)
    if (!(await ask({ title: '提示', content, confirmText: '继续' }))) throw LOST
    keepDoubts(doubts().map(one => (concerns(one) ? { ...one, known: true } : one)))
  }

  const forget = (...gone: Doubt[]) => keepDoubts(doubts().filter(one => !gone.some(({ id }) => id === one.id)))
  // also where the app ends before the answer
  keepDoubts([...doubts(), mine])
  underWay.set(mine.id, work)
  try {
    const reply = await run()
    formSaved()
    forget(mine, ...alike)
    // it may live on elsewhere, with changes
    if (mine.form && isLeft()) keepDoubts([...doubts(), { ...mine, user: undefined }])
    return reply
  } catch (error) {
    // a refusal has done nothing, but says nothing of the one before
    if (error === LOST ? isSignInExpired() : !saysNothing(error as ApiReply)) forget(mine)
    throw error
  } finally {
    underWay.delete(mine.id)
  }
}
