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

let parsed: Record<string, { text: string | null; value: unknown }> = {}
/** Like `read`, for a long list that is asked for at every turn and that nobody changes in place. */
export function readFixed<Value>(key: string): Value | '' {
  const text = localStorage.getItem(key)
  if (parsed[key]?.text !== text) parsed = { ...parsed, [key]: { text, value: read(key) } }
  return parsed[key]!.value as Value | ''
}

/** Answers whether the phone had room for it. */
export function write(key: string, value: unknown) {
  try {
    if (value === undefined) localStorage.removeItem(key)
    else localStorage.setItem(key, JSON.stringify(value))
    return true
  } catch (error) {
    console.warn(error)
    return false
  }
}

export const remove = (key: string) => localStorage.removeItem(key)
