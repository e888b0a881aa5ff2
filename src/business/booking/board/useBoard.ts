import { computed, ref, watch } from 'vue'
import { bookingDashboardTechList, bookingDashboardTechView } from '@/common/net/generalApi'
import type { BoardTechOption, BookingBoard, TimeRange } from '@/common/net/records/booking'
import type { Id } from '@/common/net/records/common'
import { today } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { useRecord } from '@/components/loading/useRecord'
import { seatsLeft } from './columns'
import { zonesWithin } from './ranges'

export type Board = ReturnType<typeof useBoard>

const chosen = (technicians: BoardTechOption[]) =>
  technicians.filter(({ isSelect }) => isSelect).map(({ scheduleStaff }) => scheduleStaff)

/** A store's bookings of a day, by technician and time, and what they are narrowed to. */
export function useBoard(states: string[], ownStore: Id = '') {
  /** Empty while none is known: then nothing is asked. */
  const storeId = ref(ownStore)
  const date = ref(today())
  const chips = ref(states.map(status => ({ status, checked: true })))
  const keyWord = ref<string>()
  const timeType = ref<Id>(30)
  const technicians = ref<BoardTechOption[]>([])
  const ranges = ref<TimeRange[]>()

  let turn = 0
  /** The store and the day that the technicians are those of. */
  let listed = ''
  /** How often others were chosen of them. */
  const choices = ref(0)

  const day = useRecord<BookingBoard & { date: string }>(
    async () => {
      const mine = ++turn
      const [store, bookingDate] = [storeId.value, date.value]
      if (!store) return { code: 0, data: { date: bookingDate } }
      const about = `${store} ${bookingDate}`
      if (about !== listed) {
        const { data } = await bookingDashboardTechList({ date: bookingDate, storeId: store })
        if (mine !== turn) return
        technicians.value = listOf(data).map(technician => ({ ...technician, isSelect: true }))
        listed = data ? about : ''
      }
      const { data, ...reply } = await bookingDashboardTechView({
        bookingDate,
        storeId: store,
        statusList: chips.value.filter(({ checked }) => checked).map(({ status }) => status),
        // where nobody could tell who there is, all are shown
        techIds: technicians.value.length ? chosen(technicians.value) : undefined,
        keyWord: keyWord.value,
        timeType: timeType.value,
      })
      return { ...reply, data: data && { ...data, date: bookingDate } }
    },
    {
      filter: () => [storeId.value, date.value, chips.value, keyWord.value, timeType.value, choices.value],
      fallback: { date: '' },
    },
  )

  const zones = computed(() => zonesWithin(listOf(day.record.value?.zones), ranges.value))
  // an empty board is nothing to look at until the next one comes
  watch(day.stale, stale => {
    if (stale && !zones.value.length) day.record.value = undefined
  })

  return {
    storeId,
    date,
    chips,
    keyWord,
    timeType,
    technicians,
    ranges,
    day,
    zones,
    columns: computed(() => {
      const { techs, date = '' } = day.record.value ?? {}
      return listOf(techs).map(technician => ({ ...technician, seat: seatsLeft(technician, date) }))
    }),
    /** What the settings page calls while it lies above. */
    updateBoard(step: string, options: BoardTechOption[]) {
      timeType.value = step
      technicians.value = options
      choices.value++
    },
    updateRange(parts: TimeRange[]) {
      ranges.value = parts
    },
  }
}
