import { computed, type Ref, ref } from 'vue'
import { companyPayModes, walletModes } from '@/business/order/payModes'
import { getUserCompanyId, isTechnician } from '@/common/handler/userDataHandler'
import { getOperatorList, getPayModeList } from '@/common/net/generalApi'
import { getOrderSourceList } from '@/common/net/offlineOrderApi'
import type { DictItem, Id } from '@/common/net/records/common'
import type { CompanyUser } from '@/common/net/records/staff'
import { succeeded } from '@/common/net/Service'
import type { FilterSection } from '@/components/filters'
import { byDictCode, byId } from '@/components/options'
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

const byPlace = (names: string[]) => names.map((name, code) => ({ code, name }))

/** The filter sheet of the order list: what it offers, and what is marked there. */
export function useOrderFilter(kind: Ref<OrderKind>) {
  const marks = ref(noMarks())
  const payModes = ref<DictItem[]>([])
  const sources = ref<DictItem[]>([])
  const sellers = ref<CompanyUser[]>([])

  const sections = computed(() => {
    const { types } = orderKinds[kind.value]
    const all: (FilterSection<typeof marks.value> | false | undefined)[] = [
      { title: '收款方式', key: 'payModeMulti', options: byDictCode(payModes.value) },
      { title: '订单来源', key: 'orderSourceMulti', options: byDictCode(sources.value) },
      types && { title: '订单类型', key: types.key, options: byPlace(types.names) },
      { title: '处理方式', key: 'handleMethodMulti', options: byPlace(['线上订单', '线下订单']) },
      !isTechnician() && { title: '分段业绩', key: 'sellerId', options: byId(sellers.value) },
      { title: '创建时间', dates: ['orderStartTime', 'orderEndTime'] },
    ]
    return all.filter(section => !!section)
  })

  async function loadPayModes() {
    const reply = await getPayModeList()
    const modes = succeeded(reply) && reply.data?.length ? companyPayModes(reply.data) : []
    payModes.value = modes.length && kind.value !== 'recharge' ? [...modes, ...walletModes] : modes
  }

  async function loadSources() {
    const reply = await getOrderSourceList()
    if (succeeded(reply)) sources.value = reply.data ?? []
  }

  async function loadSellers() {
    const reply = await getOperatorList({ companyId: getUserCompanyId(), isMentorAndTechnician: true })
    if (succeeded(reply)) sellers.value = reply.data?.list ?? []
  }

  /** Other kinds of orders are paid in other ways and have other types. */
  function forgetKind() {
    Object.assign(marks.value, { payModeMulti: [], padIsSuit: '', isPersonal: '' })
  }

  void loadPayModes()
  void loadSources()
  void loadSellers()
  return { marks, sections, loadPayModes, forgetKind }
}
