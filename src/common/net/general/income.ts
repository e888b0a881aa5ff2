import { get, type Id, once, post } from '../endpoint'
import type { FixedCostCategory } from '../records/businessReport'
import type { ListPage, Page } from '../records/common'
import type { AccountOverview, FinanceCmd, FinanceEntry, FinanceQuery } from '../records/finance'
import type { ProfitCourse, ProfitKind, ProfitShare, ProfitTotals } from '../records/profitShare'
import type { BillQuery, SalaryBill, SalaryQuery, WalletItemQuery, WalletStatistics } from '../records/salary'
import type { TechnicianWalletItem, TechnicianWalletQuery } from '../records/technicianFigures'
import type { CompanyUserWallet, CompanyUserWalletItem } from '../records/wallet'
import { port_8100, port_9100, port_9109 } from '../Service'

export const addFinance = once(post<FinanceCmd>(port_9109, '/finance'))
export const findFixedCostCategory = get<object, FixedCostCategory[] | null>(
  port_9109,
  '/financeCategory/findFixedCostCategory',
)
export const getBillPage = get<BillQuery, Page<SalaryBill> | null>(port_9100, '/bill/page')
export const getCompanyIncomeStatistics = get<{ orderType: ProfitKind }, { records?: ProfitShare[] | null } | null>(
  port_9109,
  '/app/companyIncomeStatistics',
)
export const getCompanyUserWallet = post<{ userId: Id; pageNo: number }, ListPage<CompanyUserWallet> | null>(
  port_8100,
  '/companyUserWallet/findPageBean',
)
export const getCompanyUserWalletItem = post<
  { userId: Id; transactionNo: string; pageNo: number },
  ListPage<CompanyUserWalletItem> | null
>(port_8100, '/companyUserWalletItem/findPageBean')
export const getCompanyUserWalletNext = get<{ pageNum: number; pageSize: number }, Page<CompanyUserWallet> | null>(
  port_8100,
  '/companyUserWallet/next',
)
export const getFinanceList = get<FinanceQuery, Page<FinanceEntry> | null>(port_9100, '/finance/page')
export const getFinanceTotal = get<void, AccountOverview | null>(port_9100, '/finance/accountOverview')
export const getFixedCost = get<{ storeId: Id; month: string }, unknown[] | null>(port_9109, '/finance/getFixedCost')
export const getSalaryList = get(port_9109, '/app/salary/list')
export const getSalaryManagementList = get<SalaryQuery, Page<SalaryBill> | null>(port_9100, '/bill/page')
export const getTechMyIncome = get<Id>(port_8100, '/mobile/companyUserWallet/TechnicianWalletStatistics/{id}')
export const getTechMyIncomeDetail = get<TechnicianWalletQuery, Page<TechnicianWalletItem> | null>(
  port_8100,
  '/mobile/companyUserWallet/TechnicianWalletItem',
)
export const getTechnicianWalletItem = get<WalletItemQuery, Page<TechnicianWalletItem> | null>(
  port_8100,
  '/companyUserWallet/technicianWalletItem',
)
export const getWalletStatisticsList = get<string, WalletStatistics[] | null>(
  port_8100,
  '/companyUserWallet/walletStatisticsList/{yearMonth}',
)
export const postCompanyIncomeHistoryStatistics = post<{ date: 1 | 2 | 3 }, ProfitCourse | null>(
  port_9109,
  '/app/companyIncomeStatistics/historyStatistic',
)
export const postCompanyIncomeStatistics = post<object, ProfitTotals | null>(port_9109, '/app/companyIncomeStatistics')
