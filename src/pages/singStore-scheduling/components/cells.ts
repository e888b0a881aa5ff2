import { nextTick, type Ref, ref, watch } from 'vue'
import type { BoardCell, BoardDay, SchedulingStatus } from '@/common/net/records/shift'
import { NO_NETWORK } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import { useSubmit } from '@/components/forms/useSubmit'
import type { Loading } from '@/components/loading/useRecord'
import { toast } from '@/shell'

/** A technician's or a shift's week. */
interface Week<Entry> {
  weekList?: BoardCell<Entry>[] | null
}

const entriesAt = <Entry>(row: Week<Entry>, day: number) => listOf(row.weekList?.[day]?.schedulingList)

/** All rows, with other entries in one cell. */
const withEntries = <Entry, Row extends Week<Entry>>(rows: Row[], row: Row, day: number, entries: Entry[]) =>
  rows.map(one =>
    one === row
      ? {
          ...one,
          weekList: listOf(one.weekList).map((cell, at) => (at === day ? { ...cell, schedulingList: entries } : cell)),
        }
      : one,
  )

/** What is ticked in a cell's popup. When the cell has come anew, only what the user has changed there stays so. */
export function useTicks<Entry extends { status?: SchedulingStatus }>(isSame: (one: Entry, other: Entry) => boolean) {
  const list = ref([]) as Ref<Entry[]>
  let came: Entry[] = []

  function renew(entries: Entry[]) {
    const changed = list.value.filter(({ status }, at) => !same(status ?? null, came[at]!.status ?? null))
    came = entries
    list.value = entries.map(entry => ({ ...entry, status: (changed.find(one => isSame(one, entry)) ?? entry).status }))
  }

  return {
    list,
    /** What has come of an entry that still stands in the popup's rows. */
    now: (entry: Entry) => (list.value.includes(entry) ? entry : list.value.find(one => isSame(one, entry))),
    renew,
    start(entries: Entry[]) {
      list.value = []
      renew(entries)
    },
  }
}

/** Nothing is changed on a board about another week; one that failed is asked for again. */
function isReady({ state, load }: Loading<unknown>) {
  if (state.value === 'failed') void load()
  return state.value === 'ready'
}

/** A save sends the whole board. It begins with the newest one, or it would undo what colleagues have changed since. */
async function newest<Board>({ load, state, record, reason }: Loading<Board>) {
  await load()
  await nextTick()
  if (state.value === 'ready') return record.value
  // one that comes after the user has left is none, and nothing else would tell that nothing is saved
  if (state.value === 'loading' || reason.value) toast(reason.value || NO_NETWORK)
}

/** Changes one day of a row, in a popup that follows the row while newer ones come. */
export function useCellEditing<Entry, Row extends Week<Entry>>(of: {
  board: Loading<{ weekList?: BoardDay[] | null } | null>
  rows: Readonly<Ref<Row[]>>
  isSame: (one: Row, other: Row) => boolean
  picker: Readonly<
    Ref<{
      list: Entry[]
      show(entries: Entry[]): void
      updateList(entries: Entry[]): void
    } | null>
  >
  /** Said where the row isn't there any more. */
  gone: string
  save: (rows: Row[], weekList: BoardDay[] | null | undefined) => Promise<unknown>
}) {
  const { board, rows, isSame, picker, gone, save } = of
  const open = ref(false)
  let edited: { row: Row; day: number } | undefined
  const editedRow = () => rows.value.find(row => edited && isSame(row, edited.row))

  function edit(row: Row, day: number) {
    if (!isReady(board)) return
    edited = { row, day }
    picker.value?.show(entriesAt(row, day))
  }

  watch(
    rows,
    () => {
      const row = editedRow()
      if (row) picker.value?.updateList(entriesAt(row, edited!.day))
    },
    { flush: 'post' },
  )

  const { submit } = useSubmit(async () => {
    const now = await newest(board)
    if (!now) return
    const row = editedRow()
    if (row) await save(withEntries(rows.value, row, edited!.day, picker.value!.list), now.weekList)
    else toast(gone)
    open.value = false
  })
  return { open, edit, submit }
}
