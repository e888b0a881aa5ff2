import { computed, type Ref, ref } from 'vue'
import type { Id } from '@/common/net/records/common'

/**
 * What is chosen from a list, with its counts and amounts, kept by id across pages, searches and reloads. `idOf` tells
 * rows apart that have no `id`.
 */
export function useChosen<Row extends object>(idOf = (row: Row) => (row as { id: Id }).id) {
  /** In the order in which they were chosen. */
  const rows = ref([]) as Ref<Row[]>
  const keyOf = (row: Row) => `${idOf(row)}`
  /** A store may tick ten thousand members at once. */
  const byKey = computed(() => new Map(rows.value.map(row => [keyOf(row), row])))
  const find = (row: Row) => byKey.value.get(keyOf(row))
  const has = (row: Row) => byKey.value.has(keyOf(row))
  function without(gone: Row[]) {
    const keys = new Set(gone.map(keyOf))
    return rows.value.filter(row => !keys.has(keyOf(row)))
  }
  const hasAll = (list: Row[]) => list.length > 0 && list.every(has)

  return {
    rows,
    has,
    hasAll,
    /** Starts with what the form holds. The form's own records stay as they are until it gets others. */
    start(held: Row[] = []) {
      rows.value = held.map(row => ({ ...row }))
    },
    /** The chosen record in place of a row that has just been loaded: what was typed there is here. */
    of: (row: Row) => find(row) ?? row,
    toggle(row: Row) {
      rows.value = has(row) ? without([row]) : [...rows.value, row]
    },
    /** 全选 */
    toggleAll(list: Row[]) {
      rows.value = hasAll(list) ? without(list) : [...rows.value, ...list.filter(row => !has(row))]
    },
    /** For pickers that hand back only what is loaded, or only what a search shows: the chosen ones of these rows. */
    among: (list: Row[]) => list.filter(has).map(row => find(row)!),
  }
}
