import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname } from 'node:path'
import { type Connect, createServer, type Plugin, type ViteDevServer } from 'vite'

type StandIn = typeof import('../demo/kit')

const files = new Map<string, { type: string; bytes: Uint8Array }>()

async function readAll(request: IncomingMessage) {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  return Buffer.concat(chunks)
}

function send(response: ServerResponse, status: number, body?: unknown) {
  response.statusCode = status
  response.setHeader('Content-Type', `${typeof body === 'string' ? 'text/html' : 'application/json'}; charset=utf-8`)
  response.end(typeof body === 'string' ? body : body === undefined ? '' : JSON.stringify(body))
}

/** Keeps an uploaded file for as long as the process runs, and gives its address. */
async function upload(request: IncomingMessage, response: ServerResponse) {
  const type = request.headers['content-type'] ?? ''
  const form = await new Response(await readAll(request), { headers: { 'Content-Type': type } }).formData()
  const file = form.get('file')
  if (!(file instanceof File)) return send(response, 200, { code: 500, msg: '没有文件' })
  const name = `${files.size + 1}-${file.name}`
  files.set(name, { type: file.type, bytes: new Uint8Array(await file.arrayBuffer()) })
  const link = `http://${request.headers.host}/api/files/${encodeURIComponent(name)}`
  const advType = file.type.startsWith('video/') ? 'media' : 'image'
  send(response, 200, { code: 0, msg: '', data: { link, fileName: file.name, advType } })
}

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.mp4': 'video/mp4',
}

/** Agreements, sample pictures and films, which a deployment keeps on a web server of its own. */
async function document(url: string, response: ServerResponse) {
  const { pathname } = new URL(url, 'http://stand-in')
  const bytes = await readFile(`demo/static${pathname}`).catch(() => undefined)
  response.statusCode = bytes ? 200 : 404
  response.setHeader('Content-Type', types[extname(pathname)] ?? 'text/plain')
  response.end(bytes)
}

const middleware =
  (standIn: () => Promise<StandIn>): Connect.NextHandleFunction =>
  async (request, response, next) => {
    const url = request.url ?? '/'
    // the file storage makes stills of its films
    if (url.includes('x-oss-process=video/snapshot')) return document('/static-html/room.png', response)
    if (url.startsWith('/static-html/')) return document(url, response)
    if (!url.startsWith('/api/')) return next()
    try {
      const file = url.startsWith('/api/files/') && files.get(decodeURIComponent(url.slice(11).split('?')[0]!))
      if (file) {
        response.setHeader('Content-Type', file.type)
        return response.end(file.bytes)
      }
      if (url.startsWith('/api/storage/file/upload/')) return await upload(request, response)
      const { allVisits, fail, reply, sessions } = await standIn()
      if (url === '/api/demo/visits') return send(response, 200, { visits: await allVisits(), sessions: sessions() })
      const text = (await readAll(request)).toString()
      const world = `${request.headers['x-world'] ?? ''}`
      if (url === '/api/demo/fail') {
        const { endpoint, how } = JSON.parse(text)
        fail(endpoint, how, world)
        return send(response, 200)
      }
      const answer = await reply(
        {
          method: request.method ?? 'GET',
          url: url.slice(4),
          token: (request.headers.authorization ?? '').replace('Bearer ', ''),
          body: text ? JSON.parse(text) : undefined,
        },
        world,
      )
      if (answer.unknown) response.setHeader('x-unknown', 'yes')
      send(response, answer.status, answer.body)
    } catch (error) {
      if (!(error instanceof TypeError && error.message === 'no reply')) console.error(error)
      request.socket.destroy()
    }
  }

/** Serves the stand-in server under /api, beside the app in development and beside the built app in preview. */
export function standIn(): Plugin {
  return {
    name: 'stand-in',
    configureServer(server) {
      // sample data that has changed is read anew, and so is the list of who answers what
      server.watcher.on('all', (_, file) => {
        if (/[\\/]demo[\\/]/.test(file)) server.environments.ssr.moduleGraph.invalidateAll()
      })
      server.middlewares.use(middleware(() => load(server)))
      const { printUrls } = server
      server.printUrls = async () => {
        printUrls()
        console.log((await load(server)).greeting())
      }
    },
    async configurePreviewServer(preview) {
      const server = await standInLoader()
      preview.httpServer.on('close', () => server.close())
      preview.middlewares.use(middleware(() => load(server)))
    },
  }
}

/** Runs the stand-in server's files where no development server does. */
export const standInLoader = () =>
  createServer({
    // what somebody changes meanwhile is no reason to begin anew; a `null` would give way to the settings' own list
    server: { middlewareMode: true, ws: false, watch: { ignored: ['**'] } },
    appType: 'custom',
    logLevel: 'warn',
    optimizeDeps: { noDiscovery: true, include: [] },
  })

export const load = (server: ViteDevServer) => server.ssrLoadModule('/demo/kit/index.ts') as Promise<StandIn>
