/** Goes through steps as a page does, which knows after each await still whose errand it is. A test's own awaits don't. */
export async function inTurn(...steps: (() => unknown)[]) {
  for (const step of steps) await step()
}
