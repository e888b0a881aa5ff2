import { computed } from 'vue'
import { getDataDictionary, getMemberGrade } from '@/common/net/generalApi'
import { byDictCode, byId } from '@/components/forms/options'
import { type Loading, useRecord } from '@/components/loading/useRecord'
import { onShow } from '@/shell'

/** What the member tabs offer to narrow their lists by; `more` is what a tab offers besides. */
export function useFilterOptions(more: Pick<Loading<unknown>, 'state' | 'load'>[] = []) {
  const grades = useRecord(getMemberGrade, { refused: '查询会员等级失败' })
  const dictionaries = {
    birthday: useRecord(() => getDataDictionary('member_birthday'), { refused: '查询会员维度失败' }),
    active: useRecord(() => getDataDictionary('member_activity')),
    sleep: useRecord(() => getDataDictionary('member_sleep')),
  }
  // a tab page lives as long as the app: what didn't come is asked for again
  onShow(() => {
    for (const { state, load } of [grades, ...Object.values(dictionaries), ...more])
      if (state.value === 'failed') void load()
  })

  const kinds = Object.keys(dictionaries) as (keyof typeof dictionaries)[]
  return {
    memberGradeArray: computed(() => byId(grades.record.value)),
    dimensionalityArray: computed(() =>
      kinds.flatMap(statisticsType =>
        byDictCode(dictionaries[statisticsType].record.value).map(({ code: dateKey, name }) => ({
          // two dictionaries may use the same code
          code: `${statisticsType} ${dateKey}`,
          name,
          asks: { statisticsType, dateKey },
        })),
      ),
    ),
  }
}
