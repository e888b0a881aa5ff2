import { computed, type Ref, ref, watch } from 'vue'
import { companyPayModes } from '@/business/order/payModes'
import type { Choice } from '@/common/handBack'
import { getPayModeList } from '@/common/net/generalApi'
import { getWalletNumber } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { Member } from '@/common/net/records/member'
import type { PayMode } from '@/common/net/records/order'
import { NO_NETWORK } from '@/common/net/Service'
import { exact, type Money } from '@/common/utils/money'
import { useRecord } from '@/components/loading/useRecord'
import { toast } from '@/shell'
import type { Check } from './checks'

const WALLET = 'wallet'
export const CARD = 'card'

/** What is on offer, made of the company's own ways; where these failed to come there are none. */
export type PayList = (modes: PayMode[]) => PayMode[]

interface Ways {
  /** Beside the company's own ways: the member's wallet, and one of the cards they hold. */
  wallet: boolean
  card: boolean
  payList?: PayList
  beforePaying?: Check
}

/** How an order is paid. */
export function usePayList(selectMember: Ref<Choice<Member>>, ways: Ways) {
  const wallet = useRecord(async ({ id }: Choice<Member>) => (id ? getWalletNumber(id) : undefined), {
    manual: true,
    asked: selectMember,
    fallback: {},
    refused: '获取余额失败',
  })
  const hasChosenMember = ref(false)
  /** Unknown before anybody was chosen; without a balance nothing can be paid from the wallet, not even 0. */
  const availableBalance = computed<Money | undefined>(() => {
    if (!hasChosenMember.value) return
    if (!selectMember.value.id || wallet.state.value === 'loading') return 0
    const balance = wallet.state.value === 'ready' ? (wallet.record.value?.actualBalance ?? 0) : 0
    return exact(balance).eq(0) ? -1 : balance
  })
  watch(
    selectMember,
    () => {
      hasChosenMember.value = true
      if (ways.wallet) void wallet.load()
    },
    { once: true },
  )

  const payModes = useRecord(getPayModeList, { refused: NO_NETWORK })
  const getPayWayArray = computed(() => {
    const modes = payModes.record.value
    if (ways.payList && (modes || payModes.state.value !== 'loading')) return ways.payList(companyPayModes(modes))
    if (!modes) return []
    const balance = exact(availableBalance.value ?? 0).gt(0) ? availableBalance.value : 0
    return [
      ...companyPayModes(modes),
      ...(ways.card ? [{ dictCode: CARD, dictName: '项目卡支付' }] : []),
      ...(ways.wallet ? [{ dictCode: WALLET, dictName: `余额（￥${balance}）` }] : []),
    ]
  })
  const tapped = ref<Id>('')
  /** The first one, until another is tapped. */
  const payMode = computed({
    get: () =>
      getPayWayArray.value.find(({ dictCode }) => dictCode === tapped.value)?.dictCode ??
      getPayWayArray.value[0]?.dictCode ??
      '',
    set: (code: Id) => {
      const wrong = ways.beforePaying?.()
      if (wrong) return void toast(wrong)
      tapped.value = code
      // a balance that couldn't be read gets another try
      if (code === WALLET && selectMember.value.id && wallet.state.value === 'failed') void wallet.load()
    },
  })

  return {
    payModes,
    getPayWayArray,
    payMode,
    readWallet: wallet.load,
    startAgain() {
      tapped.value = ''
    },
    exceedsBalance: (amount: Money) =>
      payMode.value === WALLET &&
      availableBalance.value !== undefined &&
      exact(availableBalance.value).lt(exact(amount)),
  }
}
