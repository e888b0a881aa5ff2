import { computed, reactive, ref, watch } from 'vue'
import type { Chosen } from '@/business/booking/form/chosen'
import { OCCUPIED } from '@/business/booking/states'
import type { BillingStore } from '@/business/order/billing/billingForm'
import { getUserCompanyId, isTechnician } from '@/common/handler/userDataHandler'
import { bookingsDetail } from '@/common/net/bookingBoardApi'
import type { BookingDetail } from '@/common/net/records/booking'
import type { DictItem } from '@/common/net/records/common'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { useDraft } from '@/components/forms/useDraft'
import { useRecord } from '@/components/loading/useRecord'
import { toast, useQuery, useQueryRecord } from '@/shell'
import {
  type BookingForm,
  emptyForm,
  emptyOccupyForm,
  formOf,
  type OccupyForm,
  occupyFormOf,
  SEVERAL,
} from './bookingForm'

type Tab = '预约' | '占用'

interface Kept {
  timeType: string
  form: BookingForm
  occupyForm: OccupyForm
  storeData?: BillingStore
}

/** What leaving the page would lose. */
const contentOf = ({ showBeautician, showService, ...filled }: BookingForm, store?: BillingStore) =>
  JSON.stringify([filled, store?.id])

/** The entry on the page, and what follows from each change that the user makes to it. */
export function useBooking() {
  const { bookDateTime, id, timeType: step = '30' } = useQuery()
  const customers = useQueryRecord<Chosen[]>('customer')

  const tab = ref<Tab>('预约')
  const timeType = ref(step)
  /** The saved one that is changed, on the tab of its kind: the other tab makes a new one. */
  const entry = ref(id ? { id, on: tab.value } : undefined)
  const entryId = computed(() => (entry.value?.on === tab.value ? entry.value.id : undefined))
  const store = ref<BillingStore | undefined>(useQueryRecord('store'))
  const form = reactive(emptyForm())
  const occupyForm = reactive(emptyOccupyForm())
  const storeId = computed(() => store.value?.id ?? getUserCompanyId())

  let settled = contentOf(emptyForm())
  const draft = useDraft<Kept>({
    key: 'subscribeData',
    filled: () => entry.value === undefined && contentOf(form, store.value) !== settled,
    form: () => ({ timeType: timeType.value, form, occupyForm, storeData: store.value }),
  })

  /** Both tabs take it, but a saved one is moved on its own tab only. */
  function timeChosen(start: string, end: string) {
    const stays = entryId.value ? undefined : entry.value?.on
    if (stays !== '预约') Object.assign(form, { subscribeTime: start, subscribeTimeEnd: end })
    if (stays !== '占用') occupyForm.dateTime = [start, end]
  }

  /** Of several people each gets a technician who is free. */
  function dropTechnician() {
    if (form.overbook > 1) form.beautician = undefined
  }
  function customersChosen(chosen: Chosen[]) {
    form.customer = chosen
    form.overbook = Math.max(1, chosen.length)
    dropTechnician()
  }
  function peopleChanged(count: number) {
    form.overbook = count
    if (count > 1 && form.beautician) toast(SEVERAL)
    dropTechnician()
  }

  function itemsChosen(chosen: Chosen[], source?: DictItem) {
    form.service = chosen
    // a saved booking keeps where it came from until another source is chosen
    if (source || !entryId.value) form.typeData = source
  }

  /** People, times and items are a store's own. */
  function storeChosen(chosen?: BillingStore) {
    store.value = chosen
    const { overbook, remark, typeData } = form
    Object.assign(form, emptyForm(), { overbook, remark, typeData: entryId.value && typeData })
    Object.assign(occupyForm, { techData: undefined, dateTime: [] })
  }

  function edit(detail: BookingDetail) {
    store.value = { id: detail.storeId!, name: detail.storeName, storeLogo: detail.storeLogo }
    if (same(detail.status, OCCUPIED)) {
      tab.value = '占用'
      entry.value!.on = tab.value
      Object.assign(occupyForm, occupyFormOf(detail))
    } else Object.assign(form, formOf(detail))
  }

  /** After a save: the page goes on with a new entry. */
  function clear() {
    if (entryId.value) entry.value = undefined
    if (tab.value === '占用') Object.assign(occupyForm, emptyOccupyForm())
    else {
      Object.assign(form, emptyForm())
      // whoever is from another store can't be taken up at the own one
      if (store.value && !same(store.value.id, getUserCompanyId()))
        Object.assign(occupyForm, { techData: undefined, dateTime: [] })
      store.value = undefined
    }
    // the time and the store that the other tab has from this one are nothing to ask about, what was typed there is
    const { subscribeTime, subscribeTimeEnd } = form
    settled = contentOf({ ...emptyForm(), subscribeTime, subscribeTimeEnd }, store.value)
  }

  const saved = id ? useRecord(() => bookingsDetail(id), { edited: true, waiting: '加载中' }) : undefined
  if (saved) watch(saved.record, detail => detail && edit(detail))
  else if (bookDateTime) {
    const start = $day(bookDateTime)
    timeChosen(start.format('YYYY-MM-DD HH:mm'), start.add(30, 'minute').format('YYYY-MM-DD HH:mm'))
    form.beautician = useQueryRecord('tech')
    occupyForm.techData = form.beautician
  } else if (customers) customersChosen(customers)
  else {
    const kept = draft.take()
    if (kept) {
      timeType.value = kept.timeType
      store.value = kept.storeData
      Object.assign(form, kept.form)
      Object.assign(occupyForm, kept.occupyForm)
    }
  }

  /** Whether there is enough to send. */
  const isReady = computed(() =>
    tab.value === '预约'
      ? form.subscribeTime !== ''
      : Boolean(occupyForm.dateTime[0]) && (isTechnician() || occupyForm.techData !== undefined),
  )

  return {
    tab,
    timeType,
    entryId,
    store,
    storeId,
    form,
    occupyForm,
    saved,
    isReady,
    timeChosen,
    customersChosen,
    peopleChanged,
    itemsChosen,
    storeChosen,
    clear,
  }
}
