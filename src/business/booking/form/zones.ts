import type { BookingZone } from '@/common/net/records/booking'
import { $day } from '@/common/utils/day'
import { isAhead } from '../times'

/** The zones of a store's day, and the stretch that is chosen of them. The last one, "24:00", only ends a day. */

const at = (date: string, time: string) => $day(`${date} ${time}`)

export const canChoose = (date: string, { time, seat }: BookingZone) => isAhead(date, time) && seat > 0

/** Whether anybody can be booked that day. One that is long over shows its zones all the same. */
export function isScheduled(date: string, zones: BookingZone[]) {
  const yesterday = $day().subtract(24, 'hour')
  return zones.some(({ seat }) => seat > 0) || (zones.length > 0 && !at(date, zones.at(-1)!.time).isAfter(yesterday))
}

/** From the first of these times to the last, with all that lies between, full zones too. */
export function stretch(zones: BookingZone[], times: string[]) {
  const places = zones.flatMap(({ time }, place) => (times.includes(time) ? [place] : []))
  return places.length ? zones.slice(places[0], places.at(-1)! + 1) : []
}

/** Minutes from one zone to the next. */
function stepOf([first, second]: BookingZone[], timeType: string) {
  const today = '2000-01-01'
  return first && second ? at(today, second.time).diff(at(today, first.time), 'minute') : Number(timeType)
}

/** A single zone lasts one step; of several the last one is the end. */
export function rangeOf(date: string, chosen: BookingZone[], zones: BookingZone[], timeType: string) {
  const last = at(date, chosen.at(-1)!.time)
  const end = chosen.length > 1 ? last : last.add(stepOf(zones, timeType), 'minute')
  return [at(date, chosen[0]!.time), end].map(time => time.format('YYYY-MM-DD HH:mm')) as [start: string, end: string]
}

export const isMorning = ({ time }: BookingZone) => time < '12:30'

/** What is chosen of one half of the day: "（10:00~11:00）". */
export function rangeText(date: string, chosen: BookingZone[], zones: BookingZone[], timeType: string) {
  if (!chosen.length) return ''
  const end = chosen.length > 1 ? chosen.at(-1)!.time : rangeOf(date, chosen, zones, timeType)[1].slice(11)
  return `（${chosen[0]!.time}~${end}）`
}
