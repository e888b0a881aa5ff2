import { ref, shallowRef, watch } from 'vue'

/**
 * A choice that goes by a text: the first entry of that name. Whoever was chosen stays for as long as the text does, also
 * where another one has the same name or the list has changed.
 */
export function useNamed<Entry>(entries: () => Entry[], nameOf: (entry: Entry) => string | undefined, given?: Entry) {
  const chosen = shallowRef(given)
  const text = ref('')

  function choose(entry?: Entry) {
    chosen.value = entry
    text.value = (entry && nameOf(entry)) || ''
  }
  choose(given)

  watch(
    [text, entries],
    () => {
      if (chosen.value && (nameOf(chosen.value) || '') === text.value) return
      chosen.value = text.value ? entries().find(entry => nameOf(entry) === text.value) : undefined
    },
    // who saves right after typing has to find the choice
    { flush: 'sync' },
  )
  return { text, chosen, choose }
}
