/** The lines behind a chart: round numbers, 0 among them, from below the least value to above the greatest. */
export function linesFor(values: number[]) {
  const [low, high] = [Math.min(0, ...values), Math.max(0, ...values)]
  const rough = (high - low || 3) / 3
  const power = 10 ** Math.floor(Math.log10(rough))
  const round = [1, 2, 2.5, 5, 10].map(number => number * power).find(number => number >= rough * 0.999)!
  const step = values.every(Number.isInteger) ? Math.max(1, Math.ceil(round)) : round
  const [from, to] = [Math.floor(low / step), Math.max(1, Math.ceil(high / step))]
  return Array.from({ length: to - from + 1 }, (_, at) => Number(((from + at) * step).toPrecision(12)))
}

/** As short as a margin needs it: "1.5万". */
export const short = (value: number) =>
  Math.abs(value) < 10_000 ? `${value}` : `${Number((value / 10_000).toPrecision(4))}万`
