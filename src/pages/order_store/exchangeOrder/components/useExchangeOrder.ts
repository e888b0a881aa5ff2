import { computed, reactive, ref, watch } from 'vue'
import { companyPayModes } from '@/business/order/payModes'
import { offer } from '@/common/handBack'
import { getUserCompanyCode, getUserCompanyId, isCompanyAdmin } from '@/common/handler/userDataHandler'
import { getCompanySettingConfig, getPayModeList } from '@/common/net/generalApi'
import { createOrder, getMemberBalance } from '@/common/net/offlineOrderApi'
import { getCustomerAssets } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { Member } from '@/common/net/records/member'
import { NO_NETWORK, reasonOf, succeeded } from '@/common/net/Service'
import { now } from '@/common/utils/day'
import type { Money } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { endTyping, leave, send, useSubmit } from '@/components/forms/useSubmit'
import { answerOf } from '@/components/loading/answerOf'
import { useRecord } from '@/components/loading/useRecord'
import { toast, usePage, useQuery } from '@/shell'
import { assetsOf } from './assets'
import {
  bodyOf,
  differenceOf,
  type ExchangeConfig,
  type ExchangeOrder,
  faultOf,
  faultOfAssets,
  payModesFor,
  worthOf,
} from './exchangeOrder'

export type Exchange = ReturnType<typeof useExchangeOrder>

/** A member's assets go for a new card, and what follows from each change that the user makes. */
export function useExchangeOrder() {
  const { type, customerId, nickname = '', defaultCardNo } = useQuery()
  const page = usePage()
  const choosesStore = isCompanyAdmin()
  const form: ExchangeOrder = reactive({
    type: type === 'personal' ? type : 'card',
    step: 1,
    store: { companyId: choosesStore ? '' : getUserCompanyId(), companyName: '' },
    customer: {},
    replacedGoods: [],
    goodsInfo: [],
    revenueFlag: 1,
    isSupplementAmount: true,
    supplementAmount: '',
    payMode: '',
    sellers: [],
    counselor: [],
    createTime: now(),
    certificate: [],
    remark: '',
    cardName: '',
    effectiveDay: '',
    url: [],
  })
  /** Which of the lists are open. */
  const toggleCollapse = reactive({ assets: true, goods: true, sellers: true, counselor: true })

  const config = ref<ExchangeConfig>({ isShowUploadVoucher: '', customOrderMaxDiscounts: 0 })
  async function getOrderConfig() {
    const names = ['isShowUploadVoucher', 'customOrderMaxDiscounts'] as const
    const companyCode = getUserCompanyCode()
    const replies = await Promise.all(
      names.map(name => answerOf(() => getCompanySettingConfig({ companyCode, dataType: 'number', name }))),
    )
    const [isShowUploadVoucher, customOrderMaxDiscounts] = replies.map(reply => reply?.data?.dataValue ?? '1')
    if (replies.every(succeeded)) config.value = { isShowUploadVoucher, customOrderMaxDiscounts } as ExchangeConfig
  }
  void getOrderConfig()

  const customerWallet = ref<{ id: Id; balance: Money }>({ id: '', balance: 0 })
  const payModeList = useRecord(getPayModeList, { fallback: [], refused: NO_NETWORK })
  const payModeData = computed(() => {
    const { id, balance } = customerWallet.value
    const ofCompany = payModeList.record.value
    const isKnown = same(id, form.customer.id)
    return ofCompany
      ? payModesFor(companyPayModes(ofCompany), form.supplementAmount, isKnown ? balance : undefined)
      : []
  })
  /** For another balance or supplement: what isn't on offer any more isn't chosen. While one types, nothing goes. */
  function keepPayMode() {
    if (!payModeData.value.some(({ dictCode, disabled }) => !disabled && same(dictCode, form.payMode)))
      form.payMode = ''
  }

  const selectedAssetrPrice = computed(() => worthOf(form.replacedGoods))
  const goodsTotalPrice = computed(() => worthOf(form.goodsInfo))
  watch([selectedAssetrPrice, goodsTotalPrice], ([assets, order]) => {
    form.supplementAmount = differenceOf(order, assets)
    keepPayMode()
  })

  const isBalanceComing = ref(false)
  async function askBalance() {
    const { id } = form.customer
    if (!id) return keepPayMode()
    isBalanceComing.value = true
    const reply = await answerOf(() => getMemberBalance(id))
    isBalanceComing.value = false
    if (succeeded(reply)) customerWallet.value = { id, balance: reply?.data?.actualBalance ?? 0 }
    else if (reply) {
      toast(reasonOf(reply) || NO_NETWORK)
      form.payMode = ''
    }
    keepPayMode()
  }

  offer({
    bindPickerChange({ companyId = '', companyName = '' }) {
      if (same(companyId, form.store.companyId)) return
      Object.assign(form, { store: { companyId, companyName }, customer: {}, replacedGoods: [] })
    },
    selectMember(member) {
      // confirmed once more, they are still there
      if (!same(member.id, form.customer.id)) form.replacedGoods = []
      form.customer = member
      void askBalance()
    },
    handleSelectedSaleman(people, key) {
      form[key] = people
    },
  })

  /** The card by which the form was opened. */
  const held = useRecord(() => getCustomerAssets({ storeId: form.store.companyId, customerId: customerId! }), {
    manual: true,
    boxed: true,
    waiting: '加载中',
    masks: true,
    refused: NO_NETWORK,
  })
  async function autoSelectedCard() {
    await held.load()
    // whoever couldn't wait has chosen by hand
    if (!same(form.customer.id, customerId) || form.replacedGoods.length) return
    const { cardItemList, personalCardItemList } = assetsOf(held.record.value)
    const card = [...cardItemList, ...personalCardItemList].find(({ cardNo }) => same(cardNo, defaultCardNo))
    if (card) form.replacedGoods.push(card)
  }
  if (defaultCardNo && customerId && !choosesStore) {
    form.customer = { id: customerId, nickname } as Member
    void autoSelectedCard()
  }

  function go(step: ExchangeOrder['step']) {
    form.step = step
    page.view?.scrollTo(0, 0)
  }
  function handleNextStep() {
    endTyping()
    const fault = faultOfAssets(form)
    if (fault) return toast(fault)
    if (form.replacedGoods.some(({ cardType }) => cardType === 'time')) toast('选中的时卡其资产价值默认为0元')
    go(2)
  }

  const { submit } = useSubmit(async () => {
    if (isBalanceComing.value) return
    keepPayMode()
    const fault = faultOf(form, config.value)
    if (fault) return toast(fault)
    await send(createOrder, bodyOf(form))
    await leave('兑换订单创建成功', { pause: 1500 })
  })

  return {
    form,
    toggleCollapse,
    choosesStore,
    config,
    payModeList,
    payModeData,
    keepPayMode,
    goodsTotalPrice,
    isBalanceComing,
    handleNextStep,
    handlePreStep: () => go(1),
    handleSubmit: submit,
  }
}
