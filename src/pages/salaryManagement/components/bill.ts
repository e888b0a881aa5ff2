import type { SalaryBill } from '@/common/net/records/salary'

/** Orders by their kind, in the places that `tabIndex` counts; the first are all of them. */
export const orderTypes = ['', 'card', 'service', 'goods', 'recharge'] as const

interface BillLine {
  label: string
  key: keyof SalaryBill
  /** What the amount comes from: orders of this kind, or what was served. */
  behind?: (typeof orderTypes)[number] | 'served'
}

export const mainLines: BillLine[] = [
  { label: '底薪', key: 'baseSalary' },
  { label: '医美提成', key: 'commission' },
  { label: '扣除项', key: 'deduction' },
]

/** Those that a bill shows once it is unfolded. */
export const moreLines: BillLine[] = [
  { label: '单点业绩', key: 'salesAmount', behind: '' },
  { label: '单点提成', key: 'commissionPrice', behind: '' },
  { label: '手工费', key: 'manualCommission', behind: 'served' },
  { label: '项目提成', key: 'serviceCommission', behind: 'service' },
  { label: '充值提成', key: 'rechargeCommission', behind: 'recharge' },
  { label: '项目卡提成', key: 'itemCardCommission', behind: 'card' },
  { label: '化妆品提成', key: 'saleCommission', behind: 'goods' },
  { label: '分段业绩', key: 'counselorSaleAmount' },
  { label: '分段提成', key: 'counselorSaleCommission' },
]
