import type { Id } from './common'

export interface AdvertSlide {
  /** A film where the address ends in "mp4", else a picture. */
  media: string
  /** 1 opens the address as a web page, 2 as a film. */
  action: number
  toUrl?: string
}

export interface AdMobileConfig {
  id: Id
  adMobileConfigResVos?: AdvertSlide[] | null
}

/** Where adverts stand: 1 the splash, 2 the banner of the home tabs, 3 the popup over them. */
export type AdvertArea = 1 | 2 | 3
