import { $day } from '@/common/utils/day'

/** The period that a technician's figures are about, kept as the text that stands on the page. */

export type TechnicianPeriod = 'day' | 'week' | 'month' | 'year' | 'customize'

export interface ChosenPeriod {
  dateType: TechnicianPeriod
  /** Empty while no days are chosen. */
  date: string
}

export const periodTabs: { code: TechnicianPeriod; name: string }[] = [
  { code: 'day', name: '日' },
  { code: 'week', name: '周' },
  { code: 'month', name: '月' },
  { code: 'year', name: '年' },
  { code: 'customize', name: '自定义' },
]

export interface NumberedWeek {
  /** "YYYY-MM-DD", a Sunday, and the Saturday after it. */
  beginDate: string
  endDate: string
  name: string
  value: number
}

/** By the calendar's own numbers, though that counts from Monday to Sunday: each begins a day before. */
export function weeksOf(year: number): NumberedWeek[] {
  // the 4th of January is always in the first week, the 28th of December in the last
  const fourth = $day(`${year}-01-04`)
  const monday = fourth.subtract((fourth.day() + 6) % 7, 'day')
  const count = Math.floor($day(`${year}-12-28`).diff(monday, 'day') / 7) + 1
  return Array.from({ length: count }, (_, at) => {
    const sunday = monday.add(at * 7 - 1, 'day')
    const beginDate = sunday.format('YYYY-MM-DD')
    const endDate = sunday.add(6, 'day').format('YYYY-MM-DD')
    return { beginDate, endDate, name: `${beginDate}~${endDate}(第${at + 1}周)`, value: at + 1 }
  })
}

/** The year among whose weeks today is: around New Year it may be the one before or after. */
export const yearOfWeeks = () => $day().day(4).year()

/** Where a list of weeks opens: at today's, else at its beginning. */
export function currentWeek(weeks: NumberedWeek[]) {
  const today = $day().format('YYYY-MM-DD')
  return Math.max(
    weeks.findIndex(({ beginDate, endDate }) => beginDate <= today && today <= endDate),
    0,
  )
}

const formats = { day: 'YYYY年MM月DD日', month: 'YYYY年MM月', year: 'YYYY年' }

/** A date that was picked, as fine as the tab. */
export const dateText = (type: keyof typeof formats, date?: string) => $day(date).format(formats[type])
export const rangeText = ([first, last]: string[]) => `${dateText('day', first)}~${dateText('day', last)}`

/** What a tab begins with; `weeks` are those of the year that was looked at last. */
export function startText(type: TechnicianPeriod, weeks: NumberedWeek[] = []) {
  if (type === 'customize') return ''
  return type === 'week' ? (weeks[currentWeek(weeks)]?.name ?? '') : dateText(type)
}

const days: Record<TechnicianPeriod, (text: string) => [first: string, last: string]> = {
  day: text => [dashed(text), dashed(text)],
  week: text => [text.slice(0, 10), text.slice(11, 21)],
  month(text) {
    const first = `${dashed(text)}-01`
    return [first, $day(first).endOf('month').format('YYYY-MM-DD')]
  },
  year: text => [`${text.slice(0, 4)}-01-01`, `${text.slice(0, 4)}-12-31`],
  customize(text) {
    const [first = '', last = ''] = text.split('~')
    return [dashed(first), dashed(last)]
  },
}
const dashed = (text: string) => text.replace(/\D+/g, '-').replace(/-$/, '')

/** The first and the last day, "YYYY-MM-DD"; both empty while nothing is chosen. */
export const beginDateFn = (type: TechnicianPeriod, text: string) => (text ? days[type](text)[0] : '')
export const endDateFn = (type: TechnicianPeriod, text: string) => (text ? days[type](text)[1] : '')
