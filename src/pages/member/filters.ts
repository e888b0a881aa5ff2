import { computed, ref } from 'vue'
import { useFilterOptions } from '@/business/member/list/filterOptions'
import { getMemberGroup } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { MemberListQuery } from '@/common/net/records/member'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import { byId } from '@/components/forms/options'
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
  const groups = useRecord(getMemberGroup, { refused: '查询会员分组失败' })
  const { memberGradeArray, dimensionalityArray } = useFilterOptions([groups])
  const memberGroups = computed(() =>
    byId(listOf(groups.record.value).map(({ id, groupName }) => ({ id, name: groupName }))),
  )

  const sections = computed<FilterSection<Marks>[]>(() => [
    { title: '会员等级', key: 'grade', options: memberGradeArray.value, fixed: true },
    { title: '会员分组', key: 'group', options: memberGroups.value, fixed: true },
    { title: '会员维度', key: 'dimension', options: dimensionalityArray.value },
  ])

  const selectFilterList = ref<Applied[]>([])
  function apply() {
    const { grade, group, dimension } = marks.value
    const byGrade = memberGradeArray.value.filter(({ code }) => same(code, grade))
    const byGroup = memberGroups.value.filter(({ code }) => same(code, group))
    const byDimension = dimensionalityArray.value.filter(({ code }) => code === dimension)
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
