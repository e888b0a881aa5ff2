import { computed, shallowRef } from 'vue'

/**
 * A choice that loads anew at each tap, also on what is chosen already: `v-model="chosen"` on the tabs, chips or date, and
 * `asked` for the `PagedList` or `useRecord` below.
 */
export function useTapped<Value>(first: Value) {
  const asked = shallowRef({ chosen: first })
  const chosen = computed({
    get: () => asked.value.chosen,
    set: chosen => {
      asked.value = { chosen }
    },
  })
  return { chosen, asked }
}
