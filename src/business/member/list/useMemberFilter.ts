import { computed, ref } from 'vue'
import { isOfOperator } from '@/common/handler/userDataHandler'
import type { Id } from '@/common/net/records/common'
import type { FilterSection } from '@/components/lists/filters'
import { useFilterOptions } from './filterOptions'

/** The filter sheet of the member tabs: what it offers, what is marked there, and what the server is asked for it. */
export function useMemberFilter() {
  const marks = ref({ gradeId: '' as Id, dimension: '', created: [] as string[] })
  const { memberGradeArray, dimensionalityArray } = useFilterOptions()
  const dimension = computed(() => dimensionalityArray.value.find(({ code }) => code === marks.value.dimension))

  const sections = computed<FilterSection<typeof marks.value>[]>(() => {
    const byDate = { title: '创建时间', range: 'created' } as const
    if (isOfOperator()) return [byDate]
    const byGrade = { title: '会员等级', key: 'gradeId', options: memberGradeArray.value, fixed: true } as const
    const options = dimensionalityArray.value
    return options.length ? [byGrade, { title: '会员维度', key: 'dimension', options }, byDate] : [byGrade, byDate]
  })

  /** The grade isn't among them: it stands in the strip of grades. */
  const selectFilterList = computed(() => [
    ...(dimension.value ? [{ name: dimension.value.name, remove: { dimension: '' } }] : []),
    ...(marks.value.created.length ? [{ name: marks.value.created.join('-'), remove: { created: [] } }] : []),
  ])

  function query() {
    const { gradeId, created } = marks.value
    return { ...dimension.value?.asks, gradeId: gradeId || undefined, beginDate: created[0], endDate: created[1] }
  }

  return { marks, memberGradeArray, sections, selectFilterList, query }
}
