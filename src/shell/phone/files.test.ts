import { afterEach, expect, test, vi } from 'vitest'
import { savePicture } from './album'
import { download } from './transfer'

afterEach(() => {
  vi.unstubAllGlobals()
})

test.each([
  ['https://localhost/', 'http://files.test/a.png', 'https://files.test/a.png'],
  ['capacitor://localhost/', 'HTTP://files.test/a.png?from=http:', 'https://files.test/a.png?from=http:'],
  ['http://127.0.0.1:5301/', 'http://127.0.0.1:5301/a.png', 'http://127.0.0.1:5301/a.png'],
])('at %s the file at %s is saved from %s', async (own, address, asked) => {
  const fetched = vi.fn(async () => new Response('', { status: 404 }))
  vi.stubGlobal('fetch', fetched)
  vi.stubGlobal('location', new URL(own))
  expect(await savePicture(address)).toBe(false)
  expect((await download(address)).status).toBe(404)
  expect(fetched.mock.calls).toEqual([[asked], [asked]])
})
