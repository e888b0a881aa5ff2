import { $day } from '@/common/utils/day'
import { currentWeek, type NumberedWeek } from './weeks'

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
