import { ref } from 'vue'
import { getUserTopCompany } from '@/common/handler/userDataHandler'
import { getOneByCode, settingConfig } from '@/common/net/generalApi'
import { isRefusal } from '@/common/net/Service'
import { onShow } from '@/shell/usePage'

/** For what the page can do without: the user has read why the server refused it. */
export const unlessRefused = (run: () => Promise<void>) =>
  run().catch(error => {
    if (!isRefusal(error)) throw error
  })

/** What the company has settled about its orders. */
export function useSwitches() {
  /** Prices can be changed line by line, and the received amount follows them. */
  const changesPrices = ref(false)
  const needsVoucher = ref(false)

  async function readPriceSwitch() {
    const { data } = await getOneByCode({ code: 'isOpenAloneAdjustPrice' })
    if (data) changesPrices.value = Number(data.dataValue) === 1
  }

  async function readVoucherSwitch() {
    const name = 'isShowUploadVoucher'
    const { data } = await settingConfig({ companyCode: getUserTopCompany(), dataType: 'number', name })
    if (data) needsVoucher.value = `${data.dataValue}` === '1'
  }

  onShow(() => void unlessRefused(readVoucherSwitch))

  return { changesPrices, needsVoucher, readPriceSwitch }
}
