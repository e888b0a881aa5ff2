import { computed, ref, watch } from 'vue'
import type { Booked } from '@/business/booking/slots/useBooked'
import { companyPayModes } from '@/business/order/payModes'
import { type Choice, offer } from '@/common/handBack'
import { getPayModeList } from '@/common/net/generalApi'
import { getWalletNumber } from '@/common/net/orderApi'
import type { TreatmentCardDetail } from '@/common/net/records/item'
import { exact } from '@/common/utils/money'
import { byDictCode } from '@/components/forms/options'
import { useRecord } from '@/components/loading/useRecord'
import { openPage, toast } from '@/shell'

/** How the customer has paid: in one of the company's ways, with a project card or out of the wallet. */
export function usePayment(form: Booked) {
  const wallet = useRecord(async () => (form.member.id ? getWalletNumber(form.member.id) : { code: 0, data: null }), {
    filter: () => form.member.id,
    refused: '获取余额失败',
  })
  const balance = computed(() => (!wallet.stale.value && wallet.record.value?.actualBalance) || 0)

  const companyModes = useRecord(getPayModeList, { fallback: [], refused: '' })
  const modes = computed(() => {
    const known = companyModes.record.value
    if (!known) return []
    return byDictCode([
      ...companyPayModes(known),
      { dictCode: 'card', dictName: '项目卡支付' },
      { dictCode: 'wallet', dictName: `余额（￥${balance.value}）` },
    ])
  })
  const chosenMode = ref('')
  const payMode = computed({
    get: () => chosenMode.value || (modes.value[0]?.code ?? ''),
    set: code => {
      chosenMode.value = code
    },
  })

  const card = ref<Choice<TreatmentCardDetail>>({})
  offer({
    selectCard: chosen => {
      card.value = chosen
    },
  })
  // a card pays for what its own member has bought
  watch([() => form.member.id, () => form.service.goodsId], ([, goodsId], [, before]) => {
    card.value = {}
    if (goodsId !== before) chosenMode.value = ''
  })

  return {
    companyModes,
    modes,
    payMode,
    card,
    chooseCard() {
      const { goodsId: projectId } = form.service
      const { id: memberId } = form.member
      if (!projectId) return toast('请选择服务项目')
      if (!memberId) return toast('请选择会员')
      return openPage('pages/serverOrder/chooseProjectCard/chooseProjectCard', {
        memberId,
        projectId,
        cardCardNo: card.value.cardNo ?? '',
      })
    },
    /** Before the wallet is compared with a price: one that could not be read gets another try. */
    untilBalance: async () => {
      if (payMode.value === 'wallet' && wallet.state.value !== 'ready') await wallet.load()
    },
    exceedsBalance: () =>
      payMode.value === 'wallet' && Boolean(form.member.id) && exact(balance.value).lt(exact(form.service.price)),
  }
}
