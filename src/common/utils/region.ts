import type { StoreProfile } from '../net/records/store'

/** Province, city and district, outermost first, with six-digit codes. The inner ones may be missing. */
export type Region = { name: string; code: string }[]

export const regionText = (region: Region) => region.map(({ name }) => name).join(',')

/** The region that a store has saved; empty where it has none. A part that is missing keeps its place. */
export function regionOf(store: StoreProfile): Region {
  const { province, provinceCode, city, cityCode, district, districtCode } = store
  if (!province && !city && !district) return []
  return [
    { name: province ?? '', code: provinceCode ?? '' },
    { name: city ?? '', code: cityCode ?? '' },
    { name: district ?? '', code: districtCode ?? '' },
  ]
}

/** What a store saves of its region. */
export const regionFields = ([province, city, district]: Region) => ({
  province: province?.name,
  provinceCode: province?.code,
  city: city?.name,
  cityCode: city?.code,
  district: district?.name,
  districtCode: district?.code,
})
