import type { BookingZone, TimeRange } from '@/common/net/records/booking'

/** Parts of the day. Where two of them meet, the time belongs to both. */
export const dayParts = (): TimeRange[] => [
  { name: '上午（12:00之前）', start: '00:00', end: '12:00', isSelect: true },
  { name: '下午（12:00～18:00）', start: '12:00', end: '18:00', isSelect: true },
  { name: '晚上（18:00之后）', start: '18:00', end: '23:59', isSelect: true },
]

/** The zones of all parts that are chosen; without parts the whole day. */
export const zonesWithin = (zones: BookingZone[], ranges?: TimeRange[]) =>
  ranges
    ? zones.filter(({ time }) => ranges.some(({ isSelect, start, end }) => isSelect && start <= time && time <= end))
    : zones
