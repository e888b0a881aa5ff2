import type { Booking } from '@/common/net/records/booking'

/** A booking's states, as each screen names them. What a screen has no word for stays empty. */

const arrival = { 0: '未到店', 1: '已到店', 2: '已爽约' }
/** What lists of bookings are narrowed to. */
export const arrivalTabs = [
  { code: '', name: '全部' },
  ...Object.entries(arrival).map(([code, name]) => ({ code, name })),
]
const service = { ...arrival, 4: '服务中', 5: '已服务' }

const texts = {
  /** Home tabs and the booking management. */
  arrival,
  /** The store's list and detail. */
  store: { ...arrival, 7: '已占用' },
  /** The chips of both boards. */
  board: { ...service, 7: '占用' },
  /** The details of the panel and of customer service. */
  detail: service,
  /** The list of customer service. */
  support: { ...service, 3: '已到店', 5: '服务完成' },
} satisfies Record<string, Record<number, string>>

export const stateText = (screen: keyof typeof texts, status: Booking['status'] | undefined): string =>
  (texts[screen] as Record<string, string>)[`${status}`] ?? ''

/** The fill of its box on a board. */
export const boardColours: Record<string, string> = {
  0: '#C2B6FF',
  1: '#FFA3A3',
  2: '#BDBDBD',
  4: '#55A7F8',
  5: '#6D6D97',
  7: '#E6B581',
}

/** A technician is busy: nobody comes. */
export const OCCUPIED = '7'
