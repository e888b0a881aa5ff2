import { computed, shallowRef } from 'vue'
import { beginDateFn, type ChosenPeriod, endDateFn } from '@/business/statistics/technicianPeriods'
import { getOwnId, getUserCompanyId } from '@/common/handler/userDataHandler'
import type { ConsumeStatisticsQuery } from '@/common/net/records/technicianFigures'
import type { ApiReply } from '@/common/net/Service'
import { atEachShow } from '@/components/loading/atEachShow'
import { useRecord } from '@/components/loading/useRecord'

export const daysOf = ({ dateType, date }: ChosenPeriod) => ({
  beginDate: beginDateFn(dateType, date),
  endDate: endDateFn(dateType, date),
})

/** The technician's own figures of the chosen period. They stay while no days are chosen. */
export function usePeriodFigures<Data extends object>(
  start: ChosenPeriod,
  ask: (query: ConsumeStatisticsQuery, period: ChosenPeriod) => Promise<ApiReply<Data | null>>,
) {
  const chosen = shallowRef(start)
  const asked = computed<ChosenPeriod>(before => (chosen.value.date || !before ? chosen.value : before))
  const figures = useRecord(
    () => ask({ storeId: getUserCompanyId(), techId: getOwnId(), ...daysOf(asked.value) }, asked.value),
    { manual: true, filter: () => asked.value, fallback: {} as Data },
  )
  atEachShow(() => {
    if (chosen.value.date) void figures.load()
  })

  const period = computed({
    get: () => chosen.value,
    set(next) {
      const isAgain = next.date && next.date === asked.value.date
      chosen.value = next
      if (isAgain) void figures.load()
    },
  })
  return { period, figures }
}
