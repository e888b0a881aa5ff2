import { onScopeDispose, type Ref, ref, shallowRef, watch } from 'vue'
import { type ApiReply, reasonOf, succeeded } from '@/common/net/Service'
import { answerOf } from './answerOf'

export interface Loading<Data> {
  /** What has come; undefined before, and after a failure. */
  record: Ref<Data | undefined>
  state: Ref<'loading' | 'failed' | 'ready'>
  /** Why it failed, in the server's words. */
  reason: Ref<string>
  load: () => Promise<void>
}

/**
 * A detail, figures or a form to edit, from one request or several (`load` may put them together). Nothing can be
 * saved before it has come; a late answer to an older request doesn't count. `<Loaded :of="...">` draws it.
 */
export function useRecord<Data>(
  ask: () => Promise<ApiReply<Data> | undefined>,
  {
    later = false,
    filter,
  }: {
    /** Loads nothing before it is told to. */
    later?: boolean
    /** What the record is about: when it changes it is asked for anew. */
    filter?: () => unknown
  } = {},
): Loading<Data> {
  const record = ref<Data>() as Ref<Data | undefined>
  const state = shallowRef<'loading' | 'failed' | 'ready'>('loading')
  const reason = shallowRef('')
  let turn = 0

  async function load() {
    const mine = ++turn
    state.value = 'loading'
    const reply = await answerOf(ask)
    if (mine !== turn) return
    const came = succeeded(reply)
    record.value = came ? reply?.data : undefined
    reason.value = came ? '' : reasonOf(reply)
    state.value = came ? 'ready' : 'failed'
  }

  onScopeDispose(() => turn++)
  if (!later) void load()
  if (filter) watch(() => JSON.stringify(filter()), load)
  return { record, state, reason, load }
}
