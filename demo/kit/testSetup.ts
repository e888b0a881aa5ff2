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

beforeEach(() => globalThis.localStorage?.clear())
afterEach(async () => {
  const { reset } = await import('./server')
  reset()
})
