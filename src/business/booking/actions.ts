import { PermissionsHandler } from '@/common/handler/PermissionsHandler'
import { isCompanyAdmin } from '@/common/handler/userDataHandler'
import type { BookingDetail } from '@/common/net/records/booking'

/** What can be done with a booking, screen by screen. */

/** `missed` is 爽约, `consume` 消耗 and `bill` 转单 or 开单. */
export type BookingAction = 'edit' | 'missed' | 'cancel' | 'consume' | 'bill'

type Facts = Partial<BookingDetail>
type Rules = Partial<Record<BookingAction, (booking: Facts) => boolean>>

const isIn = ({ status }: Facts, ...states: string[]) => states.includes(`${status}`)
const isBilled = ({ orderId, orderCode }: Facts) => Boolean(orderId || orderCode)
const isOpen = (booking: Facts) => isIn(booking, '0', '2') && !isBilled(booking)

const list: Rules = {
  edit: booking => (isIn(booking, '0') && !isBilled(booking)) || isIn(booking, '2', '7'),
  cancel: ({ verifyId }) => !verifyId,
  consume: isOpen,
  bill: isOpen,
}

const onHome = (booking: Facts) => (isIn(booking, '0') && !isBilled(booking)) || isIn(booking, '2')

const rules = {
  /** The store's list. */
  list,
  /** A technician's home tab. */
  home: { edit: onHome, cancel: booking => onHome(booking) && !booking.verifyId, consume: isOpen, bill: isOpen },
  /** The store's detail. */
  detail: { ...list, missed: booking => isIn(booking, '0') },
  /** The company's panel: a technician's bookings, and the detail. */
  panel: {
    cancel: booking =>
      (isOpen(booking) || !booking.verifyId) && PermissionsHandler.appAdminOprStoreOpnsBookingBoardCancel(),
    edit: booking =>
      isOpen(booking) &&
      (isIn(booking, '0') || !booking.customerId) &&
      PermissionsHandler.appAdminOprStoreOpnsBookingBoardEdit(),
    bill: booking => isOpen(booking) && PermissionsHandler.appAdminOprStoreOpnsBookingBoardChangeOrder(),
    consume: booking => isOpen(booking) && PermissionsHandler.appAdminOprStoreOpnsBookingBoardVerify(),
  },
  /** The booking management. */
  management: {
    edit: isOpen,
    cancel: isOpen,
    consume: booking => isOpen(booking) && booking.source === 'meituan' && !isCompanyAdmin(),
    bill: booking => isOpen(booking) && !isCompanyAdmin(),
  },
} satisfies Record<string, Rules>

export function actionsOf(screen: keyof typeof rules, booking: Facts): BookingAction[] {
  const allowed: Rules = rules[screen]
  return (Object.keys(allowed) as BookingAction[]).filter(action => allowed[action]!(booking))
}
