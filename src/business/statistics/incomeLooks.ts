import type { TechnicianWalletStatistics } from '@/common/net/records/technicianFigures'
import { thousands } from './amounts'
import { incomeList, incomeNames, incomeTotal } from './income'

type Named<Amount> = [name: string, amount: Amount][]

interface IncomeLook {
  /** In large figures. */
  totals: Named<(income: TechnicianWalletStatistics) => string>
  figures: Named<keyof TechnicianWalletStatistics>
  /** How the entries come. */
  list: { fresh?: boolean; pull?: boolean; pullAfter?: number; waiting?: string }
}

/** What the income page shows to whom. */
export const incomeLooks: Record<'technician' | 'company', IncomeLook> = {
  technician: {
    totals: [['收入总金额(元)', income => incomeTotal(income)]],
    figures: incomeList.map(key => [incomeNames[key], key]),
    list: { fresh: true, pull: false },
  },
  company: {
    totals: [
      ['收入总金额（元）', income => thousands(income.allCommission)],
      ['业绩提成（元）', income => thousands(income.commissionPrice)],
    ],
    figures: [
      ['基本工资(元）', 'basePay'],
      ['医美提成(元）', 'beautyCommission'],
      ['扣除项(元）', 'deductAmount'],
      ['项目提成(元）', 'serviceCommission'],
      ['项目卡提成(元）', 'itemCardCommission'],
      ['商品提成(元）', 'saleCommission'],
      ['充值提成(元）', 'rechargeCommission'],
      ['手工费(元）', 'manualCommission'],
    ],
    list: { pullAfter: 1000, waiting: '加载中...' },
  },
}
