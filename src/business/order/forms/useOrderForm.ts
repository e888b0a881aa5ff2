import { computed, ref, watch } from 'vue'
import { companyPayModes } from '@/business/order/payModes'
import { readSwitch } from '@/business/store/switches'
import { type Choice, offer } from '@/common/handBack'
import { getUserCompanyCode, getUserCompanyId, isCompanyAdmin } from '@/common/handler/userDataHandler'
import { getBelonger, getCompanySettingConfig, getOrderSource, getPayModeList } from '@/common/net/generalApi'
import { getWalletNumber } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { Member } from '@/common/net/records/member'
import type { SellerShare } from '@/common/net/records/staff'
import { NO_NETWORK } from '@/common/net/Service'
import type { UploadItem } from '@/common/net/upload'
import { listOf } from '@/common/utils/listOf'
import { exact, type Money } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { byId } from '@/components/forms/options'
import { answerOf } from '@/components/loading/answerOf'
import { useRecord } from '@/components/loading/useRecord'
import { toast } from '@/shell/feedback'
import { openPage } from '@/shell/pages'

const WALLET = 'wallet'
const FLOOR = 7

/**
 * What forms for a store's orders have in common: the store, who buys, how it is paid, who sold it, and the vouchers.
 * `clear` empties what was chosen for another store.
 */
export function useOrderForm({ clear }: { clear: () => void }) {
  const choosesStore = isCompanyAdmin()
  const storeData = ref<{ companyId: Id; companyName: string }>({
    companyId: choosesStore ? '' : getUserCompanyId(),
    companyName: '',
  })
  const selectMember = ref<Choice<Member>>({})
  const selectSaleList = ref<SellerShare[]>([])
  const origin = ref<Id>('')
  const belonger = ref<Id>('')
  const resFileList = ref<UploadItem[]>([])
  const openIncome = ref(true)
  const remark = ref('')

  const origins = useRecord(getOrderSource, { otherwise: [] })
  const technicians = useRecord(
    () =>
      getBelonger({ type: 'technician', ...(storeData.value.companyId && { companyId: storeData.value.companyId }) }),
    { filter: () => storeData.value.companyId, otherwise: [] },
  )

  const wallet = useRecord(() => getWalletNumber(selectMember.value.id!), {
    later: true,
    otherwise: {},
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
  watch(selectMember, member => {
    hasChosenMember.value = true
    if (member.id) void wallet.load()
  })

  const payModes = useRecord(getPayModeList, { refused: NO_NETWORK })
  const getPayWayArray = computed(() => {
    const modes = payModes.record.value
    if (!modes) return []
    const balance = exact(availableBalance.value ?? 0).gt(0) ? availableBalance.value : 0
    return [...companyPayModes(modes), { dictCode: WALLET, dictName: `余额（￥${balance}）` }]
  })
  const tapped = ref<Id>('')
  /** The first one, until another is tapped. */
  const payMode = computed({
    get: () =>
      getPayWayArray.value.find(({ dictCode }) => dictCode === tapped.value)?.dictCode ??
      getPayWayArray.value[0]?.dictCode ??
      '',
    set: (code: Id) => {
      tapped.value = code
    },
  })

  const needsVoucher = ref(true)
  const maxDiscount = ref<Money>(FLOOR)
  void readSwitch('isShowUploadVoucher', 'orderForms').then(voucher => {
    if (voucher) needsVoucher.value = voucher.on
  })
  void answerOf(() =>
    getCompanySettingConfig({ companyCode: getUserCompanyCode(), dataType: 'number', name: 'customOrderMaxDiscounts' }),
  ).then(reply => {
    maxDiscount.value = reply?.data?.dataValue || FLOOR
  })

  const checkStore = () => !storeData.value.companyId && '请选择门店'
  /** What is chosen belongs to a store. */
  function withStore(go: () => unknown) {
    const wrong = checkStore()
    return wrong ? toast(wrong) : go()
  }

  offer({
    bindPickerChange({ companyId = '', companyName = '' }) {
      if (!same(companyId, storeData.value.companyId)) {
        selectMember.value = {}
        selectSaleList.value = []
        belonger.value = ''
        clear()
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

  return {
    choosesStore,
    storeData,
    selectMember,
    selectSaleList,
    origin,
    origins,
    belonger,
    belongerList: computed(() => byId(listOf(technicians.record.value))),
    resFileList,
    openIncome,
    remark,
    payMode,
    payModes,
    getPayWayArray,
    maxDiscount,
    needsVoucher,
    withStore,
    toStore: () =>
      openPage('pages/home/operatorAndStoreHomeStatistics/selectStore', { companyId: storeData.value.companyId }),
    toMember: () =>
      withStore(() =>
        openPage('pages/techSalesOrder/chooseMember/chooseMember', {
          memberId: selectMember.value.id,
          storeId: storeData.value.companyId,
        }),
      ),
    toSellers: () =>
      withStore(() =>
        openPage('pages/selectSalesperson/selectSalesperson', {
          selectList: selectSaleList.value,
          storeId: storeData.value.companyId,
        }),
      ),
    /** Each form has its own order of them. */
    checks: {
      store: checkStore,
      balance: (paid: Money) => () =>
        availableBalance.value !== undefined &&
        exact(availableBalance.value).lt(exact(paid)) &&
        payMode.value === WALLET &&
        '余额不足，请更换其他收款方式',
      member: () => !selectMember.value.id && '请选择会员',
      voucher: () => needsVoucher.value && !resFileList.value.length && '请上传凭证',
    },
    /** What all bodies carry by the same names. */
    common: () => ({
      certificate: resFileList.value.map(({ url }) => url),
      userId: selectMember.value.id!,
      payMode: `${payMode.value}`,
      remark: remark.value,
      sellers: selectSaleList.value.map(({ id, divide }) => ({ percent: divide, saleId: id })),
      revenueFlag: openIncome.value ? ('1' as const) : ('0' as const),
      orderSource: `${origin.value}`,
      storeId: storeData.value.companyId || getUserCompanyId(),
    }),
  }
}

export type OrderForm = ReturnType<typeof useOrderForm>
