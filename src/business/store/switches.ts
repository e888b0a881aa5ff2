import { reactive } from 'vue'
import { getUserCompanyCode, getUserTopCompany } from '@/common/handler/userDataHandler'
import { getCompanySettingConfig, settingConfig, settingSave } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import { succeeded } from '@/common/net/Service'
import { send } from '@/components/forms/useSubmit'
import { answerOf } from '@/components/loading/answerOf'
import { onShow } from '@/shell'

/** What a company switches on or off for its forms. */

export type SwitchName =
  | 'serviceDirections'
  | 'serviceShelves'
  | 'serviceMini'
  | 'serviceNewPeople'
  | 'serviceCarousel'
  | 'serviceDetailDiagram'
  | 'serviceDescription'
  | 'cardwimmediately'
  | 'cardNewPeopleCard'
  | 'cardMini'
  | 'cardDetailPhoneDisposition'
  | 'carddescription'
  | 'suitImmediately'
  | 'suitshowMiNi'
  | 'suitShowNewPeople'
  | 'suitShowDetail'
  | 'suitShowDescription'
  | 'isShowUploadVoucher'

const ofTop = { ask: settingConfig, code: getUserTopCompany }
const ofWhole = { ask: getCompanySettingConfig, code: getUserCompanyCode }
const unless0 = (value: string) => value !== '0'
const only1 = (value: string) => value === '1'

/** Whose code is asked for, what counts as on, and what holds where the company has never saved the switch. */
const readers = {
  /** Also the settings page. */
  servicesAndCards: { ...ofTop, isOn: unless0, unsaved: false },
  suits: { ...ofTop, isOn: unless0, unsaved: true },
  billing: { ...ofTop, isOn: only1, unsaved: false },
  orderForms: { ...ofWhole, isOn: only1, unsaved: true },
}
type Reader = keyof typeof readers

export interface Switch {
  on: boolean
  /** Only what has been saved has one. */
  id?: Id
}

/** Undefined where the server refuses to tell, or no answer comes; the user has read why. */
export async function readSwitch(name: SwitchName, reader: Reader): Promise<Switch | undefined> {
  const { ask, code, isOn, unsaved } = readers[reader]
  const reply = await answerOf(() => ask({ companyCode: code(), dataType: 'number', name }))
  if (!succeeded(reply)) return
  return reply?.data ? { on: isOn(`${reply.data.dataValue}`), id: reply.data.id } : { on: unsaved }
}

/** Whether each of them is on, asked anew whenever the page shows. */
export function useSwitches<Name extends SwitchName>(reader: Reader, names: Name[]) {
  const on = reactive(Object.fromEntries(names.map(name => [name, readers[reader].unsaved]))) as Record<Name, boolean>
  const answered = new Set<Name>()

  async function look(name: Name) {
    const read = await readSwitch(name, reader)
    if (!read) return
    on[name] = read.on
    answered.add(name)
  }
  onShow(() => void Promise.all(names.map(look)))

  return {
    on,
    /** Before a save that leaves out what is off: asks again for those that no answer came for. */
    async areKnown() {
      await Promise.all(names.filter(name => !answered.has(name)).map(look))
      return names.every(name => answered.has(name))
    },
  }
}

/** `id`: of the switch as it was last read. Without it the server makes a new record. */
export const saveSwitch = (name: SwitchName, { on, id }: Switch) =>
  send(settingSave, {
    companyCode: getUserTopCompany(),
    dataType: 'number',
    name,
    id,
    status: 1,
    dataValue: on ? '1' : '0',
  })
