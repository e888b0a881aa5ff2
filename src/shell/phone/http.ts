/** Sends JSON and answers status and body for any HTTP status. Only no reply at all, a time-out included, fails. */

interface HttpRequest {
  method: string
  url: string
  headers?: Record<string, string>
  data?: unknown
}

interface HttpReply {
  status: number
  /** Undefined where the reply had no body. */
  body: unknown
}

const TIMEOUT = 60_000

/** Phones refuse a file that comes unencrypted; only a page that came so itself, as in development, may have it. */
export const encrypted = (address: string) =>
  location.protocol === 'http:' ? address : address.replace(/^http:/i, 'https:')

function withQuery(url: string, data: unknown) {
  const query = new URLSearchParams()
  for (const [key, value] of Object.entries(data ?? {})) {
    if (value !== undefined) query.append(key, value === null ? '' : `${value}`)
  }
  const text = query.toString()
  return text ? url + (url.includes('?') ? '&' : '?') + text : url
}

function parsed(text: string) {
  if (text === '') return
  try {
    const body = JSON.parse(text)
    // phones write an empty body so
    return body === '' ? undefined : body
  } catch {
    return text
  }
}

/**
 * Fails when the time is up, also on phones, which send everything but a GET themselves and heed no signal there. `read`
 * takes what is wanted of the reply within the same time.
 */
export async function fetchWithin<Wanted>(
  ms: number,
  url: string,
  init: RequestInit,
  read: (reply: Response) => Promise<Wanted>,
): Promise<Wanted> {
  const signal = AbortSignal.timeout(ms)
  let late = () => {}
  const over = new Promise<never>((_, fail) => {
    late = () => fail(signal.reason)
    signal.addEventListener('abort', late)
  })
  try {
    return await Promise.race([fetch(url, { ...init, signal }).then(read), over])
  } finally {
    // it would keep the reply until the time is up
    signal.removeEventListener('abort', late)
  }
}

export async function send({ method, url, headers = {}, data }: HttpRequest): Promise<HttpReply> {
  const asQuery = method === 'GET'
  const body = asQuery || data === undefined ? undefined : JSON.stringify(data)
  const init = {
    method,
    headers: body === undefined ? headers : { ...headers, 'Content-Type': 'application/json' },
    body,
  }
  return fetchWithin(TIMEOUT, asQuery ? withQuery(url, data) : url, init, async reply => ({
    status: reply.status,
    body: parsed(await reply.text()),
  }))
}
