/** A spec text by the names of its specs, in its order. A text that can't be read has none. */
export function specsOf(goodsSpec: string | undefined): Record<string, string> {
  try {
    return JSON.parse(goodsSpec ?? '{}') ?? {}
  } catch {
    return {}
  }
}

export const specValues = (goodsSpec: string | undefined) => Object.values(specsOf(goodsSpec))
