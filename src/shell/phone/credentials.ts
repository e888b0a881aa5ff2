import { onPhone } from './app'

/**
 * Passwords and the like. On a phone they lie in its keystore; in a browser encrypted in its database, beside a key that
 * scripts can use but not read. They never go where settings and drafts lie. A missing one reads as the empty text.
 */

interface Place {
  put(name: string, text: string): Promise<unknown>
  get(name: string): Promise<string | null | undefined>
  remove(name: string): Promise<unknown>
}

const keystore: Place = {
  put: async (name, text) => (await import('@aparajita/capacitor-secure-storage')).SecureStorage.setItem(name, text),
  get: async name => (await import('@aparajita/capacitor-secure-storage')).SecureStorage.getItem(name),
  remove: async name => (await import('@aparajita/capacitor-secure-storage')).SecureStorage.removeItem(name),
}

const answer = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

async function table(name: 'keys' | 'texts') {
  const opening = indexedDB.open('credentials')
  opening.onupgradeneeded = () => {
    opening.result.createObjectStore('keys')
    opening.result.createObjectStore('texts')
  }
  return (await answer(opening)).transaction(name, 'readwrite').objectStore(name)
}

async function key(): Promise<CryptoKey> {
  const kept = await answer((await table('keys')).get('key'))
  if (kept) return kept
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  // of two made at the same time the first one stays
  await answer((await table('keys')).add(made, 'key')).catch(() => {})
  return answer((await table('keys')).get('key'))
}

const database: Place = {
  async put(name, text) {
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await key(), new TextEncoder().encode(text))
    await answer((await table('texts')).put({ iv, sealed }, name))
  },
  async get(name) {
    const kept = await answer((await table('texts')).get(name))
    if (!kept) return
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: kept.iv }, await key(), kept.sealed)
    return new TextDecoder().decode(text)
  },
  remove: async name => answer((await table('texts')).delete(name)),
}

/** A page that came over plain http may not encrypt: it remembers until it is reloaded. */
const remembered = new Map<string, string>()
const memory: Place = {
  put: async (name, text) => remembered.set(name, text),
  get: async name => remembered.get(name),
  remove: async name => remembered.delete(name),
}

function place() {
  if (onPhone()) return keystore
  return globalThis.isSecureContext && globalThis.indexedDB ? database : memory
}

/** Where nothing can be kept, the user types it again next time; that is no reason to fail. */
export async function putCredential(name: string, text: string) {
  await place()
    .put(name, text)
    .catch(error => console.warn('not kept', name, error))
}
export const getCredential = async (name: string) => (await place().get(name)) ?? ''
export async function removeCredential(name: string) {
  await place().remove(name)
}
