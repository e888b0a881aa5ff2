import { readonly, ref } from 'vue'
import { changed, loadAnew } from '@/common/changes'
import type { Endpoint } from '@/common/net/endpoint'
import { type ApiReply, isRefusal, NO_NETWORK, reasonOf, saysNothing, succeeded } from '@/common/net/Service'
import { whenUploaded } from '@/common/net/uploads'
import {
  feedback,
  goBack,
  here,
  hideToast,
  isLeft,
  LOST,
  pageAt,
  type Query,
  replacePage,
  showSending,
  type Toast,
  toast,
  unlessLost,
  pause as wait,
} from '@/shell'
import { onceOnly } from './onceOnly'
import { formSaved } from './useDraft'

type AnyEndpoint = Pick<Endpoint, 'path'> & ((...sent: never[]) => Promise<ApiReply>)

/**
 * Calls the endpoint, and comes back only once the server has confirmed it. A refusal is thrown, and `LOST` where no
 * answer came; `useSubmit` hears that and tells the user. What is marked `once` asks before it goes out again.
 */
export function send<Call extends AnyEndpoint>(called: Call, ...sent: Parameters<Call>) {
  const endpoint = called as unknown as Endpoint
  async function run() {
    const reply = await unlessLost(() => endpoint(...(sent as unknown as [unknown])))
    const isDone = reply !== LOST && succeeded(reply)
    // a refusal has changed nothing; whoever has gone back meanwhile looks at what was there before
    if (isDone || reply === LOST || saysNothing(reply)) isLeft() ? loadAnew() : changed()
    if (!isDone) throw reply
    return reply
  }
  return (endpoint.once?.(...sent) ? onceOnly(endpoint, sent, run) : run()) as ReturnType<Call>
}

/** Told where a refusal gives no reason; or how a refusal is told at all. */
export type Refused = string | ((reply: ApiReply) => unknown)

interface Options {
  /** What the loading indicator says. */
  waiting?: string
  refused?: Refused
}

/** Tells the user why nothing came of it. False: that is a fault of the app. */
export function tellRefusal(error: unknown, refused: Refused = NO_NETWORK) {
  if (error !== LOST && !isRefusal(error)) return false
  const isOpen = error === LOST || saysNothing(error)
  // only the server knows how it stands
  if (isOpen) loadAnew()
  if (error === LOST) return true
  if (isOpen) toast(NO_NETWORK)
  else if (typeof refused === 'string') toast(reasonOf(error) || refused)
  // strict calls have told it by themselves, if they knew why
  else if (!reasonOf(error) || feedback.toast?.text !== reasonOf(error)) {
    if (feedback.toast?.text === NO_NETWORK) hideToast()
    refused(error)
  }
  return true
}

/** What saves run, by the requests that they wait for. */
const saves = new WeakSet<object>()

/**
 * What a tap sets going with the server. What `send` can't get confirmed ends it: the user reads why, and everything is
 * as it was before the tap.
 *
 *     const { submit } = useSubmit(async () => {
 *       if (tell()) return
 *       await send(addMember, form.value)
 *       await leave('添加成功')
 *     })
 *
 * Until it has ended its page takes no taps and isn't left. So what goes on in its own time isn't awaited. One that is
 * called by another is a part of that.
 */
export function useSubmit<Given extends unknown[]>(
  run: (...given: Given) => unknown,
  { waiting = '加载中', refused }: Options = {},
) {
  const sending = ref(false)
  let isDrawn = false

  async function submit(...given: Given) {
    const { work } = here()
    if (work && saves.has(work)) return run(...given)
    if (sending.value) return
    sending.value = true
    // whoever leaves before the answer finds nothing old below
    const end = showSending(isDrawn ? undefined : waiting, changed)
    try {
      endTyping()
      // pictures still on their way belong to what is saved
      if (await whenUploaded())
        await unlessLost(() => {
          saves.add(here().work!)
          return run(...given)
        })
    } catch (error) {
      if (!tellRefusal(error, refused)) throw error
    } finally {
      end()
      sending.value = false
    }
  }

  return {
    submit,
    /** Whoever takes it shows it, as with a spinner in the button: then there is no loading indicator. */
    get sending() {
      isDrawn = true
      return readonly(sending)
    },
  }
}

interface Leaving {
  /** How long it says so before it goes, in ms. */
  pause?: number
  /** So many pages close. */
  pages?: number
  /** The page where this ends, whatever lies below. */
  to?: string
  query?: Query
}

/** Says that it is saved, and goes back after a pause. */
export async function leave(said: string | Toast, { pause = 1000, pages, to, query }: Leaving = {}) {
  const { page } = here().at
  if (page) page.done = true
  formSaved()
  if (said)
    toast({ mask: pause > 0, duration: pause || undefined, ...(typeof said === 'string' ? { text: said } : said) })
  if (pause) await wait(pause)
  // below another page it waits for its turn: nobody may send it again
  if (isLeft()) return page!.hooks.show.add(() => goBack(pages))
  if (to && pageAt(1)?.route !== to) return replacePage(to, query)
  goBack(pages)
}

/** Has the field that is still being typed in tidied, before its value counts. */
export function endTyping() {
  const field = document.activeElement
  if (field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement) field.blur()
}
