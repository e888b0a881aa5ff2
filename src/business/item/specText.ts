/** The map that a spec text holds: as JSON, or in older records as it was printed: {颜色=红, 容量=50ml}. */
function mapIn(text: string): Record<string, string> | undefined {
  try {
    const specs = JSON.parse(text)
    return specs !== null && typeof specs === 'object' ? specs : undefined
  } catch {
    // a value may hold commas and equals signs of its own
    const pairs = /^\{(.+=.*)\}$/.exec(text)?.[1]?.split(/,\s*(?=[^,=]+=)/)
    return pairs && Object.fromEntries(pairs.map(pair => pair.split(/=(.*)/)))
  }
}

/** A spec text by the names of its specs, in its order. A text that can't be read has none. */
export const specsOf = (goodsSpec: string | null | undefined) => mapIn(goodsSpec ?? '') ?? {}

export const specValues = (goodsSpec: string | null | undefined) => Object.values(specsOf(goodsSpec))

/** The values for reading; a text that holds no specs stands as it is. */
export const specText = (goodsSpec: string | null | undefined, between = '') =>
  mapIn(goodsSpec ?? '') ? specValues(goodsSpec).join(between) : (goodsSpec ?? '')
