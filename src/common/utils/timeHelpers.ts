import { $day } from './day'
import { entryNumber } from './weeks'

export const dateConversion = (date: string | number | Date) => $day(date).format('YYYY-MM-DD')

/** Today, or the same day 60 years ago: the ends of a birthday field. */
export const getDate = (kind?: 'start' | 'end') =>
  $day()
    .subtract(kind === 'start' ? 60 : 0, 'year')
    .format('YYYY-MM-DD')

/** The week number that the server files shifts under. It follows a count of its own and reaches 54. */
export const getWeekInYear = () => entryNumber($day())

const formats: Record<string, string> = {
  'yy-mm-dd hh:mm': 'YYYY-MM-DD HH:mm',
  'yy-mm-dd': 'YYYY-MM-DD',
  'yy/mm/dd hh:mm': 'YYYY/MM/DD HH:mm',
  'yy/mm/dd': 'YYYY/MM/DD',
  'hh:mm': 'HH:mm',
  'hh:mm:ss': 'HH:mm:ss',
  'mm/dd hh:mm:ss': 'MM/DD HH:mm:ss',
  'mm/dd hh:mm': 'MM/DD HH:mm',
  'mm月dd日 hh:mm': 'MM月DD日 HH:mm',
}

/** Nothing for any other format. */
export function requestgettime(format: string, time: number | string) {
  const pattern = formats[format]
  return pattern && $day(Number(time)).format(pattern)
}
