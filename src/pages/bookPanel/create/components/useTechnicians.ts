import { computed } from 'vue'
import { getInWorkTech } from '@/common/net/generalApi'
import type { InWorkQuery, InWorkTechnician } from '@/common/net/records/booking'
import { listOf } from '@/common/utils/listOf'
import { useNamed } from '@/components/forms/useNamed'
import { useRecord } from '@/components/loading/useRecord'

type Technician = Pick<InWorkTechnician, 'id' | 'name'>

/** Who is on duty when a booking starts, and who of them is to have it. */
export function useTechnicians(when: () => InWorkQuery, given?: Technician) {
  const onDuty = useRecord<InWorkTechnician[]>(
    async () => (when().bookTime ? getInWorkTech(when()) : { code: 0, data: [] }),
    { fallback: [], filter: when },
  )
  const techList = computed(() => listOf(onDuty.record.value))
  const techNameList = computed(() =>
    techList.value.map(({ name, seat, statusName = '' }) => ({ name, leftTxt: `余位${seat}`, rightTxt: statusName })),
  )
  const named = useNamed<Technician>(
    () => techList.value,
    ({ name }) => name,
    given,
  )
  return { techNameList, ...named, pick: (place: number) => named.choose(techList.value[place]) }
}
