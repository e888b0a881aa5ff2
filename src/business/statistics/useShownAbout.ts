import { type Ref, shallowRef } from 'vue'

/** What the rows on the page were asked for, also while those for another choice are on their way. */
export function useShownAbout<About>(first: About) {
  const shown = shallowRef(first) as Ref<About>
  let coming = first
  return {
    shown,
    /** Goes around what rows are asked for. */
    asking<Now extends About>(about: Now) {
      coming = about
      return about
    },
    /** Once they have come. */
    loaded() {
      shown.value = coming
    },
  }
}
