import { computed, type Ref, ref } from 'vue'
import { channels } from '@/business/order/filters'
import { companyPayModes, walletModes } from '@/business/order/payModes'
import { getUserCompanyId, isTechnician } from '@/common/handler/userDataHandler'
import { getOperatorList, getPayModeList } from '@/common/net/generalApi'
import { getOrderSourceList } from '@/common/net/offlineOrderApi'
import type { Id } from '@/common/net/records/common'
import { byDictCode, byId, byPlace } from '@/components/forms/options'
import type { FilterSection } from '@/components/lists/filters'
import { useRecord } from '@/components/loading/useRecord'
import { type OrderKind, orderKinds } from './orderKinds'

/** Under the names that the server narrows orders by. */
const noMarks = () => ({
  payModeMulti: [] as string[],
  orderSourceMulti: '',
  padIsSuit: '' as Id,
  isPersonal: '' as Id,
  handleMethodMulti: '' as Id,
  sellerId: '' as Id,
  orderStartTime: '',
  orderEndTime: '',
})

/** The filter sheet of the order list: what it offers, and what is marked there. */
export function useOrderFilter(kind: Ref<OrderKind>) {
  const marks = ref(noMarks())
  const payModes = useRecord(getPayModeList)
  const sources = useRecord(getOrderSourceList)
  const sellers = useRecord(() => getOperatorList({ companyId: getUserCompanyId(), isMentorAndTechnician: true }))

  const waysToPay = computed(() => {
    const modes = companyPayModes(payModes.record.value)
    return modes.length && kind.value !== 'recharge' ? [...modes, ...walletModes] : modes
  })

  const sections = computed(() => {
    const { types } = orderKinds[kind.value]
    const all: (FilterSection<typeof marks.value> | false | undefined)[] = [
      { title: '收款方式', key: 'payModeMulti', options: byDictCode(waysToPay.value) },
      { title: '订单来源', key: 'orderSourceMulti', options: byDictCode(sources.record.value) },
      types && { title: '订单类型', key: types.key, options: byPlace(types.names) },
      { title: '处理方式', key: 'handleMethodMulti', options: channels },
      !isTechnician() && { title: '分段业绩', key: 'sellerId', options: byId(sellers.record.value?.list) },
      { title: '创建时间', dates: ['orderStartTime', 'orderEndTime'] },
    ]
    return all.filter(section => !!section)
  })

  /** Other kinds of orders are paid in other ways and have other types. */
  function forgetKind() {
    Object.assign(marks.value, { payModeMulti: [], padIsSuit: '', isPersonal: '' })
  }

  return { marks, sections, forgetKind, loadPayModes: payModes.load }
}
