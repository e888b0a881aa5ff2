import { onScopeDispose, type Ref, ref, shallowRef, watch } from 'vue'
import { loadsAnew } from '@/common/changes'
import { type ApiReply, reasonOf, succeeded } from '@/common/net/Service'
import { toast } from '@/shell'
import { answerOf, untold } from './answerOf'
import { atEachShow } from './atEachShow'
import { useIndicator, type Waiting } from './useIndicator'

export interface Loading<Data, Asked = unknown> {
  /** What came last; undefined before, and where the first answer or one about something else failed. */
  record: Ref<Data | undefined>
  /** What the record is about: `asked`, as it was when it was asked for. */
  about: Readonly<Ref<Asked | undefined>>
  /** Of the latest request: a record may stand there all the same. */
  state: Ref<'loading' | 'failed' | 'ready'>
  /** The record is about what `filter` said before. */
  stale: Ref<boolean>
  /** Why it failed, in the server's words. */
  reason: Ref<string>
  load: () => Promise<void>
  readonly waiting?: string
}

interface Options<Data, Asked> extends Waiting {
  /** Loads nothing before it is told to, as when a popup opens. */
  manual?: boolean
  /** Loads each time the page shows. */
  fresh?: boolean
  /** What the record is about: when it changes it is asked for anew, and the old one never stands under a new name. */
  filter?: () => unknown
  /** The same for what the user has chosen: a new object at each tap, so that the same choice loads it anew, too. */
  asked?: Readonly<Ref<Asked>>
  /**
   * The user changes it, or a form that is filled from it. Such a record comes whole or not at all: nobody saves one that
   * has come without data, and none is loaded anew over what was typed.
   */
  edited?: boolean
  /** Figures that are only read: the page takes taps while others take their place, and no box shows. */
  calm?: boolean
  /** Stands for an answer without data, where nothing stands yet. */
  fallback?: Data
  /** A refusal is told in a toast: with its reason, or with this. */
  refused?: string
  /** Nothing draws a skeleton for it: the loading indicator is the dark box from the first time on. */
  boxed?: boolean
}

/** While the app is being built: whoever changes a record without saying so learns it at once. */
function fixed<Value>(value: Value): Value {
  if (import.meta.env.DEV && typeof value === 'object' && value && !Object.isFrozen(value))
    for (const part of Object.values(Object.freeze(value))) fixed(part)
  return value
}

/**
 * A detail, figures or a form to edit, from one request or several (`load` may put them together). Nothing can be
 * saved before it has come; a late answer to an older request doesn't count, and one that fails leaves what stands
 * there. `<Loaded :of="...">` draws it.
 */
export function useRecord<Data, Asked = undefined>(
  ask: (asked: Asked) => Promise<ApiReply<Data | null> | undefined>,
  { manual, fresh, filter, asked, edited, calm, fallback, refused, boxed, ...waiting }: Options<Data, Asked> = {},
): Loading<Data, Asked> {
  const record = (edited ? ref<Data>() : shallowRef<Data>()) as Ref<Data | undefined>
  const about = shallowRef<Asked>()
  const state = shallowRef<'loading' | 'failed' | 'ready'>('loading')
  const stale = shallowRef(false)
  const reason = shallowRef('')
  const indicator = useIndicator(waiting)
  let turn = 0

  async function run(shows: boolean) {
    const mine = ++turn
    const now = asked?.value as Asked
    news.asked()
    state.value = 'loading'
    if (shows && (boxed || record.value !== undefined)) indicator.show()
    const reply = await answerOf(() => ask(now))
    if (mine !== turn) return
    indicator.hide()
    // what is told to load may be about somebody else by now
    const isSame = !edited && !stale.value && (!manual || filter)
    const data = reply?.data ?? (isSame ? record.value : undefined) ?? fallback
    const came = succeeded(reply) && !(edited && data == null)
    if (came) record.value = (edited ? data : fixed(data)) as Data
    else if (stale.value) record.value = undefined
    if (came) about.value = now
    else news.failed()
    const why = reasonOf(reply)
    if (reply && !came && refused !== undefined) toast(why || refused)
    reason.value = came ? '' : untold(why)
    stale.value = false
    state.value = came ? 'ready' : 'failed'
  }

  const load = () => run(true)
  const renew = () => run(!calm)
  const news = loadsAnew(() => turn && !edited && !manual && renew(), { calm })
  onScopeDispose(() => turn++)
  if (fresh) atEachShow(() => news.replace(renew))
  else if (!manual) void load()
  if (filter || asked)
    watch([() => JSON.stringify([filter?.(), asked?.value]), () => asked?.value], ([now], [before]) => {
      // whoever waits to be told has nothing yet that could be old
      if (!turn) return
      if (now !== before) stale.value = true
      void load()
    })
  // after a save of the page's own nothing old can be tapped either
  return { record, about, state, stale, reason, load: () => news.replace(load), waiting: waiting.waiting }
}
