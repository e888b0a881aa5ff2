import type { Id } from '@/common/net/records/common'
import { type ListReply, rowsOf, totalOf } from '@/components/lists/rowsOf'
import type { Query } from '@/shell'

/** What a card tells of a sale, a consumption or a visit. */
export interface Told {
  /** Without one, only records that agree in all they tell are the same. */
  id?: Id
  title: string
  state?: string
  name?: string
  avatar?: string
  /** An empty one stands there, too. */
  phone?: string
  tags?: string[]
  figures?: [name: string, figure: string][]
  notes?: string[]
  opens?: [route: string, query: Query]
}

/** The same page of records, as cards tell them. */
export async function told<Row>(
  asked: Promise<ListReply<Row>>,
  tell: (row: Row, at: number) => Told,
): Promise<ListReply<Told>> {
  const reply = await asked
  return { ...reply, data: reply.data && { records: rowsOf(reply).map(tell), total: totalOf(reply) } }
}

export const consumptionKinds = [
  { code: 'card', name: '项目卡' },
  { code: 'meituan', name: '美团消耗' },
  { code: 'service', name: '服务项目' },
]
export const kindName = (kind?: string) => consumptionKinds.find(({ code }) => code === kind)?.name
