import type { FaultMedia } from '@/common/net/records/fault'
import { type StoredFile, uploadItem } from '@/common/net/upload'
import { stillOf } from '@/components/pictures/still'

/** Pictures and films that tell of a fault. */

export const resTypeList = ['图片', '视频'] as const
export type MediaKind = (typeof resTypeList)[number]

/** A still goes with what was chosen as a film, whatever the file service calls it. */
export const mediaItem = (stored: StoredFile, kind: MediaKind): FaultMedia => ({
  ...uploadItem(stored),
  ...(kind === '视频' && { firstPic: stillOf(stored.link, 2000) }),
})
