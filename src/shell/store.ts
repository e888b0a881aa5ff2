/** The phone's key-value store. Values keep their type; a key never written, or removed, reads as the empty text. */
// biome-ignore lint/suspicious/noExplicitAny: what a key holds is known to whoever reads it
export function read<Value = any>(key: string): Value | '' {
  const text = localStorage.getItem(key)
  if (text === null) return ''
  try {
    return JSON.parse(text)
  } catch {
    return ''
  }
}

export function write(key: string, value: unknown) {
  if (value === undefined) localStorage.removeItem(key)
  else localStorage.setItem(key, JSON.stringify(value))
}

export const remove = (key: string) => localStorage.removeItem(key)
