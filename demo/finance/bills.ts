/*
 * Works out a month's pay for the staff whom the caller may see. Months that aren't billed give an
 * empty list; otherwise staff are filtered and paged first, and bills are built just for those on
 * the page. A bill joins base pay and deduction, which follow from the person's id and role, with
 * the commissions that earnedIn finds for the month.
 */
import { getBillPage } from '@/common/net/generalApi'
import type { SalaryBill, SalaryQuery } from '@/common/net/records/salary'
import { $day } from '@/common/utils/day'
import { sum, times } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import type { SampleOrder } from '../order/orders'
import type { Account } from '../staff/people'
import { commissionOf } from '../statistics/technicianFigures'
import { companyOf } from '../store/stores'
import { approvedOf, earnedIn, isIn, NEW, seenStaff } from './earned'

/** What staff are paid for a month. */

function billOf(month: string, { id, type, realName, avatar, companyId }: Account): SalaryBill {
  const bill = {
    techId: id,
    techName: realName,
    techAvatar: avatar,
    storeId: companyId,
    storeName: companyOf(companyId)?.name ?? undefined,
    createTime: `${month.slice(0, 4)}-${month.slice(4)}-01 02:00:00`,
  }
  // The newcomer's sums are null rather than 0, and the fields worked out below are left off.
  if (id === NEW) return { ...bill, baseSalary: null, deduction: null, allCommission: null }

  const sold = approvedOf(id).filter(({ createTime }) => isIn(month)(createTime))
  const earned = earnedIn(month, id)
  // The remainder spreads base pay over 3500, 4000, 4500 and 5000.
  const baseSalary = type === 'storeAdmin' ? 12680.5 : 3500 + (id % 4) * 500
  const deduction = id % 3 ? 0 : 120.5
  const commission = id % 5 ? undefined : 300
  const advises = type === 'consultant' || type === 'consultingDirector'
  // of those who have sold nothing here, too
  const commissionPrice =
    sum(sold.map(order => commissionOf(order, id))) || sum([earned.serviceCommission, earned.itemCardCommission])
  const shareOf = ({ payPrice, sellers }: SampleOrder) =>
    times(payPrice, sellers!.find(({ saleId }) => same(saleId, id))?.percent)
  // Without sales the amount is put at 20 times the commission, so 50 gives 1000. The total takes
  // in all values of earned, so a new kind of commission there enters the pay by itself.
  return {
    ...bill,
    ...earned,
    baseSalary,
    deduction,
    commission,
    salesAmount: sum(sold.map(shareOf)) || times(commissionPrice, 20),
    commissionPrice,
    counselorSaleAmount: advises ? 26800 : 0,
    counselorSaleCommission: advises ? 536 : 0,
    allCommission: sum([baseSalary, -deduction, commission, ...Object.values(earned)]),
  }
}

/** Half a year back. */
const isBilled = (month: string) =>
  month <= $day().format('YYYYMM') && month > $day().subtract(6, 'month').format('YYYYMM')

// a month's table asks here, and a searched list with more to narrow it
answer(getBillPage, ({ date, keyWord = '', storeId, type, ...query }: Partial<SalaryQuery>) => {
  // In June the months from January to June are billed. A missing date fails the comparison and
  // leaves no staff, so billOf isn't called without a month.
  const staff = isBilled(date!)
    ? seenStaff().filter(
        one =>
          one.realName.includes(keyWord) && (!storeId || same(one.companyId, storeId)) && (!type || one.type === type),
      )
    : []
  const { records, total } = paged(staff, query)
  return { records: records.map(one => billOf(date!, one)), total }
})

export const visits: Visits = { 'pages/financialManagement/salaryManagement': { as: 'companyAdmin' } }
