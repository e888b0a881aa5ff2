import type { CompanyUserWalletItem } from '@/common/net/records/wallet'
import type { Money } from '@/common/utils/money'

/** Yuan as the server tells them, with decimals where it has none. */
export function walletAmount(amount?: Money | null) {
  const text = `${amount ?? ''}` || '0'
  return text.includes('.') ? text : `${text}.00`
}

const kinds = ['充值提成', '服务提成', '销售提成', '线下提现', '手工费', '项目卡提成', '退款扣除']

export const sourceOf = ({ transactionType }: CompanyUserWalletItem) =>
  kinds[Number.parseInt(`${transactionType}`, 10)] ?? ''

/** What follows the first "_" is the server's own. */
export const numberOf = ({ transactionNo }: CompanyUserWalletItem) => `${transactionNo ?? ''}`.split('_')[0]!
