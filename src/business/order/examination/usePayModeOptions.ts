import { computed } from 'vue'
import { companyPayModes, walletModes } from '@/business/order/payModes'
import { getPayModeList } from '@/common/net/generalApi'
import { byDictCode } from '@/components/forms/options'
import { useRecord } from '@/components/loading/useRecord'
import type { Rights } from './rules'

/** Ways in which orders of a kind were paid. Nobody fills the wallet out of the wallet. */
export function usePayModeOptions(rights: Rights) {
  const { record } = useRecord(getPayModeList, { fallback: [] })
  const wallets = rights === 'Recharge' ? [] : walletModes
  return computed(() => byDictCode([...wallets, ...companyPayModes(record.value)]))
}
