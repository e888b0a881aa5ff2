/*
 * Sums up technicians' earnings for a month and lists the single wallet entries behind them. Both
 * answers start from the technicians among the staff whom the caller may see, so whose figures are
 * shown is settled there.
 */
import { getTechnicianWalletItem, getWalletStatisticsList } from '@/common/net/generalApi'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { earnedBy, earnedIn, seenStaff } from './earned'

/** Technicians' commissions as their wallets have them. */

const technicians = () => seenStaff().filter(({ type }) => type === 'technician')

answer(getWalletStatisticsList, month => {
  const lines = technicians().map(({ id, realName: userName }) => ({ userName, ...earnedIn(month, id) }))
  // One amount other than zero keeps all lines, even those of technicians who earned nothing; a
  // month without any gives an empty list.
  return lines.some(({ userName, ...amounts }) => Object.values(amounts).some(Boolean)) ? lines : []
})
answer(getTechnicianWalletItem, ({ transactionType, ...query }) =>
  paged(
    technicians()
      .flatMap(({ id }) => earnedBy(id))
      .filter(item => same(item.transactionType, transactionType))
      .sort((one, other) => other.createTime.localeCompare(one.createTime)),
    query,
  ),
)

export const visits: Visits = {
  'pages/financialManagement/commissionManagement': { as: 'companyAdmin' },
  'pages/financialManagement/commissionDetail': { as: 'companyAdmin' },
}
