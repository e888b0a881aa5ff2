import type { Series } from '@/components/charts/Chart.vue'

const numbered = (count: number, name: (at: number) => string) => Array.from({ length: count }, (_, at) => name(at))

/** What lines can run through. Each has a tab. */
export const spans = [
  { name: '日', categories: numbered(24, hour => `${hour}:00`), below: 10 },
  { name: '周', categories: [...'一二三四五六日'].map(day => `周${day}`), below: 30 },
  { name: '月', categories: numbered(12, month => `${month + 1}月`), below: 30 },
  { name: '年', categories: numbered(5, year => `${2018 + year}`), below: 30 },
]

/** Whole numbers below another one, for pages whose figures the server doesn't have as yet. */
export const invented = (count: number, below: number) =>
  Array.from({ length: count }, () => Math.floor(Math.random() * below))

const colors = ['var(--series-3)', 'var(--series-2)']

/** Two invented lines for the first so many spans. */
export const inventedSets = (names: string[], count = 3): Series[][] =>
  spans
    .slice(0, count)
    .map(({ categories, below }) =>
      names.map((name, at) => ({ name, color: colors[at], data: invented(categories.length, below) })),
    )

/** The same for all of them, and in the log. */
export function loggedSets(names: string[]) {
  const sets = inventedSets(names, spans.length)
  for (const set of sets) console.log(JSON.stringify(set.map(({ data }) => data)))
  return sets
}
