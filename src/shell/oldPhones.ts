/** What the web views of some years ago lack (Chromium 86, iOS 15), as far as the app needs it. */

function at<Entry>(this: ArrayLike<Entry>, index: number) {
  return this[index < 0 ? this.length + index : index]
}

function findLast<Entry>(this: Entry[], ...search: Parameters<Entry[]['find']>) {
  return [...this].reverse().find(...search)
}

function timeout(ms: number) {
  const ends = new AbortController()
  setTimeout(() => ends.abort(), ms)
  return ends.signal
}

const needed: [owner: object, name: string, value: unknown][] = [
  [Array.prototype, 'at', at],
  [String.prototype, 'at', at],
  [Array.prototype, 'findLast', findLast],
  [AbortSignal, 'timeout', timeout],
  [globalThis, 'structuredClone', (value: unknown) => JSON.parse(JSON.stringify(value))],
]
for (const [owner, name, value] of needed)
  if (!(name in owner)) Object.defineProperty(owner, name, { value, configurable: true, writable: true })
