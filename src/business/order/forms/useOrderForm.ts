import { computed, ref, watch } from 'vue'
import { readSwitch } from '@/business/store/switches'
import { type Choice, offer } from '@/common/handBack'
import { getUserCompanyCode, getUserCompanyId, isCompanyAdmin } from '@/common/handler/userDataHandler'
import { getBelonger, getCompanySettingConfig } from '@/common/net/generalApi'
import type { DictItem, Id } from '@/common/net/records/common'
import type { Member } from '@/common/net/records/member'
import type { SellerShare } from '@/common/net/records/staff'
import { type ApiReply, NO_NETWORK, reasonOf, succeeded } from '@/common/net/Service'
import type { UploadItem } from '@/common/net/upload'
import { listOf } from '@/common/utils/listOf'
import type { Money } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { byId } from '@/components/forms/options'
import { type SentOnce, sendOnce } from '@/components/forms/sendOnce'
import { leave, useSubmit } from '@/components/forms/useSubmit'
import { answerOf } from '@/components/loading/answerOf'
import type { Waiting } from '@/components/loading/useIndicator'
import { useRecord } from '@/components/loading/useRecord'
import { toast } from '@/shell/feedback'
import { openPage } from '@/shell/pages'
import { type Check, firstOf, isAmount, isBelowFloor } from './checks'
import { usePayList } from './usePayList'

const FLOOR = 7
const AGAIN = '上次提交没有收到回应，订单可能已经创建，确定再次提交吗？'

/** How a form differs from the others. */
interface OrderSettings extends Waiting {
  /** The price of what is sold. Another amount may be typed, down to the company's floor. */
  floorOn?: () => Money | undefined
  /** Where the order sources come from. */
  sources?: () => Promise<ApiReply<DictItem[] | null>>
  hasBelonger?: boolean
  /** What has to be known before a pay mode is chosen. */
  beforePaying?: Check
  /** Between the toast and the way back, in ms. */
  pause: number
  /** Empties what was chosen for another store. */
  clear?: () => void
}

/** What forms for a store's orders have in common: the store, who buys, how it is paid, who sold it, and the vouchers. */
export function useOrderForm(settings: OrderSettings) {
  const { floorOn, sources, hasBelonger, beforePaying, pause, clear, ...indicator } = settings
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

  const origins = sources && useRecord(sources, { otherwise: [] })
  const technicians =
    hasBelonger &&
    useRecord(
      () =>
        getBelonger({ type: 'technician', ...(storeData.value.companyId && { companyId: storeData.value.companyId }) }),
      { filter: () => storeData.value.companyId, otherwise: [] },
    )

  const { payModes, getPayWayArray, payMode, startAgain, exceedsBalance } = usePayList(selectMember, beforePaying)

  const customPayPrice = ref<Money>('')
  // a list of its own each time: something else may cost the same
  watch(
    () => [floorOn?.()],
    ([price]) => {
      customPayPrice.value = price ?? ''
      startAgain()
    },
  )

  const needsVoucher = ref(true)
  const maxDiscount = ref<Money>(FLOOR)
  void readSwitch('isShowUploadVoucher', 'orderForms').then(voucher => {
    if (voucher) needsVoucher.value = voucher.on
  })
  if (floorOn)
    void answerOf(() =>
      getCompanySettingConfig({
        companyCode: getUserCompanyCode(),
        dataType: 'number',
        name: 'customOrderMaxDiscounts',
      }),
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

  /** Each form has its own order of them. */
  const checks = {
    store: checkStore,
    paid: () =>
      firstOf([
        () => !isAmount(customPayPrice.value) && '实付金额不能为空',
        () =>
          isBelowFloor(floorOn?.(), maxDiscount.value, customPayPrice.value) &&
          `实付金额不能小于总价格的${maxDiscount.value}折`,
        () => checks.balance(customPayPrice.value),
      ]),
    balance: (amount: Money) => exceedsBalance(amount) && '余额不足，请更换其他收款方式',
    member: () => !selectMember.value.id && '请选择会员',
    voucher: () => needsVoucher.value && !resFileList.value.length && '请上传凭证',
  }

  const order: SentOnce = {}
  /** Says the first thing that is wrong, or sends the order and goes back to the list. */
  const submitAfter = (rules: Check[], send: () => Promise<ApiReply>, refused = NO_NETWORK) =>
    useSubmit(async () => {
      // the list may have failed to come
      const wrong = firstOf([...rules, () => !payMode.value && '请选择收款方式'])
      if (wrong) return toast(wrong)
      const reply = await sendOnce(order, AGAIN, send)
      if (!reply) return
      if (!succeeded(reply)) return toast(reasonOf(reply) || refused)
      await leave({ text: '创建成功' }, { pause, tell: below => below.updateData?.() })
    }, indicator).submit

  return {
    choosesStore,
    storeData,
    selectMember,
    selectSaleList,
    origin,
    origins,
    belonger,
    belongerList:
      technicians && computed(() => (technicians.stale.value ? [] : byId(listOf(technicians.record.value)))),
    resFileList,
    openIncome,
    remark,
    payMode,
    payModes,
    getPayWayArray,
    hasFloor: Boolean(floorOn),
    customPayPrice,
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
    checks,
    submitAfter,
    /** What the bodies carry by the same names. */
    common: () => ({
      certificate: resFileList.value.map(({ url }) => url),
      userId: selectMember.value.id!,
      payMode: `${payMode.value}`,
      remark: remark.value,
      sellers: selectSaleList.value.map(({ id, divide }) => ({ percent: divide, saleId: id })),
      revenueFlag: openIncome.value ? ('1' as const) : ('0' as const),
      storeId: storeData.value.companyId || getUserCompanyId(),
      ...(origins && { orderSource: `${origin.value}` }),
      ...(belonger.value && { belonger: belonger.value }),
    }),
  }
}

export type OrderForm = ReturnType<typeof useOrderForm>
