import { expect, test } from 'vitest'
import { h } from 'vue'
import { openHolder } from '#demo/kit/holder'
import type { SummaryEntries } from '@/common/net/records/summary'
import type { ApiReply } from '@/common/net/Service'
import SummaryPage from './SummaryPage.vue'
import { named, type Summary } from './summary'

type Row = { id: string }

const kinds = ['甲', '医美', '乙', '丙'].map((itemName, at) => ({ itemName, itemType: `${at}`, count: at }))
const answers = (list: SummaryEntries['list']) => async () => ({ code: 0, data: { list } })

/** A summary that notes what its rows are asked by: kind, column and period. */
function summary(settings: Partial<Summary<Row>>) {
  const asked: string[] = []
  const of: Summary<Row> = {
    title: '汇总',
    figures: [['数量', 'count']],
    entries: answers(kinds),
    rows: async ({ entry, column, date }) => {
      const id = `${entry?.itemType ?? '-'} ${column} ${date}`
      asked.push(id)
      return { code: 0, data: [{ id }] }
    },
    list: { ends: 'single' },
    ...settings,
  }
  const row = ({ item, column }: { item: Row; column: number }) => `第${column}列的${item.id}`
  return { asked, open: () => openHolder(() => h(SummaryPage<Row>, { of }, { default: row as never })) }
}

test.each<[settings: Partial<Summary<Row>>, asked: string[]]>([
  [{}, ['0 0 0', '2 2 0', '2 2 2']],
  [{ again: true }, ['0 0 0', '2 2 0', '2 2 0', '2 2 2']],
  [{ fromFirst: true }, ['0 0 0', '2 2 0', '0 0 2']],
  [{ without: '医美' }, ['0 0 0', '2 1 0', '2 1 2']],
  [
    // figures by their places, without a name of the server's
    { atOnce: true, names: ['A', '乙'], entries: answers([{ count: 5 }, { count: 7 }]) },
    ['- 0 0', '- 1 0', '- 1 2'],
  ],
])('%o: the rows of a column, of the same again, of another period', async (settings, rows) => {
  const { asked, open } = summary(settings)
  const page = await open()
  await page.tapAll('乙', '乙', '月')
  expect(asked).toEqual(rows)
  const [, column] = rows.at(-1)!.split(' ')
  expect(page.text).toContain(`第${column}列的${rows.at(-1)}`)
})

test('another period has fewer kinds, none, or doesn’t come: nothing of the former one is left', async () => {
  const replies: ApiReply<SummaryEntries | null>[] = [
    { code: 0, data: { list: kinds } },
    { code: 0, data: { list: kinds.slice(0, 1) } },
    { code: 0, data: { list: [] } },
    { code: 0, data: { list: kinds } },
    { code: 1, msg: '系统繁忙', data: null },
  ]
  const { asked, open } = summary({ entries: async () => replies.shift()! })
  const page = await open()
  await page.tapAll('丙', '周')
  expect(asked).toEqual(['0 0 0', '3 3 0', '0 0 1'])
  await page.tap('月')
  expect([page.has('甲'), page.has('列的'), page.has('暂无数据')]).toEqual([false, false, true])
  await page.tap('年')
  expect(page.text).toContain('第3列的3 3 3')
  await page.tap('日')
  expect([page.has('列的'), page.has('暂无数据'), page.has('重新加载')]).toEqual([false, false, true])
  expect(asked).toHaveLength(4)
})

test('rows say what they were asked for until others have come', async () => {
  let come = () => {}
  const { open } = summary({
    atOnce: true,
    rows: async ({ column }) => {
      if (column) await new Promise<void>(resolve => (come = resolve))
      return { code: 0, data: [{ id: `${column}` }] }
    },
  })
  const page = await open()
  await page.tap('乙')
  expect(page.text).toContain('第0列的0')
  come()
  await page.settle()
  expect(page.text).toContain('第2列的2')
})

test('a reply with a field for each column, in the order that they are named', async () => {
  const reply = async (code: number, data: { input?: number; output?: number } | null) =>
    (await named(Promise.resolve({ code, data }), { output: '出库', input: '入库' })).data?.list
  expect(await reply(0, { input: 3 })).toEqual([
    { itemName: '出库', count: 0 },
    { itemName: '入库', count: 3 },
  ])
  expect([await reply(0, null), await reply(1, { input: 3 })]).toEqual([undefined, undefined])
})
