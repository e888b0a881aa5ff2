import { ref } from 'vue'
import { readSwitch } from '@/business/store/switches'
import { getUserCompanyCode } from '@/common/handler/userDataHandler'
import { getCompanySettingConfig } from '@/common/net/generalApi'
import type { Money } from '@/common/utils/money'
import { answerOf } from '@/components/loading/answerOf'

const FLOOR = 7

/** What a company demands of its orders: a voucher, and the least that is paid, in tenths of the price. */
export function useCompanyRules({ vouched, hasFloor }: { vouched?: boolean; hasFloor: boolean }) {
  const needsVoucher = ref(true)
  const maxDiscount = ref<Money>(FLOOR)
  if (!vouched)
    void readSwitch('isShowUploadVoucher', 'orderForms').then(voucher => {
      if (voucher) needsVoucher.value = voucher.on
    })
  if (hasFloor)
    void answerOf(() =>
      getCompanySettingConfig({
        companyCode: getUserCompanyCode(),
        dataType: 'number',
        name: 'customOrderMaxDiscounts',
      }),
    ).then(reply => {
      maxDiscount.value = reply?.data?.dataValue || FLOOR
    })
  return { needsVoucher, maxDiscount }
}
