import type { BillingKind } from '@/business/order/billing/form'
import type { Screen } from './testing'

/** Bills in tests as staff do: the customer, the kind, its items out of the picker, and what is to be typed. */
export async function fillIn(
  page: Screen,
  kind: BillingKind,
  taps: Parameters<Screen['tapAll']>,
  typed = {},
  customer = '林晓燕',
) {
  await page.tapAll('选择客户', customer)
  if (kind !== '服务项目') await page.tap(kind)
  if (taps.length) await page.tap('选择项目')
  await page.tapAll(...taps)
  for (const [field, text] of Object.entries<string>(typed)) await page.type(field, text)
}
