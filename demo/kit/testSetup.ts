import { afterEach, beforeEach } from 'vitest'

/** Tests talk to the stand-in server in process. */
let open = 0
export const requestsUnderWay = () => open

globalThis.fetch = async (input, init = {}) => {
  open++
  try {
    const { reply } = await import('./index')
    const headers = new Headers(init.headers)
    const answer = await reply({
      method: init.method ?? 'GET',
      url: `${input}`.replace(/^\/api/, ''),
      token: (headers.get('Authorization') ?? '').replace('Bearer ', ''),
      body: typeof init.body === 'string' ? JSON.parse(init.body) : undefined,
    })
    const { body = '' } = answer
    const text = typeof body === 'string' ? body : JSON.stringify(body)
    return { status: answer.status, text: async () => text } as Response
  } finally {
    open--
  }
}

/** Of what Vue warns of, these mean that something doesn't work: a list that isn't watched, a class that is lost. */
const BROKEN = /non-ref value|non-element root node/
let broken: string[] = []
const { warn } = console
console.warn = (...said: unknown[]) => {
  if (BROKEN.test(`${said[0]}`)) broken.push(said.filter(one => typeof one === 'string').join(''))
  warn(...said)
}

beforeEach(() => globalThis.localStorage?.clear())
afterEach(async () => {
  const [first] = broken
  broken = []
  if (first) throw new Error(first)
  const { reset } = await import('./server')
  reset()
})
