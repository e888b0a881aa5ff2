/** The package that is current on the server. */
export interface AppVersion {
  versionCode: number
  /** 1: older packages must not be used any more. */
  isForce?: number
  url: string
}
