const textOf = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : `${value}`)

/** What a device has reported, written out as {mode=A，temp=36.5}. What is no record stands as it came. */
export function getOperationDataStr(text?: string | null) {
  if (!text) return ''
  try {
    const data: unknown = JSON.parse(text)
    if (typeof data !== 'object' || !data || Array.isArray(data)) return text
    const pairs = Object.entries(data).map(([name, value]) => `${name}=${textOf(value)}`)
    return `{${pairs.join('，')}}`
  } catch {
    return text
  }
}
