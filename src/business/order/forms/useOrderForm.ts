import { ref, watch } from 'vue'
import { type Choice, offer } from '@/common/handBack'
import { getUserCompanyId, isCompanyAdmin } from '@/common/handler/userDataHandler'
import { getBelonger } from '@/common/net/generalApi'
import type { DictItem, Id } from '@/common/net/records/common'
import type { Member } from '@/common/net/records/member'
import type { SellerShare } from '@/common/net/records/staff'
import type { ApiReply } from '@/common/net/Service'
import type { UploadItem } from '@/common/net/upload'
import type { Money } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { leave } from '@/components/forms/useSubmit'
import { useRecord } from '@/components/loading/useRecord'
import { openPage, toast } from '@/shell'
import { type Check, firstOf, isAmount, isBelowFloor } from './checks'
import { useCompanyRules } from './useCompanyRules'
import { type PaidService, useHeldCard } from './useHeldCard'
import { CARD, type PayList, usePayList } from './usePayList'

/** How a form differs from the others. */
interface OrderSettings {
  /** The signed-in user's own order: its store goes without saying, and somebody has to have sold it. */
  own?: boolean
  /** The store, where it is known already. */
  storeId?: Id
  /** The price of what is sold. Another amount may be typed, down to the company's floor. */
  floorOn?: () => Money | undefined
  /** What costs nothing is paid with 0; else that counts as no amount. */
  free?: boolean
  /** Another price leaves the pay mode as it is. */
  keepsPayMode?: boolean
  /** Where the order sources come from. */
  sources?: () => Promise<ApiReply<DictItem[] | null>>
  hasBelonger?: boolean
  /** Whether the order can be kept out of the store's revenue. */
  revenue?: boolean
  /** Whether the member's wallet can pay. */
  wallet?: boolean
  /** How else the company's ways to pay are offered. */
  payList?: PayList
  /** The service item, where a card of the member can pay for it. */
  service?: PaidService
  /** A voucher is needed whatever the company has set. */
  vouched?: boolean
  /** What has to be known before a pay mode is chosen. */
  beforePaying?: Check
  /** Empties what was chosen for another store. */
  clear?: () => void
}

/** Goes back from an order that is created. Without a pause, in ms, the list is back at once, under the toast. */
export const leaveCreated = (pause = 0) => leave({ text: '创建成功', duration: 1500, mask: true }, { pause })

/** What forms for a store's orders have in common: the store, who buys, how it is paid, who sold it, and the vouchers. */
export function useOrderForm(settings: OrderSettings) {
  const { own = false, storeId, floorOn, free, keepsPayMode, sources, hasBelonger, revenue = !own } = settings
  const { wallet = true, payList, service, vouched, beforePaying, clear } = settings
  const choosesStore = !own && !storeId && isCompanyAdmin()
  const storeData = ref<{ companyId: Id; companyName: string }>({
    companyId: storeId || (choosesStore ? '' : getUserCompanyId()),
    companyName: '',
  })
  const selectMember = ref<Choice<Member>>({})
  const selectSaleList = ref<SellerShare[]>([])
  const origin = ref<Id>('')
  const belonger = ref<Id>('')
  const resFileList = ref<UploadItem[]>([])
  const openIncome = ref(true)
  const remark = ref('')

  const origins = sources && useRecord(sources, { fallback: [] })
  const belongers =
    hasBelonger &&
    useRecord(
      () =>
        getBelonger({ type: 'technician', ...(storeData.value.companyId && { companyId: storeData.value.companyId }) }),
      { filter: () => storeData.value.companyId, fallback: [] },
    )

  const paying = usePayList(selectMember, { wallet, card: Boolean(service), payList, beforePaying })
  const { payModes, getPayWayArray, payMode, startAgain, exceedsBalance } = paying

  const customPayPrice = ref<Money>('')
  // a list of its own each time: something else may cost the same
  watch(
    () => [floorOn?.()],
    ([price]) => {
      customPayPrice.value = price ?? ''
      if (!keepsPayMode) startAgain()
    },
  )

  const { needsVoucher, maxDiscount } = useCompanyRules({ vouched, hasFloor: Boolean(floorOn) })

  /** Pickers of an own order know the user's store. */
  const store = () => (own ? {} : { storeId: storeData.value.companyId })
  const checkStoreData = () => !own && !storeData.value.companyId && '请选择门店'
  /** What is chosen belongs to a store: its picker gets that one. */
  function withStore(go: (query: ReturnType<typeof store>) => unknown) {
    const wrong = checkStoreData()
    return wrong ? toast(wrong) : go(store())
  }

  offer({
    bindPickerChange({ companyId = '', companyName = '' }) {
      if (!same(companyId, storeData.value.companyId)) {
        selectMember.value = {}
        selectSaleList.value = []
        belonger.value = ''
        clear?.()
      }
      storeData.value = { companyId, companyName }
    },
    selectMember(member) {
      selectMember.value = member
    },
    selectSaleList(sellers) {
      selectSaleList.value = sellers
    },
  })

  const { selectCard, chooseCard, holdsCard } = useHeldCard(selectMember, service, startAgain)

  /** Each form has its own order of them. */
  const checks = {
    store: checkStoreData,
    paid: () =>
      firstOf([
        () => !isAmount(free ? `${customPayPrice.value}` : customPayPrice.value) && '实付金额不能为空',
        () =>
          isBelowFloor(floorOn?.(), maxDiscount.value, customPayPrice.value) &&
          `实付金额不能小于总价格的${maxDiscount.value}折`,
        () => checks.balance(customPayPrice.value),
      ]),
    balance: (amount: Money) => exceedsBalance(amount) && '余额不足，请更换其他收款方式',
    member: () => !selectMember.value.id && '请选择会员',
    card: () => payMode.value === CARD && !holdsCard() && '请选择项目卡',
    sellers: () => own && !selectSaleList.value.length && '请选择销售人',
    voucher: () => needsVoucher.value && !resFileList.value.length && '请上传凭证',
  }

  /** Says the first thing that is wrong, if anything is. */
  function tell(...rules: Check[]) {
    // the list may have failed to come
    const wrong = firstOf([...rules, () => !payMode.value && '请选择收款方式'])
    if (wrong) toast(wrong)
    return Boolean(wrong)
  }

  return {
    isOwn: own,
    choosesStore,
    storeData,
    selectMember,
    selectSaleList,
    origin,
    origins,
    belonger,
    belongers,
    resFileList,
    openIncome,
    remark,
    payMode,
    payModes,
    getPayWayArray,
    /** After a payment from it. */
    readWallet: paying.readWallet,
    selectCard,
    chooseCard,
    hasFloor: Boolean(floorOn),
    hasWallet: wallet,
    hasRevenue: revenue,
    needsVoucher,
    customPayPrice,
    withStore,
    toStore: () =>
      openPage('pages/home/operatorAndStoreHomeStatistics/selectStore', { companyId: storeData.value.companyId }),
    toMember: () =>
      withStore(query =>
        openPage('pages/techSalesOrder/chooseMember/chooseMember', { memberId: selectMember.value.id, ...query }),
      ),
    toSellers: () =>
      withStore(query =>
        openPage('pages/selectSalesperson/selectSalesperson', { selectList: selectSaleList.value, ...query }),
      ),
    toCard: () => {
      const { goodsId: projectId } = service?.() ?? {}
      const wrong = firstOf([checkStoreData, () => !projectId && '请选择服务项目', checks.member])
      if (wrong) return toast(wrong)
      return openPage('pages/serverOrder/chooseProjectCard/chooseProjectCard', {
        memberId: selectMember.value.id,
        projectId,
        cardCardNo: holdsCard() ? selectCard.value.cardNo : '',
        ...store(),
      })
    },
    checks,
    tell,
    /** What the bodies carry by the same names. */
    common: () => ({
      certificate: resFileList.value.map(({ url }) => url),
      userId: selectMember.value.id!,
      payMode: `${payMode.value}`,
      remark: remark.value,
      sellers: selectSaleList.value.map(({ id, divide }) => ({ percent: divide, saleId: id })),
      ...(revenue && { revenueFlag: openIncome.value ? ('1' as const) : ('0' as const) }),
      ...(!own && { storeId: storeData.value.companyId || getUserCompanyId() }),
      ...(origins && { orderSource: `${origin.value}` }),
      ...(belonger.value && { belonger: belonger.value }),
      ...(selectCard.value.cardNo && { treatmentCardNo: selectCard.value.cardNo }),
    }),
  }
}

export type OrderForm = ReturnType<typeof useOrderForm>
