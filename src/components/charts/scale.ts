/**
 * The lines behind a chart: round numbers, 0 among them. The top one lies above every value, the lowest near the least:
 * a small refund takes no line of its own.
 */
export function linesFor(values: number[]) {
  const [low, high] = [Math.min(0, ...values), Math.max(0, ...values)]
  const rough = (high - low || 3) / 3
  const power = 10 ** Math.floor(Math.log10(rough))
  const round = [1, 2, 2.5, 5, 10].map(number => number * power).find(number => number >= rough * 0.999)!
  const step = values.every(Number.isInteger) ? Math.max(1, Math.ceil(round)) : round
  const [from, to] = [Math.round(low / step), Math.max(1, Math.ceil(high / step))]
  return Array.from({ length: to - from + 1 }, (_, at) => Number(((from + at) * step).toPrecision(12)))
}

/** As short as a margin needs it: "1.5万". */
export const short = (value: number) =>
  Math.abs(value) < 10_000 ? `${value}` : `${Number((value / 10_000).toPrecision(4))}万`

/** Which names show where only every so many fit. One that begins a year does, before its neighbours. */
export function namedOf(names: string[], every: number) {
  const starts = names.flatMap((name, at) => (name.includes('-') ? [at] : []))
  return names.map((_, at) => {
    const from = starts.findLast(start => start <= at) ?? 0
    const next = starts.find(start => start > at) ?? Number.POSITIVE_INFINITY
    return (at - from) % every === 0 && (at === from || next - at >= every)
  })
}

/** The colour of the first, second, ... series or share. */
export const toneOf = (index: number) => `var(--series-${(index % 6) + 1})`
