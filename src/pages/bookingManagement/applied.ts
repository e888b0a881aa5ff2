import type { Id } from '@/common/net/records/common'

export interface Marks {
  bookingDate: string
  /** The period's start, and its label. */
  bookingTime: string
  timeZone: string
  source: string
  techId: Id
  customerId: Id
}

/** A part of the filter that holds, as its chip names it. */
export interface Applied {
  name: string
  marks: Partial<Marks>
}

export const dayFilter = ({
  bookingDate,
  bookingTime,
  timeZone,
}: Pick<Marks, 'bookingDate' | 'bookingTime' | 'timeZone'>) => ({
  name: `${bookingDate} ${timeZone}`.trim(),
  marks: { bookingDate, bookingTime, timeZone },
})

export const marksOf = (applied: Applied[]): Partial<Marks> => Object.assign({}, ...applied.map(({ marks }) => marks))
