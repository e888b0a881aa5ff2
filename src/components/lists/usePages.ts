import { computed, onScopeDispose, type Ref, ref, shallowRef, toRaw } from 'vue'
import { succeeded } from '@/common/net/Service'
import { same } from '@/common/utils/same'
import { answerOf } from '@/components/loading/answerOf'
import { idsOf, type RowKey, renewed } from './rowKeys'
import { type Ends, isLast, type ListReply, rowsOf, totalOf } from './rowsOf'

/** What has become of the rows: others than before, the same asked for anew, or more of them. */
export type Change = 'other' | 'renewed' | 'added'

/** What may change with the list is given as a getter. */
interface Source<Row> {
  load: (page: number) => Promise<ListReply<Row>>
  size?: number
  ends?: Ends
  rowKey?: RowKey<Row>
  /** Just before the rows are drawn. */
  came?: (reply: ListReply<Row>, change: Change) => unknown
  /** Just before rows about something else go. */
  failed?: (reply: ListReply<Row> | undefined) => unknown
}

/** The pages that have come, from the first one on. */
interface Pages<Row> {
  count: number
  rows: Row[]
  total?: ReturnType<typeof totalOf>
  /** The last page as it came: its rows may have been marked since. */
  last: string
  ended: boolean
  /** Rows seem to have come or gone between two of the pages: one may stand there twice, or be left out. */
  looksShifted: boolean
}
interface Answer<Row> {
  reply?: ListReply<Row>
  pages?: Pages<Row>
}
const NONE = { count: 0, rows: [], last: '', ended: false, looksShifted: false }

function withPage<Row>(before: Pages<Row>, reply: ListReply<Row>, source: Source<Row>): Pages<Row> {
  const { size = 10, ends = 'short', rowKey } = source
  const { count, rows } = before
  const more = rowsOf(reply)
  const last = JSON.stringify(more)
  const total = totalOf(reply)
  // a server that knows no pages sends the same rows for ever; where its total has room for them, they are others
  const isRepeated = count > 0 && last === before.last && !(Number(total) >= rows.length + more.length)
  const isCountedAnew = before.total !== undefined && total !== undefined && !same(before.total, total)
  const known = new Set(idsOf(rows, rowKey))
  return {
    count: count + 1,
    rows: isRepeated ? rows : [...rows, ...more],
    total,
    last,
    ended: isRepeated || isLast(reply, rows.length, size, ends),
    looksShifted:
      before.looksShifted || isCountedAnew || (!isRepeated && idsOf(more, rowKey).some(id => id && known.has(id))),
  }
}

/** Rows that come page by page. A late answer to an older question doesn't count, and one that fails leaves what stands. */
export function usePages<Row>(source: Source<Row>) {
  /** Whoever shows them may change them, and take some out. */
  const rows = ref([]) as Ref<Row[]>
  /** As they came. */
  const got = shallowRef<Pages<Row>>(NONE)
  const state = ref<'idle' | 'loading' | 'failed' | 'ready'>('idle')
  /** It is the next page that is loading. */
  const adds = ref(false)
  /** The rows are about what was asked before. */
  const stale = ref(false)
  /** Counts the questions: only the latest one's answer is shown. */
  let turn = 0

  const answerTo = (page: number) => answerOf(() => source.load(page))

  /** How many pages reach as far down as so many did, now that rows may have come above them. */
  function reaching(count: number, first: Pages<Row>) {
    const grown = Number(first.total) - Number(got.value.total)
    return grown > 0 ? count + Math.min(count, Math.ceil(grown / first.rows.length)) : count
  }

  /** Reads on, up to so many pages. Where one of them fails there are no `pages`, and its reply says why. */
  async function read(before: Pages<Row>, count: number, isLate: () => boolean): Promise<Answer<Row>> {
    let pages = before
    let coming = [answerTo(before.count + 1)]
    while (true) {
      const reply = await coming.shift()
      if (isLate() || !reply || !succeeded(reply)) return { reply }
      pages = withPage(pages, reply, source)
      // all others side by side
      if (pages.count === 1 && count > 1 && !pages.ended)
        coming = Array.from({ length: reaching(count, pages) - 1 }, (_, nth) => answerTo(nth + 2))
      if (pages.ended || !coming.length) return { reply, pages }
    }
  }

  /** Asks for what follows on `before`, up to so many pages, and shows it in one go. */
  async function ask(before: Pages<Row>, count: number) {
    const mine = ++turn
    const isLate = () => mine !== turn
    const isOther = !got.value.count || stale.value
    const shown = rows.value.length
    state.value = 'loading'

    let isAdded = before.count > 0
    let answer = await read(before, count, isLate)
    if (isLate()) return
    // where even pages that were asked for anew look shifted, rows are alike or the total moves: they are taken as they come
    const hasShifted = answer.pages?.looksShifted && !got.value.looksShifted
    const isTakenOut = rows.value.length !== shown
    if (answer.pages && (hasShifted || isTakenOut)) {
      isAdded = false
      answer = await read(NONE, count, isLate)
      if (isLate()) return
    }
    const { reply, pages } = answer
    if (!reply || !pages) return fail(reply)

    state.value = 'ready'
    // an answer without data takes nothing away from what stands there
    if (reply.data == null && pages.count === 1 && !isOther) return
    if (isOther) rows.value = [...pages.rows]
    else if (!isAdded) rows.value = renewed(pages.rows, toRaw(rows.value), source.rowKey)
    // an empty last page changes nothing in a long list
    else if (pages.rows.length > shown) rows.value = [...pages.rows]
    got.value = pages
    stale.value = false
    source.came?.(reply, isOther ? 'other' : isAdded ? 'added' : 'renewed')
  }

  function fail(reply: ListReply<Row> | undefined) {
    source.failed?.(reply)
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

  function next() {
    const { count, rows: came } = got.value
    adds.value = true
    // where the page has taken some out, the server's pages have moved up
    const isWhole = rows.value.length >= came.length
    return ask(isWhole ? { ...got.value, rows: toRaw(rows.value) } : NONE, count + 1)
  }

  /** Asks anew for all that stand there, or for so many pages. */
  function reload(count = stale.value ? 1 : Math.max(1, got.value.count)) {
    adds.value = false
    return ask(NONE, count)
  }

  /** For rows about something else: they begin at the first page, and the old ones go when the answer fails. */
  function restart() {
    stale.value = true
    return reload()
  }

  return {
    rows,
    state,
    adds,
    stale,
    /** None have come yet. */
    none: computed(() => !got.value.count),
    page: computed(() => got.value.count),
    ended: computed(() => got.value.ended),
    /** For a button that asks for more: a list that is read to its end doesn't need to know. */
    hasMore: computed(() => !got.value.ended && !same(got.value.total, got.value.rows.length)),
    next,
    reload,
    restart,
    forget,
  }
}
