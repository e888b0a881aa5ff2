import type { MessageRecipient } from '@/common/net/records/notice'
import { openPage } from '@/shell'

/** The pages of what messages are about, by its kind. */
type Details = Record<string, string>

const ownDetails: Details = {
  booking: 'pages/tech_order/techOrderListDetail/techOrderListDetail',
  card: 'pages/techProjectOrder/techProjectOrderDetail/techProjectOrderDetail',
  service: 'pages/service_order/detail/detail',
  goods: 'pages/techSalesOrder/techSalesOrderDetail/techSalesOrderDetail',
}

/** Leads to the booking or order that a message is about, or else to where the message says. */
export function openNotice({ itemType = '', itemId, redirectUrl }: MessageRecipient, details = ownDetails) {
  const detail = details[itemType]
  if (detail) return openPage(detail, { id: itemId })
  if (redirectUrl) return openPage(redirectUrl)
}
