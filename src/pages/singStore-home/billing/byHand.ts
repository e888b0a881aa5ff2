import { type Screen, sent } from '#demo/kit/testing'
import type { BillingKind } from '@/business/order/form'
import type { createOrder, editOrder } from '@/common/net/offlineOrderApi'
import type { OfflineOrderCreateCmd } from '@/common/net/records/order'

/** Bills in tests as staff do. */

export const route = 'pages/singStore-home/billing/billing'
export const list = 'pages/singStore-home/billing/list'

export const bodiesOf = (endpoint: typeof createOrder | typeof editOrder) =>
  sent(endpoint).map(([body]) => body as OfflineOrderCreateCmd)

export async function tapAll(page: Screen, ...texts: string[]) {
  for (const text of texts) await page.tap(text)
}

/** The customer, the kind, its items out of the picker, and what is to be typed. */
export async function fillIn(page: Screen, kind: BillingKind, taps: string[], typed = {}, customer = '林晓燕') {
  await tapAll(page, '选择客户', customer)
  if (kind !== '服务项目') await page.tap(kind)
  if (taps.length) await page.tap('选择项目')
  await tapAll(page, ...taps)
  for (const [field, text] of Object.entries<string>(typed)) await page.type(field, text)
}
