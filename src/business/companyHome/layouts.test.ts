import { expect, test } from 'vitest'
import { read, remove, write } from '@/shell'
import { FUNCTIONS, PANELS, shownFunctions, shownPanels } from './layouts'

const some = (count: number) => Array.from({ length: count }, (_, at) => ({ src: '', name: `${at}` }))

/** The stored lists, missing where nothing is named, and how many entries show and wait afterwards. */
test.each([
  ['a fresh phone', undefined, undefined, [0, 15], [11, 0]],
  ['nothing left by an editor', [], [], [0, 15], [11, 0]],
  ['all tiles added', some(15), [], [15, 0], [11, 0]],
  ['no panel chosen', [], some(11), [0, 15], [0, 11]],
  ['some panels', some(7), some(4), [0, 15], [7, 4]],
  ['one entry too few', some(7), some(3), [0, 15], [11, 0]],
])('%s', (_, shown, pool, functions, panels) => {
  for (const [key, show, expected] of [
    [FUNCTIONS, shownFunctions, functions],
    [PANELS, shownPanels, panels],
  ] as const) {
    for (const [at, list] of [
      [key, shown],
      [`${key}_back_up`, pool],
    ] as const)
      list ? write(at, list) : remove(at)
    expect([show().length, read(`${key}_back_up`).length]).toEqual(expected)
  }
})
