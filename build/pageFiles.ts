import { readdirSync, readFileSync } from 'node:fs'
import { join, relative, sep } from 'node:path'
import type { Plugin } from 'vite'
import { waysFrom } from './ways.ts'

const NAME = 'virtual:pages'
/** A folder called `components` holds what is local to a page; a page that lies in one says so in its options. */
const isPage = (file: string, text: () => string) =>
  !/(^|[\\/])components[\\/]/.test(file) || /\bpage:\s*(true|\{)/.test(text())

/** The routes of all pages below `folder`. */
export const pagesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith('.vue') && isPage(file, () => readFileSync(join(folder, file), 'utf8')))
    .map(file => `pages/${file.split(sep).join('/').slice(0, -4)}`)
    .sort()

/** Those in some folders, or files, with a space between. `src/pages/order` isn't the start of `src/pages/order_store`. */
export function pagesAt(paths: string) {
  const starts = paths.split(' ').map(path => (path.endsWith('.vue') ? path : `${path}/`))
  return pagesIn('src/pages').filter(route => starts.some(start => `src/${route}.vue`.startsWith(start)))
}

const areaOf = (route: string) => route.split('/')[1]!
const record = (lines: string[]) => `{\n${lines.join('\n')}\n}`

/**
 * Gives the app its pages: every .vue file below `folder` is one, and its path is its route. Each area has a list of
 * its own, which comes with the first of its pages: in one list, 600 pages weigh as much as Vue does.
 */
export function pageFiles(folder: string): Plugin {
  let isBuild = false
  /** A check of one folder opens no other pages. */
  let only = ''
  return {
    name: 'page-files',
    configResolved(config) {
      isBuild = config.command === 'build'
      if (isBuild && config.mode === 'check') only = process.env.ONLY ?? ''
    },
    resolveId: id => (id.startsWith(NAME) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(`\0${NAME}`)) return
      const routes = only ? pagesAt(only) : pagesIn(folder)
      const area = id.slice(NAME.length + 2)
      if (!area) {
        const lines = [...new Set(routes.map(areaOf))].map(name => `  '${name}': () => import('${NAME}/${name}'),`)
        return `export default ${record(lines)}`
      }
      const own = routes.filter(route => areaOf(route) === area)
      const files = own.map(route => `  '${route}': () => import('/src/${route}.vue'),`)
      // only a built app has files that are worth bringing ahead
      const ways = isBuild ? own.map(route => `  '${route}': ${JSON.stringify(waysFrom(route, routes))},`) : []
      return `export default ${record(files)}\nexport const ways = ${record(ways)}`
    },
    configureServer(server) {
      for (const event of ['add', 'unlink'] as const) {
        server.watcher.on(event, file => {
          if (!file.endsWith('.vue') || relative(folder, file).startsWith('..')) return
          for (const [id, module] of server.moduleGraph.idToModuleMap) {
            if (id.startsWith(`\0${NAME}`)) server.moduleGraph.invalidateModule(module)
          }
          server.ws.send({ type: 'full-reload' })
        })
      }
    },
  }
}
