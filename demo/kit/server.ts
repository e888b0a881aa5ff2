import { AsyncLocalStorage } from 'node:async_hooks'
import type { Endpoint, Reshaped } from '@/common/net/endpoint'
import type { ApiReply } from '@/common/net/Service'
import { type Mangling, manglings } from './mangle'

/**
 * The stand-in server: it answers as the platform's does, from sample data that lives as long as the process.
 * An area's file registers what it answers, by the catalogue's own functions:
 *
 *     answer(getOrderList, query => paged(orders.rows.filter(...), query))
 *     answer(getOrderDetail, id => orders.find(id) ?? refuse('订单不存在'))
 *
 * A handler gets the arguments that the app's call was given; the values of a GET arrive as texts.
 */

export interface Call {
  method: string
  /** Service, path and query. */
  url: string
  token: string
  body?: unknown
}

export interface Answer {
  status: number
  /** Undefined: a reply without body. */
  body?: unknown
  /** No area answers this endpoint. */
  unknown?: true
}

/** How an endpoint fails on demand: by a refusal, a status, no body, a page in place of JSON, no reply, late or never. */
export type Failure =
  | { msg: string }
  | { message: string }
  | { status: number }
  | 'empty'
  | 'html'
  | 'silent'
  | 'hangs'
  | { delay: number }
  | { sends: Mangling }

interface World {
  name: string
  rows: Map<object, unknown>
  failures: Map<string, Failure>
  calls: Call[]
  user?: string
}

type Key = Pick<Endpoint<never>, 'method' | 'service' | 'path'>
// biome-ignore lint/suspicious/noExplicitAny: each handler is typed where it is registered
type Handler = (...sent: any[]) => unknown

interface Answering {
  handle: Handler
  /** Names in the query that the endpoint's path writes out itself. */
  inQuery: string[]
}

interface Route {
  key: string
  endpoint: Key
  method: string
  path: RegExp
  places: number
  /** Loads the area that answers. */
  load?: () => Promise<unknown>
  area?: Answering
  /** A test's own answer, which takes the place of the area's. */
  test?: Answering
}

class Refusal {
  constructor(
    readonly msg: string,
    readonly code: number,
  ) {}
}

export function refuse(msg: string, code = 500): never {
  throw new Refusal(msg, code)
}

const worlds = new Map<string, World>()
/** So many are kept; a check of the whole app makes thousands. */
const MOST = 300
const running = new AsyncLocalStorage<World>()

/** Browser checks that run side by side each have a world of data to themselves. */
function worldOf(name: string): World {
  const found = worlds.get(name) ?? { name, rows: new Map(), failures: new Map(), calls: [] }
  // the one that was used last stands last
  worlds.delete(name)
  worlds.set(name, found)
  if (worlds.size > MOST) worlds.delete(worlds.keys().next().value!)
  return found
}

const world = () => running.getStore() ?? worldOf('')

export const reset = (name = '') => worlds.delete(name)

/** The token of whoever asks. */
export const caller = () => world().user ?? ''

/** A value of the sample data, made anew for each world. */
export function sample<Value extends object>(make: () => Value): { value: Value } {
  const slot = {
    get value() {
      const { rows } = world()
      if (!rows.has(slot)) rows.set(slot, make())
      return rows.get(slot) as Value
    },
    set value(next: Value) {
      world().rows.set(slot, next)
    },
  }
  return slot
}

const FIRST_ID = 90_000
let ids = FIRST_ID
/** For what doesn't lie in a table of its own. */
export const newId = () => ++ids
/** Sample rows have lower ids. */
export const isMade = ({ id }: { id: number | string }) => Number(id) > FIRST_ID

class Bare {
  constructor(readonly body: unknown) {}
}

/** For the few endpoints that send no `data`, but a number, or their rows beside the code. */
export const bare = <Body>(body: Body) => new Bare(body) as Body

/** Rows with an id, which may come as number or text. */
export function table<Row extends { id: number | string }>(make: () => Row[]) {
  const slot = sample(make)
  return {
    get rows() {
      return slot.value
    },
    find: (id: unknown) => slot.value.find(row => `${row.id}` === `${id}`),
    add(row: Omit<Row, 'id'>) {
      const added = { ...row, id: newId() } as unknown as Row
      slot.value.unshift(added)
      return added
    },
    remove(id: unknown) {
      slot.value = slot.value.filter(row => `${row.id}` !== `${id}`)
    },
  }
}

/** A page of rows by whichever paging keys came. */
export function paged<Row>(rows: Row[], sent: unknown) {
  const keys = (sent ?? {}) as Record<string, unknown>
  const page = Number(keys.pageNum ?? keys.current ?? keys.pageNo ?? 1)
  const size = Number(keys.pageSize ?? keys.size ?? 10)
  return { records: rows.slice((page - 1) * size, page * size), total: rows.length }
}

/** The same for endpoints that name their rows `list`. */
export function listed<Row>(rows: Row[], sent: unknown) {
  const { records, total } = paged(rows, sent)
  return { list: records, total }
}

const routes: Route[] = []
const pathOf = ({ path }: Key) => path.split('?')[0]!
const keyOf = (endpoint: Key) => `${endpoint.method} /${endpoint.service}${pathOf(endpoint).replace(/\{\w+\}/g, '{}')}`
/** Names of places in the query that an endpoint writes out itself. */
const inQuery = ({ path }: Key) => [...(path.split('?')[1] ?? '').matchAll(/(\w+)=\{/g)].map(([, name]) => name!)

function routeOf(endpoint: Key): Route {
  const key = keyOf(endpoint)
  const known = routes.find(route => route.key === key)
  if (known) return known
  const pattern = pathOf(endpoint)
    .replaceAll('.', '\\.')
    .replace(/\{\w+\}/g, '([^/]*)')
  const { method, service, path } = endpoint
  const route: Route = {
    key,
    endpoint: { method, service, path },
    method: endpoint.method,
    places: pattern.split('([^/]*)').length - 1,
    path: new RegExp(`^/${endpoint.service}${pattern}$`),
  }
  routes.push(route)
  // a fixed word in a path goes before a place that would take it too
  routes.sort((a, b) => a.places - b.places)
  return route
}

// biome-ignore lint/suspicious/noExplicitAny: the server of a reshaped endpoint gets something else than its arguments
type Arrived<Call extends (...sent: any) => unknown> = Call extends Reshaped ? any[] : Parameters<Call>

const answerAs =
  (who: 'area' | 'test') =>
  <Data, Call extends Key & ((...sent: never) => Promise<ApiReply<Data>>)>(
    endpoint: Call & ((...sent: never) => Promise<ApiReply<Data>>),
    handle: (...arrived: Arrived<Call>) => NoInfer<Data | Promise<Data>>,
  ) => {
    routeOf(endpoint)[who] = { handle, inQuery: inQuery(endpoint) }
  }

export const answer = answerAs('area')
/** What a test imports as `answer`: it takes the place of the area's own, whichever of them is loaded first. */
export const answerInstead = answerAs('test')

/** Tells who answers an endpoint, to be loaded once it is asked. */
export function announce(endpoint: Key, load: () => Promise<unknown>) {
  routeOf(endpoint).load = load
}

/** The endpoint that a request went to. */
export function endpointOf(call: Pick<Call, 'method' | 'url'>): Key | undefined {
  const route = routes.find(one => argumentsOf(one, { token: '', ...call }))
  return route?.endpoint
}

/** Makes an endpoint fail until it is told otherwise. */
export function fail(endpoint: Key, how: Failure | null, worldName?: string) {
  const { failures } = worldName === undefined ? world() : worldOf(worldName)
  routeOf(endpoint)
  if (how) failures.set(keyOf(endpoint), how)
  else failures.delete(keyOf(endpoint))
}

/** The arguments that a call arrived with, or nothing where it went elsewhere. */
function argumentsOf(route: Route, call: Call, named: string[] = []): unknown[] | undefined {
  const { pathname, searchParams } = new URL(call.url, 'http://stand-in')
  const match = call.method === route.method && pathname.match(route.path)
  if (!match) return
  const query = Object.fromEntries(searchParams)
  const values = [...match.slice(1).map(decodeURIComponent), ...named.map(name => query[name])]
  return [...values, call.method === 'GET' ? query : call.body]
}

/** What an endpoint was sent, call by call: the arguments as they arrived. */
export function sent(endpoint: Key) {
  const route = routeOf(endpoint)
  return world().calls.flatMap(call => {
    const arrived = argumentsOf(route, call, inQuery(endpoint))
    return arrived ? [arrived] : []
  })
}

function failed(how: Failure): Answer | undefined {
  if (how === 'empty') return { status: 200 }
  if (how === 'html') return { status: 500, body: '<html><h1>500 Internal Server Error</h1></html>' }
  if (how === 'silent') throw new TypeError('no reply')
  if (how === 'hangs' || 'sends' in how) return
  if ('status' in how) return { status: how.status, body: { code: how.status, msg: '' } }
  if ('delay' in how) return
  return { status: 200, body: { code: 500, data: null, ...how } }
}

let held = 0
/** How many answers are being held back on demand. */
export const heldBack = () => held

export async function reply(call: Call, worldName = ''): Promise<Answer> {
  const current = worldOf(worldName)
  current.calls.push(call)
  const route = routes.find(one => argumentsOf(one, call))

  const how = route && current.failures.get(route.key)
  if (how) {
    const delay = how === 'hangs' ? Number.POSITIVE_INFINITY : typeof how === 'object' && 'delay' in how ? how.delay : 0
    if (delay) {
      held++
      await new Promise(resolve => Number.isFinite(delay) && setTimeout(resolve, delay))
      held--
    }
    const answered = failed(how)
    if (answered) return answered
  }
  if (route && !route.test && !route.area) await route.load?.()
  const answering = route?.test ?? route?.area
  if (!answering) {
    const asked = `${call.method} ${call.url.split('?')[0]}`
    console.warn(`stand-in: nobody answers ${asked}`)
    return { status: 200, body: { code: 0, msg: '', data: null }, unknown: true }
  }
  return running.run({ ...current, user: call.token }, async () => {
    try {
      const handled = await answering.handle(...argumentsOf(route!, call, answering.inQuery)!)
      const sound = handled instanceof Bare ? handled.body : handled
      const answered = typeof how === 'object' && 'sends' in how ? manglings[how.sends](sound) : sound
      const data = answered === undefined ? null : structuredClone(answered)
      const told = { code: 0, msg: '操作成功' }
      if (!(handled instanceof Bare)) return { status: 200, body: { ...told, data } }
      return { status: 200, body: data }
    } catch (error) {
      if (!(error instanceof Refusal)) throw error
      return { status: 200, body: { code: error.code, msg: error.msg, data: null } }
    }
  })
}
