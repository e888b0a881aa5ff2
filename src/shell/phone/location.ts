import { onPhone } from './app'

const TIMEOUT = 10_000

export interface Position {
  latitude: number
  longitude: number
}

/** Where the phone is, in WGS-84 degrees; undefined where it may not or can't tell. */
export async function locate(): Promise<Position | undefined> {
  try {
    // phones without their maker's services have none for the plugin, but the web view finds its own
    const { coords } = await (onPhone() ? fromPhone().catch(fromView) : fromView())
    return { latitude: coords.latitude, longitude: coords.longitude }
  } catch {}
}

const fromPhone = async () =>
  (await import('@capacitor/geolocation')).Geolocation.getCurrentPosition({ timeout: TIMEOUT })

const fromView = () =>
  new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, { timeout: TIMEOUT }),
  )
