import type { MessageRecipient } from '@/common/net/records/notice'
import { openPage } from '@/shell/pages'

const details: Record<string, string> = {
  booking: 'pages/tech_order/techOrderListDetail/techOrderListDetail',
  card: 'pages/techProjectOrder/techProjectOrderDetail/techProjectOrderDetail',
  service: 'pages/service_order/detail/detail',
  goods: 'pages/techSalesOrder/techSalesOrderDetail/techSalesOrderDetail',
}

/** Leads to the order that a message is about, or else to where the message says. */
export function openNotice({ itemType = '', itemId, redirectUrl }: MessageRecipient) {
  const detail = details[itemType]
  if (detail) return openPage(detail, { id: itemId })
  if (redirectUrl) return openPage(redirectUrl)
}
