import type { EntryName } from '@/business/home/entryIcons'
import type { Id } from '@/common/net/records/common'
import type { ApiReply } from '@/common/net/Service'
import type { Money } from '@/common/utils/money'
import type { RowKey } from '@/components/lists/rowKeys'
import type { ListReply } from '@/components/lists/rowsOf'
import { counted, thousands } from '../amounts'
import type { StatisticsPeriod } from '../periods'

/** What figures are about. */
export interface Asked {
  /** Empty for all stores. */
  storeId: Id
  period: StatisticsPeriod
}

/** The same of the rows below them. */
export interface About<Marks = unknown> extends Asked {
  /** The list that they make up. */
  type: string
  /** What the page's own filter narrows them by. */
  marks: Marks
}

export interface Figure {
  title: string
  /** Stands under its title. */
  note?: string
  text: string
  /** The list that it chooses; without it there is nothing to tap. */
  type?: string
  /** Leads to a page, which is up to the one that shows it. */
  opens?: true
}

/** One of the lists that the rows may be. */
export interface RowList {
  type: string
  /** Its heading; without it the figure's own title. */
  title?: string
  english?: string
  /** What its rows call their amount. */
  label?: string
}

/** What sets one page of figures apart from the others. */
export interface StoreFigures<Data, Row, Marks = unknown> {
  title: string | ((type: string) => string)
  /** The picture beside a list's heading. */
  icon?: EntryName
  /** What its head doesn't ask for. */
  without?: ('store' | 'period')[]
  /** Its figures; without them there are only rows. */
  load?: (asked: Asked, keyword: string) => Promise<ApiReply<Data | null>>
  /** What else the figures are about, where the page lets the user choose it. */
  filter?: () => unknown
  /** The large ones, and below them the others, slide by slide. What is drawn otherwise stands in `#figures`. */
  draw?: (figures: Data) => { totals: Figure[]; slides: Figure[][] }
  /** It opens with the slide of the figure that it was opened for. */
  turns?: true
  /** The first one shows where the page was opened for none. Figures may choose others besides, within one store. */
  lists: RowList[]
  /** Tabs choose among the lists, above the search bar or below it; then they have no headings. */
  tabs?: 'above' | 'below'
  search?: string | ((about: Asked & { type: string }) => string)
  /** The marks of the page's filter. Further pages of rows go on with those of the first. */
  marks?: () => Marks
  rows: (about: About<Marks>, page: number, keyword: string) => Promise<ListReply<Row>>
  /** How the rows come. */
  list?: { pull?: true; rowKey?: RowKey<Row>; waiting?: string; masks?: boolean }
}

/** Tells the types of figures, marks and rows by what loads them. */
export const storeFigures = <Data, Row, Marks = unknown>(one: StoreFigures<Data, Row, Marks>) => one

export const total = (title: string, amount?: Money, type?: string): Figure => ({
  title,
  text: thousands(amount),
  type,
})
export const yuan = (title: string, amount?: Money, type?: string): Figure => ({
  title,
  text: `¥${thousands(amount)}`,
  type,
})
export const count = (title: string, many?: Money, type?: string): Figure => ({ title, text: counted(many), type })

/** Slide by slide. */
export const inThrees = <One>(all: One[]) =>
  Array.from({ length: Math.ceil(all.length / 3) }, (_, at) => all.slice(at * 3, at * 3 + 3))

export const datesOf = ({ storeId, period: { beginDate, endDate } }: Asked) => ({ storeId, beginDate, endDate })
export const ofPeriod = (asked: Asked) => ({ ...datesOf(asked), dateType: asked.period.type })
