import { computed, ref } from 'vue'
import { type VoucherDeal, vouchersIn } from '@/business/verify/vouchers'
import { meituanDainpingTuangouReceiptPrepare } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import { useSubmit } from '@/components/forms/useSubmit'
import { ask, toast } from '@/shell'
import { scanCode } from '@/shell/phone/scanner'

/** A group-buy voucher: its code, what it was found to be good for, and what of that is to be consumed. */
export function useVoucher({ storeId, single = false }: { storeId?: () => Id | undefined; single?: boolean } = {}) {
  const code = ref('')
  const deals = ref<VoucherDeal[]>([])
  const marked = ref<string[]>([])
  const chosen = computed(() => deals.value.filter(({ receiptCode }) => marked.value.includes(receiptCode)))

  const { submit: check } = useSubmit(
    async () => {
      if (!code.value) return toast('请输入消耗码')
      const reply = await meituanDainpingTuangouReceiptPrepare({
        checkGodsBinding: true,
        receiptCode: code.value,
        storeId: storeId?.(),
      })
      const found = vouchersIn(reply)
      if (found.refusal) await ask({ content: found.refusal, showCancel: false })
      if (!found.deals) return
      deals.value = found.deals
      marked.value = []
    },
    { waiting: '加载中...' },
  )

  async function scan() {
    code.value = (await scanCode()) ?? code.value
  }

  function toggle({ receiptCode }: VoucherDeal) {
    const others = single ? [] : marked.value.filter(one => one !== receiptCode)
    marked.value = marked.value.includes(receiptCode) ? others : [...others, receiptCode]
  }

  function clear() {
    code.value = ''
    deals.value = []
    marked.value = []
  }

  /** What keeps it from being consumed. */
  function fault() {
    if (!code.value) return '请输入消耗码'
    if (!deals.value.length) return '请验码'
    return chosen.value.length ? '' : '请选择服务项'
  }

  return { single, code, deals, chosen, check, scan, toggle, clear, fault }
}
