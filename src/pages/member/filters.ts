import { computed, ref } from 'vue'
import { getDataDictionary, getMemberGrade, getMemberGroup } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { MemberListQuery } from '@/common/net/records/member'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import { byDictCode, byId } from '@/components/forms/options'
import type { FilterSection } from '@/components/lists/filters'
import { useRecord } from '@/components/loading/useRecord'

const nothing = { grade: '' as Id, group: '' as Id, dimension: '' }
type Marks = typeof nothing

interface Applied {
  family: keyof Marks
  name: string
  asks: Partial<MemberListQuery>
}

/** What a company's members are narrowed by. Marks on the sheet hold once they are confirmed. */
export function useFilters() {
  const marks = ref({ ...nothing })
  const grades = useRecord(getMemberGrade, { refused: '查询会员等级失败' })
  const groups = useRecord(getMemberGroup, { refused: '查询会员分组失败' })
  const dictionaries = {
    birthday: useRecord(() => getDataDictionary('member_birthday'), { refused: '查询会员维度失败' }),
    active: useRecord(() => getDataDictionary('member_activity')),
    sleep: useRecord(() => getDataDictionary('member_sleep')),
  }
  const dimensions = computed(() =>
    (Object.keys(dictionaries) as (keyof typeof dictionaries)[]).flatMap(statisticsType =>
      byDictCode(dictionaries[statisticsType].record.value).map(({ code: dateKey, name }) => ({
        // two dictionaries may use the same code
        code: `${statisticsType} ${dateKey}`,
        name,
        asks: { statisticsType, dateKey: `${dateKey}` },
      })),
    ),
  )
  const memberGroups = computed(() =>
    byId(listOf(groups.record.value).map(({ id, groupName }) => ({ id, name: groupName }))),
  )

  const sections = computed<FilterSection<Marks>[]>(() => [
    { title: '会员等级', key: 'grade', options: byId(grades.record.value), fixed: true },
    { title: '会员分组', key: 'group', options: memberGroups.value, fixed: true },
    { title: '会员维度', key: 'dimension', options: dimensions.value },
  ])

  const selectFilterList = ref<Applied[]>([])
  function apply() {
    const { grade, group, dimension } = marks.value
    const byGrade = byId(grades.record.value).filter(({ code }) => same(code, grade))
    const byGroup = memberGroups.value.filter(({ code }) => same(code, group))
    const byDimension = dimensions.value.filter(({ code }) => code === dimension)
    selectFilterList.value = [
      ...byGrade.map(({ code, name }) => ({ family: 'grade' as const, name, asks: { gradeId: code } })),
      ...byGroup.map(({ code, name }) => ({
        family: 'group' as const,
        name,
        asks: { groupId: code, statisticsType: 'group' as const },
      })),
      ...byDimension.map(({ name, asks }) => ({ family: 'dimension' as const, name, asks })),
    ]
  }
  function remove(index: number) {
    const [gone] = selectFilterList.value.splice(index, 1)
    if (gone) marks.value[gone.family] = ''
  }

  return {
    marks,
    sections,
    selectFilterList,
    apply,
    remove,
    /** A dimension comes before a group, and both before what the list shows by itself. */
    query: (): Partial<MemberListQuery> => Object.assign({}, ...selectFilterList.value.map(({ asks }) => asks)),
  }
}
