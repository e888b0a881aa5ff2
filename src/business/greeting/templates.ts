import { computed, ref } from 'vue'
import { getGreetingTemplate, getUserCareClassify } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { GreetingMaster, UserCareClassify } from '@/common/net/records/greeting'
import { succeeded } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import type { ListReply } from '@/components/lists/rowsOf'

type Held = Partial<GreetingMaster>

export const categoryOptions = (categories: UserCareClassify[] | null | undefined) =>
  listOf(categories).map(({ id: code, classifyName }) => ({ code, name: classifyName ?? '' }))

export const categoryName = (categories: UserCareClassify[] | null | undefined, typeId?: Id | null) =>
  listOf(categories).find(({ id }) => same(id, typeId))?.classifyName

/** Greetings to start from, one category at a time. One of them can be ticked. */
export function useTemplates() {
  const categories = ref<UserCareClassify[]>()
  const first = ref<Id>('')
  /** The tab that the user has chosen: another one loads the list anew. */
  const tapped = ref<Id>('')
  const ticked = ref<Held>({})
  let held: Held = {}
  let opensOn: Id | undefined

  const isTicked = ({ id }: GreetingMaster) => same(id, ticked.value.id)

  return {
    tapped,
    tabs: computed(() => categoryOptions(categories.value)),
    tab: computed({
      get: () => tapped.value || first.value,
      set(id) {
        tapped.value = id
        ticked.value = held
      },
    }),
    isTicked,
    /** With the template that the form holds, and the category to begin with. */
    start(template: Held, typeId?: Id) {
      held = template
      ticked.value = template
      opensOn = typeId
      tapped.value = ''
      categories.value = undefined
    },
    async load(current: number): Promise<ListReply<GreetingMaster>> {
      if (!categories.value) {
        const reply = await getUserCareClassify()
        if (!succeeded(reply)) return { ...reply, data: null }
        categories.value = listOf(reply.data)
        first.value = (categories.value.find(({ id }) => same(id, opensOn)) ?? categories.value[0])?.id ?? ''
      }
      const typeId = tapped.value || first.value
      return typeId ? getGreetingTemplate({ current, size: 10, typeId }) : { code: 0, data: [] }
    },
    tick(template: GreetingMaster) {
      ticked.value = isTicked(template) ? {} : template
    },
    clear() {
      ticked.value = {}
    },
  }
}
