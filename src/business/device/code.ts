import type { ProductDevice } from '@/common/net/records/device'

/** The code on a device, and what is read where one is scanned. */

/** Other readers than ours look for these two, too, in this order. */
export const codeTextOf = ({ deviceCode, productKey }: ProductDevice) =>
  JSON.stringify({ deviceCode: deviceCode ?? '', productKey: productKey ?? '' })

/** What a scanned code says, or the code itself for a device of the order's own kind; undefined where it says nothing. */
export function deviceIn(text: string, productKey = ''): { productKey: string; deviceCode: string } | undefined {
  if (!text.includes('deviceCode')) return { productKey, deviceCode: text }
  try {
    const read = JSON.parse(text)
    return { productKey: `${read?.productKey ?? ''}`, deviceCode: `${read?.deviceCode ?? ''}` }
  } catch {}
}

/** In a topic of the broker these signs would mean something else than one device. */
export const isDevice = (...keys: string[]) => keys.every(key => key && !/[/+#]/.test(key))

/** The code of a consumable: some labels carry it in a record. */
export const codeIn = (text: string) => deviceIn(text)?.deviceCode || text
