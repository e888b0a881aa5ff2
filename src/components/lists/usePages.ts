import { computed, onScopeDispose, type Ref, ref, shallowRef, toRaw } from 'vue'
import { succeeded } from '@/common/net/Service'
import { same } from '@/common/utils/same'
import { answerOf } from '@/components/loading/answerOf'
import { keysOf, type RowKey, renewed } from './rowKeys'
import { type Ends, isLast, type ListReply, rowsOf, totalOf } from './rowsOf'

interface Source<Row> {
  load: (page: number) => Promise<ListReply<Row>>
  size?: number
  ends?: Ends
  rowKey?: RowKey<Row>
  /** Rows have come and are drawn next. `isOther`: they don't take the place of earlier ones about the same. */
  came?: (reply: ListReply<Row>, isOther: boolean) => unknown
  /** Told while the old rows still stand there: those about something else go next. */
  failed?: (reply: ListReply<Row> | undefined) => unknown
}

/** What has come of a list, up to a page. */
interface Pages<Row> {
  rows: Row[]
  page: number
  total?: ReturnType<typeof totalOf>
  /** The last page as it came: its rows may have been marked since. */
  latest: string
  ended: boolean
}
const NONE = { rows: [], page: 0, latest: '', ended: false }

function withPage<Row>(before: Pages<Row>, reply: ListReply<Row>, size: number, ends: Ends): Pages<Row> {
  const more = rowsOf(reply)
  const total = totalOf(reply)
  const latest = JSON.stringify(more)
  // a server that knows no pages sends the same rows for ever; where its total has room for them, they are others
  const isRepeated = before.page > 0 && latest === before.latest && !(Number(total) >= before.rows.length + more.length)
  return {
    rows: isRepeated ? before.rows : [...before.rows, ...more],
    page: before.page + 1,
    total,
    latest,
    ended: isRepeated || isLast(reply, before.rows.length, size, ends),
  }
}

/** Whether rows seem to have come or gone before the last page since the others were asked for. */
function hasShifted<Row>(before: Pages<Row>, now: Pages<Row>, rowKey: RowKey<Row>) {
  if (before.total !== undefined && now.total !== undefined && !same(before.total, now.total)) return true
  const [first] = keysOf(now.rows.slice(before.rows.length), rowKey)
  return Boolean(first) && keysOf(before.rows, rowKey).includes(first!)
}

/** Rows that come page by page. A late answer to an older question doesn't count, and one that fails leaves what stands. */
export function usePages<Row>(source: () => Source<Row>) {
  /** Whoever shows them may change them, and take some out. */
  const rows = ref([]) as Ref<Row[]>
  const got = shallowRef<Pages<Row>>(NONE)
  const state = ref<'idle' | 'loading' | 'failed' | 'ready'>('idle')
  /** It is the next page that is loading. */
  const adds = ref(false)
  /** The rows are about what was asked before. */
  const stale = ref(false)
  let turn = 0
  /** Its pages look shifted even when they have just been asked for anew: its rows are alike, or its total moves. */
  let isOdd = false

  const answerTo = (page: number) => answerOf(() => source().load(page))

  /**
   * Asks for some pages, side by side once the first has come, and puts them in the place of the rows, or behind them, in
   * one go.
   */
  async function ask(from: number, to: number, isAgain = false): Promise<void> {
    const mine = ++turn
    const { size = 10, ends = 'short', rowKey = 'id' as RowKey<Row> } = source()
    const isOther = !got.value.page || stale.value
    if (to === 1) isOdd = false
    adds.value = from > 1
    state.value = 'loading'

    let now: Pages<Row> = adds.value ? { ...got.value, rows: toRaw(rows.value) } : NONE
    let others: ReturnType<typeof answerTo>[] = []
    let reply: ListReply<Row> | undefined
    do {
      reply = await (others.shift() ?? answerTo(now.page + 1))
      if (mine !== turn) return
      if (!reply || !succeeded(reply)) return fail(reply)
      // an answer without data takes nothing away from what stands there
      if (reply.data == null && !adds.value && !isOther) {
        state.value = 'ready'
        return
      }
      const before = now
      now = withPage(before, reply, size, ends)
      if (!isOdd && hasShifted(before, now, rowKey)) {
        // only all pages anew leave none out
        if (!isAgain) return ask(1, to, true)
        isOdd = true
      }
      if (now.page === 1 && to > 1 && !now.ended) {
        // what stood there may lie further down by now
        const grown = Number(now.total) - Number(got.value.total)
        if (grown > 0) to += Math.min(to, Math.ceil(grown / now.rows.length))
        others = Array.from({ length: to - 1 }, (_, nth) => answerTo(nth + 2))
      }
    } while (now.page < to && !now.ended)

    state.value = 'ready'
    const had = toRaw(rows.value)
    if (!adds.value) rows.value = isOther ? [...now.rows] : renewed(now.rows, had, rowKey)
    // an empty last page changes nothing in a long list
    else if (now.rows.length > had.length) rows.value = [...now.rows]
    got.value = now
    stale.value = false
    source().came?.(reply, isOther)
  }

  function fail(reply: ListReply<Row> | undefined) {
    source().failed?.(reply)
    if (stale.value) forget()
    state.value = 'failed'
  }

  /** Nothing stands there, and nothing is on its way. */
  function forget() {
    turn++
    state.value = 'idle'
    rows.value = []
    got.value = NONE
  }
  onScopeDispose(() => turn++, true)

  return {
    rows,
    state,
    adds,
    stale,
    /** None have come yet. */
    none: computed(() => !got.value.page),
    page: computed(() => got.value.page),
    ended: computed(() => got.value.ended),
    /** For a button that asks for more: a list that is read to its end doesn't need to know. */
    hasMore: computed(() => !got.value.ended && !same(got.value.total, got.value.rows.length)),
    /** Where some were taken out the server's pages have moved up. */
    next: () => ask(rows.value.length < got.value.rows.length ? 1 : got.value.page + 1, got.value.page + 1),
    /** Asks anew for all that stand there, or for so many pages. */
    reload: (pages = stale.value ? 1 : Math.max(1, got.value.page)) => ask(1, pages),
    /** For rows about something else: they begin at the first page, and the old ones go when the answer fails. */
    restart() {
      stale.value = true
      return ask(1, 1)
    },
    forget,
  }
}
