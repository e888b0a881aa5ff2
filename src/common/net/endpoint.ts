import { type ApiReply, request, succeeded } from './Service'
import { withoutGaps } from './withoutGaps'

/**
 * An endpoint in one line: method, service and path, what it is sent and what `data` its reply carries.
 *
 *     export const getOrderList = get<OrderQuery, Page<Order>>(port_9100, '/order/page')
 *     export const getOrderDetail = get<Id, Order>(port_9100, '/order/{id}')
 *     export const changeSaleRatio = post<[id: Id, shares: Share[]]>(port_9100, '/order/changeSaleRatio/{id}')
 *
 * Values for the `{places}` of the path, or of a query that it brings along, come first; a record or list after them is
 * the query of a GET, else the body.
 */
export interface Endpoint<Sent = unknown, Data = unknown> {
  (...sent: Arguments<Sent>): Promise<ApiReply<Data>>
  readonly method: string
  readonly service: string
  readonly path: string
  /** See `once`. */
  readonly once?: (...sent: unknown[]) => boolean
  readonly about?: (...sent: never[]) => string
}

export type Id = number | string

// biome-ignore lint/suspicious/noConfusingVoidType: `get<void, Order[]>` says that nothing is sent
type Arguments<Sent> = [Sent] extends [void]
  ? []
  : [Sent] extends [readonly unknown[]]
    ? number extends Sent['length']
      ? [sent: Sent]
      : Sent
    : [sent: Sent]

export const strict = true

interface Shape {
  method: string
  service: string
  path: string
  strict?: boolean
}

/** The server gets something else than the arguments that the function is called with. */
export interface Reshaped {
  readonly reshaped: true
}

/** For endpoints whose arguments don't go out as they come: `prepare` turns them into path values and data. */
/* @__NO_SIDE_EFFECTS__ */
export function endpoint<Sent = unknown, Data = unknown>(
  { strict: isStrict, ...shape }: Shape,
  prepare: (...sent: Arguments<Sent>) => { values?: unknown[]; data?: unknown },
): Endpoint<Sent, Data> & Reshaped {
  const call = (...sent: Arguments<Sent>) => {
    const { values = [], data } = prepare(...sent)
    let place = 0
    const url = shape.path.replace(/\{\w+\}/g, () => encodeURIComponent(`${values[place++] ?? ''}`))
    // a reply without a body has no code either: it is no success, and nobody stumbles who looks into it
    return request<Data>({ url, method: shape.method, data }, shape.service, isStrict).then(reply =>
      withoutGaps(reply ?? { code: '' }),
    )
  }
  return Object.assign(call, shape, { reshaped: true } as const)
}

/* @__NO_SIDE_EFFECTS__ */
function plain<Sent, Data>(method: string, service: string, path: string, isStrict = false): Endpoint<Sent, Data> {
  const places = path.split('{').length - 1
  return endpoint({ method, service, path, strict: isStrict }, (...sent) => ({
    values: sent.slice(0, places),
    data: sent[places],
  }))
}

/* @__NO_SIDE_EFFECTS__ */
export function get<Sent = unknown, Data = unknown>(service: string, path: string, isStrict?: boolean) {
  return plain<Sent, Data>('GET', service, path, isStrict)
}

/* @__NO_SIDE_EFFECTS__ */
export function post<Sent = unknown, Data = unknown>(service: string, path: string, isStrict?: boolean) {
  return plain<Sent, Data>('POST', service, path, isStrict)
}

/* @__NO_SIDE_EFFECTS__ */
export function put<Sent = unknown, Data = unknown>(service: string, path: string, isStrict?: boolean) {
  return plain<Sent, Data>('PUT', service, path, isStrict)
}

/* @__NO_SIDE_EFFECTS__ */
export function del<Sent = unknown, Data = unknown>(service: string, path: string, isStrict?: boolean) {
  return plain<Sent, Data>('DELETE', service, path, isStrict)
}

/**
 * For an endpoint that tells by more than its `code`, or by something else, whether it has done what was asked. Its
 * callers get a success or a refusal by `code` as from any other:
 *
 *     confirmedBy(del<Id, number>(port_9400, '/partnerConfig/deleteById/{id}'), ({ data }) => data === 1)
 */
/* @__NO_SIDE_EFFECTS__ */
export function confirmedBy<Sent, Data>(
  endpoint: Endpoint<Sent, Data>,
  isDone: (reply: ApiReply<Data>) => boolean,
): Endpoint<Sent, Data> {
  async function call(...sent: Arguments<Sent>): Promise<ApiReply<Data>> {
    const reply = await endpoint(...sent)
    const { code, ok, statusCode, data } = reply
    const saysAnything = code !== '' || [ok, statusCode, data].some(told => told != null)
    if (!saysAnything) return reply
    if (isDone(reply)) return { ...reply, code: 0 }
    // what such a reply says beside a code of success is no reason
    return succeeded(reply) ? { code: 'refused' } : { ...reply, code: code || 'refused' }
  }
  return Object.assign(call, endpoint)
}

/**
 * Marks what does harm when it is done twice: what gives, charges, bills, books, decides or creates. After a lost answer
 * `send` asks the user before it goes out again. Where one thing can be decided in several ways, `about` names it:
 *
 *     once(get<Id>(port_9100, '/order/examineAgree/{id}'), id => `examine ${id}`)
 */
/* @__NO_SIDE_EFFECTS__ */
export function once<Call extends (...sent: never[]) => unknown>(
  endpoint: Call,
  about?: (...sent: Parameters<Call>) => string,
) {
  return Object.assign(endpoint, { once: () => true, about })
}

/** The same for an endpoint that also saves what is edited: what has an id by then may go out again. */
/* @__NO_SIDE_EFFECTS__ */
// biome-ignore lint/suspicious/noExplicitAny: whatever it is sent
export function onceNew<Sent, Data>(endpoint: Endpoint<Sent, Data>, idOf = (sent: any): Id | undefined => sent?.id) {
  return Object.assign(endpoint, { once: (sent: unknown) => !idOf(sent) })
}
