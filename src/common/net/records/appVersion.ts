import type { Flag } from './common'

/** The package that is current on the server. */
export interface AppVersion {
  versionCode: number
  /** Older packages must not be used any more. */
  isForce?: Flag
  url: string
}
