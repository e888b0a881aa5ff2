import { existsSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

/** So many pages are brought ahead of a tap. */
const MOST = 8

const files = new Map<string, { routes: string[]; imports: string[] }>()

function read(file: string) {
  const known = files.get(file)
  if (known) return known
  const text = readFileSync(file, 'utf8')
  const at = (path: string) => (path.startsWith('@/') ? join('src', path.slice(2)) : join(dirname(file), path))
  const found = {
    // twins name what lies beside both of them
    routes: [...text.matchAll(/['"`/](pages\/[\w/-]+)|'(components\/\w+)'/g)].map(
      ([, route, beside]) => route ?? beside!,
    ),
    imports: [...text.matchAll(/ from '((?:\.|@\/(?:business|pages)\/)[^']*)'/g)]
      .map(([, path]) => (path!.endsWith('.vue') ? at(path!) : `${at(path!)}.ts`))
      .filter(existsSync),
  }
  files.set(file, found)
  return found
}

/** Where the page at `route` leads: the pages that its own file names, then those that it names through what it uses. */
export function waysFrom(route: string, pages: string[]) {
  const seen = new Set([`src/${route}.vue`])
  const ways = new Set<string>()
  for (const file of seen) {
    const { routes, imports } = read(file)
    for (const named of routes) {
      const way = named.startsWith('pages/') ? named : join(dirname(route), named)
      if (way !== route && pages.includes(way)) ways.add(way)
    }
    for (const next of imports) seen.add(next)
  }
  return [...ways].slice(0, MOST)
}
