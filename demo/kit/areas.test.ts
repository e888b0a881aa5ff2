/*
 * Checks the answers read off the areas' texts against the endpoint catalogue.
 */
import { expect, test } from 'vitest'
import { answered } from './areas'

test('every answer of an area is found by its endpoint, and no endpoint has two', () => {
  const all = answered()
  expect(all.length).toBeGreaterThan(50)
  expect(all.filter(({ endpoint }) => !endpoint).map(({ file, name }) => `${file}: ${name}`)).toEqual([])
  // Without queries and place names, `/a/{id}` and `/a/{no}?x={x}` count as the same address.
  const addresses = all.map(({ endpoint }) =>
    Object.values(endpoint!)
      .join(' ')
      .replace(/\?.*/, '')
      .replace(/\{\w+\}/g, '{}'),
  )
  expect(addresses.filter((one, at) => addresses.indexOf(one) !== at)).toEqual([])
})
