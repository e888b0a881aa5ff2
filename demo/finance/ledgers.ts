/*
 * Keeps a company's income and spending in one table, told apart by incomeType: '0' came in and
 * '1' went out. Totals and lists are computed from the table on each request, so an added entry
 * can count in the next answer. The time of a sample entry is just a month, such as 202603, and
 * the filters rely on that form.
 */
import { addFinance, getFinanceList, getFinanceTotal } from '@/common/net/generalApi'
import type { FinanceCmd } from '@/common/net/records/finance'
import { $day } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, table } from '../kit/server'
import { entriesOf } from '../store/dictionaries'
import { COMPANY } from '../store/stores'

/** What a company took in and spent, as its staff write it down. */

const monthAgo = (months: number) => $day().subtract(months, 'month').format('YYYYMM')
const categories = entriesOf('finance')
/** What comes in, then what goes out, time and again. */
const usual: [subject: string, amount: string, remark: string][][] = [
  [
    ['sales', '4280', '冬季护理套盒 12 件，客人当场付清。\n已与仓库核对，发票随货寄到。'],
    ['sales', '1368.5', ''],
    ['other', '260', '滨江店代收，次日转回总部账户'],
  ],
  [
    ['goods', '1280', '面膜与精华补货，已验收入库'],
    ['other', '68.5', ''],
    ['rent', '3200', '滨江店本月房租'],
    ['goods', '356.25', ''],
  ],
]
/** What the company had before anybody wrote it down. */
const CAPITAL = 320000

const entries = table<FinanceCmd & { id: number }>(() =>
  Array.from({ length: 64 }, (_, at) => {
    // Even positions are income and odd ones spending, and the halved position picks the entry.
    // Position 6 gives 3 % 3 = 0, hence sales of 4280; position 7 gives 3 % 4 = 3, hence goods for
    // 356.25.
    const kinds = usual[at % 2]!
    const [subject, amount, remark] = kinds[(at >> 1) % kinds.length]!
    return {
      id: 9901 + at,
      amount,
      createTime: monthAgo(at < 54 ? 0 : 1),
      incomeType: at % 2 ? '1' : '0',
      subjectId: `finance-${subject}`,
      remark,
      companyCode: `0,${COMPANY.id}`,
      companyId: COMPANY.id,
    }
  }),
)

const amountOf = (incomeType: string, month = '') =>
  sum(
    entries.rows
      .filter(entry => entry.incomeType === incomeType && entry.createTime.startsWith(month))
      .map(({ amount }) => amount),
  )

// Property is the opening capital plus the income and less the spending of all months, while
// revenue counts this month's income and takes nothing off.
answer(getFinanceTotal, () => ({
  allProperty: sum([CAPITAL, amountOf('0'), -amountOf('1')]),
  currentMonthRevenue: amountOf('0', monthAgo(0)),
}))
// The month must match exactly here, whereas the totals test how the time begins. Amounts are
// stored as text and turned into numbers on the way out.
answer(getFinanceList, ({ date, incomeType, subjectId, storeId, ...query }) =>
  paged(
    entries.rows
      .filter(
        entry =>
          entry.createTime === date &&
          entry.incomeType === incomeType &&
          same(entry.companyId, storeId) &&
          (!subjectId || same(entry.subjectId, subjectId)),
      )
      .map(({ id, amount, subjectId, remark }) => ({
        id,
        amount: Number(amount),
        dictType: categories.find(category => same(category.id, subjectId))?.dictName ?? undefined,
        remark,
      })),
    query,
  ),
)
answer(addFinance, entry => {
  entries.add(entry)
})

const as = 'companyAdmin'
export const visits: Visits = {
  'pages/financialManagement/financialManagement': { as },
  'pages/financialManagement/entry': { as },
  'pages/financialManagement/chargeOut': { as },
  'pages/financialManagement/addEntry': { as, taps: ['物料采购', '请选择日期', '确定'] },
  'pages/financialManagement/addChargeOut': { as },
}
