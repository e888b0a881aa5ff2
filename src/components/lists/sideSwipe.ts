import { type MaybeRefOrGetter, type Ref, toValue } from 'vue'

/** A shorter way aside may be a scroll that went astray. */
const REACH = 60

/** The finger has moved a strip that is wider than its place, not what lies below the tabs. */
function isOnStrip({ target, currentTarget }: TouchEvent) {
  for (let at = target as Element | null; at && at !== currentTarget; at = at.parentElement)
    if (at.scrollWidth > at.clientWidth && /auto|scroll/.test(getComputedStyle(at).overflowX)) return true
}

/** What a finger does that moves aside over what lies below tabs: `<PagedList v-bind="sideSwipe(turn)">`. */
export function sideSwipe(turn: (by: 1 | -1) => void) {
  let from: Touch | undefined
  return {
    onTouchstartPassive({ touches }: TouchEvent) {
      from = touches.length === 1 ? touches[0] : undefined
    },
    onTouchend(end: TouchEvent) {
      const [to] = end.changedTouches
      if (!from || !to) return
      const aside = to.clientX - from.clientX
      const isAside = Math.abs(aside) > REACH && Math.abs(aside) > 2 * Math.abs(to.clientY - from.clientY)
      if (isAside && !isOnStrip(end)) turn(aside < 0 ? 1 : -1)
    },
  }
}

/** The same for tabs that are kept by code. */
export const swipeAmong = <Code>(tabs: MaybeRefOrGetter<readonly { code: Code }[]>, tab: Ref<Code>) =>
  sideSwipe(by => {
    const all = toValue(tabs)
    const next = all[all.findIndex(({ code }) => code === tab.value) + by]
    if (next) tab.value = next.code
  })
