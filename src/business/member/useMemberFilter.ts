import { computed, ref } from 'vue'
import { isOfOperator } from '@/common/handler/userDataHandler'
import { getDataDictionary, getMemberGrade } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import { byDictCode, byId } from '@/components/forms/options'
import type { FilterSection } from '@/components/lists/filters'
import { useRecord } from '@/components/loading/useRecord'
import { onShow } from '@/shell/usePage'

/** The filter sheet of the member tabs: what it offers, what is marked there, and what the server is asked for it. */
export function useMemberFilter() {
  const marks = ref({ gradeId: '' as Id, dimension: '', created: [] as string[] })
  const grades = useRecord(getMemberGrade, { refused: '查询会员等级失败' })
  const memberGradeArray = computed(() => byId(grades.record.value))

  const dictionaries = {
    birthday: useRecord(() => getDataDictionary('member_birthday'), { refused: '查询会员维度失败' }),
    active: useRecord(() => getDataDictionary('member_activity')),
    sleep: useRecord(() => getDataDictionary('member_sleep')),
  }
  // a tab page lives as long as the app: what didn't come is asked for again
  onShow(() => {
    for (const { state, load } of [grades, ...Object.values(dictionaries)]) if (state.value === 'failed') void load()
  })
  const kinds = Object.keys(dictionaries) as (keyof typeof dictionaries)[]
  const dimensionalityArray = computed(() =>
    kinds.flatMap(statisticsType =>
      byDictCode(dictionaries[statisticsType].record.value).map(({ code: dateKey, name }) => ({
        // two dictionaries may use the same code
        code: `${statisticsType} ${dateKey}`,
        name,
        asks: { statisticsType, dateKey },
      })),
    ),
  )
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
