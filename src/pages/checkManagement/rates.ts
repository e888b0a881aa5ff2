import type { DeviceCheckRecord } from '@/common/net/records/check'
import { listOf } from '@/common/utils/listOf'
import { exact, twoDecimals } from '@/common/utils/money'

/** What a device found out, with each rate in percent: one maker's come as parts of one. */
export const resultsOf = ({ product, recordResultInfoVos }: DeviceCheckRecord) =>
  listOf(recordResultInfoVos).map(result => ({
    ...result,
    rate: twoDecimals(exact(result.rate).times(product === 'mc' ? 100 : 1)),
  }))
