import { computed, type Ref, shallowRef, watch } from 'vue'
import { useRecord } from '@/components/loading/useRecord'
import type { About, OperatorFigure, Subjects } from './figures'
import { current } from './period'

/** An operator's figures by subject and period. The chosen one goes by its name, which several subjects may have. */
export function useOperatorFigures<Figure extends OperatorFigure>(
  subjects: Subjects<Figure>,
  tab: number,
  label: Ref<string>,
  keyword?: Ref<string>,
) {
  const asked = shallowRef({ tab, period: current('month') })
  /** Each choice asks anew, also one that changes nothing. */
  function choose(choice: Partial<typeof asked.value>) {
    asked.value = { ...asked.value, ...choice }
  }
  const figures = useRecord(({ tab, period }) => subjects[tab]!.load(period, keyword?.value), {
    asked,
    waiting: '加载中~',
    masks: true,
  })
  /** What the figures that stand there are about; without any, those that are to come. */
  const about = computed(() => (figures.record.value && figures.about.value) ?? asked.value)
  const subject = computed(() => subjects[about.value.tab]!)
  const list = computed(() => figures.record.value ?? [])

  /** A new object for each choice: the rows are asked for anew by it. */
  const chosen = shallowRef<Omit<About<Figure>, 'filter'>>()
  function selectStatisticsType(figure: Figure) {
    label.value = figure.label
    chosen.value = { ...about.value, figure }
  }
  let before: unknown
  watch(figures.record, () => {
    const isAgain = before === about.value
    before = figures.record.value && about.value
    const same = list.value.find(figure => figure.label === label.value)
    // what comes anew by itself leaves the choice alone, and the rows come anew by themselves, too
    if (isAgain && same && chosen.value) return
    const figure = (subject.value.fromFirst && !isAgain ? undefined : same) ?? list.value[0]
    if (figure) selectStatisticsType(figure)
    else chosen.value = undefined
  })

  /** Its place; where figures came anew, that of the one with its name. */
  const at = computed(() => {
    const place = list.value.indexOf(chosen.value?.figure as Figure)
    return place < 0 ? list.value.findIndex(figure => figure.label === label.value) : place
  })
  /** As it has come last. */
  const curStatisticsItem = computed(() => list.value[at.value])
  return { asked, choose, figures, list, about, subject, chosen, selectStatisticsType, at, curStatisticsItem }
}
