import { onPhone } from './app'

const TIMEOUT = 10_000

export interface Position {
  latitude: number
  longitude: number
}

/** Where the phone is, in WGS-84 degrees; undefined where it may not or can't tell. */
export async function locate(): Promise<Position | undefined> {
  try {
    const { coords } = onPhone()
      ? await (await import('@capacitor/geolocation')).Geolocation.getCurrentPosition({ timeout: TIMEOUT })
      : await new Promise<GeolocationPosition>((resolve, reject) =>
          navigator.geolocation.getCurrentPosition(resolve, reject, { timeout: TIMEOUT }),
        )
    return { latitude: coords.latitude, longitude: coords.longitude }
  } catch {}
}
