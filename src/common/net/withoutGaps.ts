const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null

/**
 * Takes the nulls out of lists of records: a row that the server has lost must not break those beside it. A list of
 * plain values keeps them, as their places may mean something, and so do fields, where null is another thing than
 * missing. The value itself is changed: it comes fresh from the network.
 */
export function withoutGaps<Value>(value: Value): Value {
  if (Array.isArray(value)) {
    const isPlain = value.some(entry => entry !== null && !isRecord(entry))
    return (isPlain ? value : value.filter(isRecord).map(withoutGaps)) as Value
  }
  if (isRecord(value))
    for (const [key, part] of Object.entries(value))
      if (isRecord(part)) Object.assign(value, { [key]: withoutGaps(part) })
  return value
}
