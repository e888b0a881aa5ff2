import { computed, type Ref, ref } from 'vue'
import type { Id } from '@/common/net/records/common'
import { same } from '@/common/utils/same'
import { useRecord } from '@/components/loading/useRecord'
import type { Type, TypeTree } from './kinds'

/** The types directly below one, or at the top. */
export const below = <Of extends Type>(all: Of[], id?: Id) =>
  all.filter(({ parentId }) => (id === undefined ? !parentId || same(parentId, 0) : same(parentId, id)))

/** A tree of types, shown one level at a time. */
export function useLevels<Of extends Type>(kind: TypeTree<Of>, keyword = ref('')) {
  const tree = useRecord(() => kind.load(keyword.value), {
    manual: true,
    fallback: [],
    filter: kind.isSearchedWhole ? () => keyword.value : undefined,
  })
  const all = computed(() => tree.record.value ?? [])
  /** From below the top down to the type whose level is shown. */
  const path = ref([]) as Ref<Of[]>
  const at = computed(() => path.value.at(-1))
  const level = computed(() => below(all.value, at.value?.id))
  const hasMore = ({ id }: Type) => below(all.value, id).length > 0

  return {
    kind,
    tree,
    all,
    path,
    /** Whose level it is; none at the top. */
    at,
    level,
    hasMore,
    enter(type: Of) {
      if (!hasMore(type)) return
      path.value = [...path.value, type]
    },
    /** Back to one that the path names, counted from the top. */
    goTo(depth: number) {
      path.value = path.value.slice(0, depth)
    },
  }
}
export type Levels<Of extends Type> = ReturnType<typeof useLevels<Of>>
