/*
 * Makes up wallets from the user's id alone: entriesOf builds the movements, walletOf takes the
 * balance from the newest of them, and the answers list one or the other. Nothing is stored, but
 * the same id gives the same amounts each time, so the balance in a wallet agrees with its
 * entries.
 */
import { getCompanyUserWallet, getCompanyUserWalletItem, getCompanyUserWalletNext } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { CompanyUserWallet, CompanyUserWalletItem } from '@/common/net/records/wallet'
import { $day } from '@/common/utils/day'
import { rounded } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, listed, paged } from '../kit/server'
import { accounts, me } from '../staff/people'
import { stores } from '../store/stores'

/** Balances of staff and stores, and what went in and out. */

const amounts = [128, 45.5, 300, 88, 12.25, 260, 36, 19.9]

/** The newest first. An account's wallet has this many. */
const ENTRIES = 25

/**
 * Built from the oldest to the newest, because each balance follows from the one before, and
 * turned round at the end. The id must be numeric, as amounts and entry ids are calculated from
 * it.
 */
function entriesOf(userId: Id): CompanyUserWalletItem[] {
  const { realName: userName = '', mobilePhone = '' } = accounts.find(userId) ?? {}
  let balance = 0
  return Array.from({ length: ENTRIES }, (_, at) => {
    // Types go round from 0 to 6; the entry at 9 would be a 2 and is an 8 instead, which the round
    // never reaches.
    const transactionType = at === 9 ? 8 : at % 7
    const amount = amounts[(at + Number(userId)) % amounts.length]!
    const currentBalance = balance
    // Only type 6 takes money out, at 6, 13 and 20.
    balance = rounded(balance + (transactionType === 6 ? -amount : amount))
    // Entries lie two days apart: the oldest is 50 days old, the newest 2.
    const day = $day()
      .subtract((ENTRIES - at) * 2, 'day')
      .format('YYYYMMDD')
    // Leaves room for 100 entries per user: the newest of 3003 has the id 300324.
    return {
      id: Number(userId) * 100 + at,
      transactionNo: at === ENTRIES - 3 ? '' : `${day}14053${at}${userId}_${at}_${transactionType}`,
      transactionType,
      amount,
      discountAmount: at % 3 ? 0 : 5.5,
      currentBalance,
      afterBalance: balance,
      userName,
      mobilePhone,
      remark: at % 5 ? '' : '周末专场 & 会员日#2，返点 5%',
    }
  }).reverse()
}

const walletOf = (userId: Id, userName: string): CompanyUserWallet => {
  // The first entry is the newest, so its balance is the present one.
  const totalBalance = entriesOf(userId)[0]!.afterBalance!
  // Ids divisible by 3 have 50 frozen, such as 3003, and the available balance is lower by that
  // much.
  const freezeBalance = Number(userId) % 3 ? 0 : 50
  return {
    userId,
    userName,
    totalBalance,
    freezeBalance,
    availableBalance: rounded(Number(totalBalance) - freezeBalance),
  }
}

answer(getCompanyUserWallet, ({ userId, ...query }) => {
  const own = accounts.find(userId)
  // An unknown user gets an empty list, not a refusal.
  return listed(own ? [walletOf(own.id, own.realName)] : [], query)
})

/** A company sees its stores, a store its staff, and staff nobody. */
answer(getCompanyUserWalletNext, query => {
  const { id, type, companyId } = me()
  // A store's administrator is left out of the own list, and stores get wallets from their ids
  // just as accounts do.
  const below =
    type === 'companyAdmin'
      ? stores.rows.map(store => walletOf(store.id, store.name ?? ''))
      : type === 'storeAdmin'
        ? accounts.rows
            .filter(one => same(one.companyId, companyId) && !same(one.id, id))
            .map(one => walletOf(one.id, one.realName))
        : []
  return paged(below, query)
})

// Finds entries by any part of their number, not just the whole of it.
answer(getCompanyUserWalletItem, ({ userId, transactionNo, ...query }) =>
  listed(
    entriesOf(userId).filter(entry => entry.transactionNo?.includes(transactionNo)),
    query,
  ),
)

export const visits: Visits = {
  'pages/wallet/wallet': { as: 'companyAdmin' },
  'pages/wallet/walletDetailed/walletDetailed': { as: 'companyAdmin', query: { userId: 3003 } },
  'pages/wallet/transactionDetails/transactionDetails': {
    as: 'companyAdmin',
    query: {
      item: {
        transactionNo: '202612201405343003_24_3',
        transactionType: 5,
        amount: 128,
        discountAmount: 5.5,
        currentBalance: 2360.75,
        afterBalance: 2488.75,
        userName: '高远',
        mobilePhone: '13900139000',
        remark: '周末专场 & 会员日#2，返点 5%',
      },
    },
  },
}
