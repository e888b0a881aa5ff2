import { readdirSync, readFileSync } from 'node:fs'
import { join, relative, sep } from 'node:path'
import type { Plugin } from 'vite'
import { waysFrom } from './ways.ts'

const NAME = 'virtual:pages'
/** A folder called `components` holds what is local to a page; a page that lies in one says so in its options. */
const isPage = (file: string, text: () => string) =>
  !/(^|[\\/])components[\\/]/.test(file) || /\bpage:\s*true/.test(text())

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

const NOT_WRITTEN = 'components/page/NotWritten'
/** Checks open it where any page will do. */
const OPENER = 'pages/opener'
const toCome = () => readFileSync('build/stillToCome.txt', 'utf8').trim().split('\n')

const areaOf = (route: string) => route.split('/')[1]!
const record = (lines: string[]) => `{\n${lines.join('\n')}\n}`

/**
 * Gives the app its pages: every .vue file below `folder` is one, and its path is its route. Each area has a list of
 * its own, which comes with the first of its pages: in one list, 600 pages weigh as much as Vue does.
 */
export function pageFiles(folder: string): Plugin {
  let isBuild = false
  let isCheck = false
  /** A check of one folder finds nothing on the other pages. */
  let only = ''
  function list() {
    const pages = pagesIn(folder)
    const routes = [...pages, ...toCome(), ...(isCheck ? [OPENER] : [])]
    return { routes, written: only ? pagesAt(only) : pages }
  }
  let lists: ReturnType<typeof list> | undefined
  return {
    name: 'page-files',
    configResolved(config) {
      isBuild = config.command === 'build'
      isCheck = ['check', 'test'].includes(config.mode)
      if (isBuild && isCheck) only = process.env.ONLY ?? ''
    },
    resolveId: id => (id.startsWith(NAME) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(`\0${NAME}`)) return
      // while a build runs no page comes or goes, and reading them all for each area takes long
      if (!lists || !isBuild) lists = list()
      const { routes, written } = lists
      const area = id.slice(NAME.length + 2)
      if (!area) {
        const lines = [...new Set(routes.map(areaOf))].map(name => `  '${name}': () => import('${NAME}/${name}'),`)
        return `export default ${record(lines)}`
      }
      const own = (all: string[]) => all.filter(route => areaOf(route) === area)
      const files = own(routes).map(route => {
        const file = written.includes(route) ? route : NOT_WRITTEN
        return `  '${route}': () => import('/src/${file}.vue'),`
      })
      // only a built app has files that are worth bringing ahead
      const leading = isBuild ? own(written) : []
      const ways = leading.map(route => `  '${route}': ${JSON.stringify(waysFrom(route, written))},`)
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
