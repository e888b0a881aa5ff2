/** "2024年-第4季度" is told as "2024-4季", the next one of that year as "1季": a year stands only where it begins. */
export function periodLabels(payTimes: (string | undefined)[]) {
  let shown: string | undefined
  return payTimes.map(payTime => {
    const [year = '', period = ''] = `${payTime ?? ''}`.split('-')
    const text = period.replace('第', '').replace('度', '')
    if (year === shown) return text
    shown = year
    return `${year.replace('年', '')}-${text}`
  })
}
