import { ref, watch } from 'vue'

/** Ways to go on after an answer, as a page does, which still knows for which page it works. A test's own code doesn't. */

type Step = () => unknown

export async function inTurn(...steps: Step[]) {
  for (const step of steps) await step()
}

/** Nobody waits for the end of it. */
export const aside = (...steps: Step[]) => void inTurn(...steps)

export const calledBack: Record<string, (wait: () => Promise<unknown>, step: Step) => void> = {
  'a promise': (wait, step) => void wait().then(step),
  'a timer'(_, step) {
    setTimeout(step, 5)
  },
  async 'a watcher'(wait, step) {
    const came = ref(false)
    watch(came, step)
    await wait()
    came.value = true
  },
}
