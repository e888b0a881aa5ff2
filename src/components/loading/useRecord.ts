import { onScopeDispose, type Ref, ref, shallowRef, watch } from 'vue'
import { type ApiReply, reasonOf, succeeded } from '@/common/net/Service'
import { toast } from '@/shell/feedback'
import { answerOf, untold } from './answerOf'
import { atEachShow } from './atEachShow'
import { useIndicator, type Waiting } from './useIndicator'

export interface Loading<Data> {
  /** What came last; undefined before, and where the first answer or one about something else failed. */
  record: Ref<Data | undefined>
  /** Of the latest request: a record may stand there all the same. */
  state: Ref<'loading' | 'failed' | 'ready'>
  /** The record is about what `filter` said before. */
  stale: Ref<boolean>
  /** Why it failed, in the server's words. */
  reason: Ref<string>
  load: () => Promise<void>
  readonly waiting?: string
}

interface Options<Data> extends Waiting {
  /** Loads nothing before it is told to. */
  later?: boolean
  /** Loads each time the page shows. */
  fresh?: boolean
  /** What the record is about: when it changes it is asked for anew, and the old one never stands under a new name. */
  filter?: () => unknown
  /** Stands for an answer without data. */
  otherwise?: Data
  /** An answer without data takes nothing away from what stands there. */
  keeps?: boolean
  /** A refusal is told in a toast: with its reason, or with this. */
  refused?: string
  /** Nothing draws bones for it: the loading indicator is the dark box from the first time on. */
  boxed?: boolean
}

/**
 * A detail, figures or a form to edit, from one request or several (`load` may put them together). Nothing can be
 * saved before it has come; a late answer to an older request doesn't count, and one that fails leaves what stands
 * there. `<Loaded :of="...">` draws it.
 */
export function useRecord<Data>(
  ask: () => Promise<ApiReply<Data | null> | undefined>,
  { later, fresh, filter, otherwise, keeps, refused, boxed, ...waiting }: Options<Data> = {},
): Loading<Data> {
  const record = ref<Data>() as Ref<Data | undefined>
  const state = shallowRef<'loading' | 'failed' | 'ready'>('loading')
  const stale = shallowRef(false)
  const reason = shallowRef('')
  const indicator = useIndicator(waiting)
  let turn = 0

  async function load() {
    const mine = ++turn
    state.value = 'loading'
    if (boxed || record.value !== undefined) indicator.show()
    const reply = await answerOf(ask)
    if (mine !== turn) return
    indicator.hide()
    const came = succeeded(reply)
    if (came) record.value = reply?.data ?? (keeps && !stale.value ? record.value : otherwise)
    else if (stale.value) record.value = undefined
    const why = reasonOf(reply)
    if (reply && !came && refused !== undefined) toast(why || refused)
    reason.value = came ? '' : untold(why)
    stale.value = false
    state.value = came ? 'ready' : 'failed'
  }

  onScopeDispose(() => turn++)
  if (fresh) atEachShow(load)
  else if (!later) void load()
  if (filter)
    watch(
      () => JSON.stringify(filter()),
      () => {
        // whoever waits to be told has nothing yet that could be old
        if (!turn) return
        stale.value = true
        void load()
      },
    )
  return { record, state, stale, reason, load, waiting: waiting.waiting }
}
