/** How a barcode stands. Its way knows two states more, and calls the last one otherwise. */
export const states = [
  { code: '0', name: '未分配' },
  { code: '3', name: '已分配' },
  { code: '4', name: '已使用' },
  { code: '5', name: '已作废' },
]

const steps: Record<string, string> = { 1: '已入库', 2: '已出库', 3: '已分配', 4: '已使用', 5: '已废弃' }
export const stepOf = (status: string | number) => steps[status] ?? '未分配'
