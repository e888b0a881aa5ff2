import type { SwitchName } from '@/business/store/switches'
import {
  getCompanySettingConfig,
  getOneByCode,
  getPayModeList,
  settingConfig,
  settingSave,
  sysSettingFindPageBean,
} from '@/common/net/generalApi'
import { getOrderPayModeList, rechargeCommission } from '@/common/net/offlineOrderApi'
import type { SysSetting } from '@/common/net/records/common'
import type { PayMode } from '@/common/net/records/order'
import { answer, listed, sample } from '../kit/server'

/** What the platform and the company have settled. */

export const settings = sample<SysSetting[]>(() => [])

answer(sysSettingFindPageBean, query =>
  listed(
    settings.value.filter(({ name }) => name === query.name),
    query,
  ),
)

const ofCatalogue: SwitchName[] = [
  'serviceDirections',
  'serviceShelves',
  'serviceMini',
  'serviceNewPeople',
  'serviceCarousel',
  'serviceDetailDiagram',
  'serviceDescription',
  'cardwimmediately',
  'cardNewPeopleCard',
  'cardMini',
  'cardDetailPhoneDisposition',
  'carddescription',
  'suitImmediately',
  'suitshowMiNi',
  'suitShowNewPeople',
  'suitShowDetail',
  'suitShowDescription',
]
/** What the company has switched on, by name. The catalogue's forms show all that they have. */
export const switches = sample<Record<string, string>>(() => ({
  ...Object.fromEntries(ofCatalogue.map(name => [name, '1'])),
  financeSettleDay: '20',
}))
const switchOf = (name: string) => {
  const dataValue = switches.value[name]
  return dataValue === undefined ? null : { id: name, dataValue }
}
answer(getOneByCode, ({ code }) => switchOf(code))
answer(settingConfig, ({ name }) => switchOf(name))
answer(getCompanySettingConfig, ({ name }) => switchOf(name))
answer(settingSave, ({ name, dataValue }) => {
  switches.value[name] = dataValue
})

export const payModes: PayMode[] = Object.entries({
  wx: '微信',
  ali: '支付宝',
  cash: '现金',
  bank: '银行卡',
  wallet: '余额',
  aliAndWallet: '余额支付宝组合',
  wxAndWallet: '余额微信组合',
  meituan: '美团',
  douyin: '抖音',
}).map(([dictCode, dictName]) => ({ dictCode, dictName }))

answer(getPayModeList, () => payModes)
answer(getOrderPayModeList, () => payModes)
answer(rechargeCommission, () => [
  { minAmount: '', maxAmount: 999, commissionRate: 5 },
  { minAmount: 1000, maxAmount: '', commissionRate: 8 },
])
