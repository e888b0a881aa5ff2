import { expect, test, vi } from 'vitest'
import { putCredential } from './credentials'

test('a browser that keeps nothing stops nobody who signs in', async () => {
  vi.stubGlobal('isSecureContext', true)
  vi.stubGlobal('indexedDB', {
    open() {
      throw new DOMException('blocked', 'SecurityError')
    },
  })
  await expect(putCredential('password', 'demo2026')).resolves.toBeUndefined()
})
