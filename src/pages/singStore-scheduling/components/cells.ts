import type { BoardCell } from '@/common/net/records/shift'
import { listOf } from '@/common/utils/listOf'
import { isSaving } from '@/components/forms/useSubmit'
import type { Loading } from '@/components/loading/useRecord'

/** A technician's or a shift's week. */
interface Week<Entry> {
  weekList?: BoardCell<Entry>[] | null
}

export const entriesAt = <Entry>(row: Week<Entry> | undefined, day: number) =>
  listOf(row?.weekList?.[day]?.schedulingList)

/** All rows, with other entries in one cell. */
export const withEntries = <Entry, Row extends Week<Entry>>(rows: Row[], row: Row, day: number, entries: Entry[]) =>
  rows.map(one =>
    one === row
      ? {
          ...one,
          weekList: listOf(one.weekList).map((cell, at) => (at === day ? { ...cell, schedulingList: entries } : cell)),
        }
      : one,
  )

/** A save sends the whole board, so nothing is changed on one that isn't the newest; one that failed is asked for again. */
export function isNewest({ state, load }: Loading<unknown>) {
  if (state.value === 'failed') void load()
  return state.value === 'ready' && !isSaving()
}
