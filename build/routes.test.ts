import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { pagesIn } from './pageFiles'
import stillToCome from './stillToCome.txt?raw'

/** A route is a text, so that nothing but this tells a typo from a page that is still to be written. */

const pages = pagesIn('src/pages')
const toCome = stillToCome.trim().split('\n')

const COMMENT = /\/\*[\s\S]*?\*\/|<!--[\s\S]*?-->|(?<=^|\s)\/\/.*/gm
const NAMED = /(['"`])\/?(pages\/[^'"`\s?]+)[^'"`]*\1/g
/** A single word is the route of a neighbour of the page that is open. */
const BESIDE = /\b(?:openPage|replacePage|relaunch|switchTab)\(['"](?!\/?pages\/)([^'"?]+)/g

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter(file => /\.(vue|ts)$/.test(file) && !file.endsWith('.test.ts'))
  .map(file => ({ file, text: readFileSync(`src/${file}`, 'utf8').replace(COMMENT, '') }))

/** Where a template leaves a gap any text fits. */
const fits = (route: string) => {
  const parts = route.split(/\$\{[^}]*\}/).map(part => part.replace(/[^\w/]/g, '\\$&'))
  return new RegExp(`^${parts.join('.+')}$`)
}
const named = sources.flatMap(({ file, text }) => [
  ...[...text.matchAll(NAMED)].map(([, , route]) => ({ file, route: route!, pattern: fits(route!) })),
  ...[...text.matchAll(BESIDE)].map(([, route]) => ({ file, route: route!, pattern: new RegExp(`/${route}$`) })),
])

test('every route that the app names is a page, or one of those still to come', () => {
  const known = [...pages, ...toCome]
  const odd = named.filter(({ pattern }) => !known.some(route => pattern.test(route)))
  expect(odd.map(({ file, route }) => `${route} in src/${file}`)).toEqual([])
})

test('what is still to come is named somewhere and no page yet: else it leaves build/stillToCome.txt', () => {
  const isNamed = (route: string) => named.some(({ pattern }) => pattern.test(route))
  expect(toCome.filter(route => pages.includes(route) || !isNamed(route))).toEqual([])
})
