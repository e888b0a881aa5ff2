import type { ServiceChoice } from '@/common/net/records/order'
import { exact, type Money, total } from '@/common/utils/money'

type Priced = Pick<ServiceChoice, 'price' | 'terracePrice'>

/** The platform's price goes before the store's, also where it is 0. */
export const priceOf = ({ terracePrice, price }: Priced): Money =>
  (terracePrice ?? '') === '' ? (price ?? 0) : terracePrice!

export const totalOf = (services: (Priced & Pick<ServiceChoice, 'num'>)[]) =>
  total(services.map(one => exact(priceOf(one)).times(one.num))).toNumber()
