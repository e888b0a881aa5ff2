import { exact } from '@/common/utils/money'

/** A share of 1 in whole percent, cut and not rounded: 0.29 is 29, 0.335 is 33. */
export const wholePercent = (share: number | string | undefined) => exact(share).times(100).round(0, 0).toNumber()
