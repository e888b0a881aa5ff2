import type { Id } from '@/common/net/records/common'
import { type ApiReply, succeeded } from '@/common/net/Service'
import type { Money } from '@/common/utils/money'
import type { ListReply } from '@/components/lists/rowsOf'
import type { StatisticsPeriod } from '../periods'

/** A page may give its figures more: what stands `#above` the rows gets them whole. */
export interface OperatorFigure {
  label: string
  value?: Money
  /** Against the month or year before. */
  compare?: Money
  /** How many pieces it is about. */
  count?: number
  /** What its rows are asked by. */
  code?: Id
}

/** A tab of an operator's figures. */
export interface Subject<Figure extends OperatorFigure = OperatorFigure> {
  name: string
  /** Names the popup that chooses among its figures. */
  details?: string
  /** `keyword` is what the rows are searched for, where there is a search. */
  load: (period: StatisticsPeriod, keyword?: string) => Promise<ApiReply<Figure[] | null>>
  /** Whatever figure was chosen, another period begins with the first. */
  fromFirst?: boolean
  /** Of the change against the period before; without it none is told. */
  unit?: '元' | '人'
}

/** By the numbers that the pages hand each other. */
export type Subjects<Figure extends OperatorFigure = OperatorFigure> = Record<number, Subject<Figure>>

/** What rows are about. Those that stand there keep it until others have come. */
export interface About<Figure extends OperatorFigure = OperatorFigure, Filter = unknown> {
  tab: number
  period: StatisticsPeriod
  figure: Figure
  /** What else the page asks them by. */
  filter: Filter
}

export type RowsOf<Row, Figure extends OperatorFigure, Filter> = (
  about: About<Figure, Filter>,
  /** Without a word where there is no search. */
  asked: { page: number; size: number; keyword?: string },
) => Promise<ListReply<Row>>

/** A reply as figures. `draw` also gets what has come without data: there nothing is known, and the figures are 0. */
export async function figuresOf<Data, Figure extends OperatorFigure>(
  answer: Promise<ApiReply<Data>>,
  draw: (data?: Data) => Figure[],
): Promise<ApiReply<Figure[] | null>> {
  const reply = await answer
  return { ...reply, data: succeeded(reply) ? draw(reply.data) : null }
}
