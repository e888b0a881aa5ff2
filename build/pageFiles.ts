import { readdirSync, readFileSync } from 'node:fs'
import { join, relative, sep } from 'node:path'
import type { Plugin } from 'vite'

const NAME = 'virtual:pages'
/** A folder called `components` holds what is local to a page; a page that lies in one says so in its options. */
const isPage = (file: string, text: () => string) =>
  !/[\\/]components[\\/]/.test(file) || /\bpage:\s*(true|\{)/.test(text())

/** The routes of all pages below `folder`. */
export const pagesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith('.vue') && isPage(file, () => readFileSync(join(folder, file), 'utf8')))
    .map(file => `pages/${file.split(sep).join('/').slice(0, -4)}`)
    .sort()

/** Gives the app its pages: every .vue file below `folder` is one, and its path is its route. */
export function pageFiles(folder: string): Plugin {
  return {
    name: 'page-files',
    resolveId: id => (id === NAME ? `\0${NAME}` : undefined),
    load(id) {
      if (id !== `\0${NAME}`) return
      const lines = pagesIn(folder).map(route => `  '${route}': () => import('/src/${route}.vue'),`)
      return `export default {\n${lines.join('\n')}\n}`
    },
    configureServer(server) {
      for (const event of ['add', 'unlink'] as const) {
        server.watcher.on(event, file => {
          if (!file.endsWith('.vue') || relative(folder, file).startsWith('..')) return
          const module = server.moduleGraph.getModuleById(`\0${NAME}`)
          if (module) server.moduleGraph.invalidateModule(module)
          server.ws.send({ type: 'full-reload' })
        })
      }
    },
  }
}
