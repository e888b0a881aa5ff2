import { computed, watch } from 'vue'
import type { Id } from '@/common/net/records/common'
import type { ProfileOption } from '@/common/net/records/member'
import type { ApiReply } from '@/common/net/Service'
import { useRecord } from '@/components/loading/useRecord'
import { type Answers, chosen, type Offered, optionsOf } from './answers'

/** The positions that the industry in an archive has. Choosing another industry takes the position out of the archive. */
export function useJobs(
  archive: () => Answers | undefined,
  offered: () => Offered | undefined,
  getJobs: (query: { industryId: Id }) => Promise<ApiReply<ProfileOption[] | null>>,
) {
  const industryId = computed(() => chosen(archive()?.industryType, offered()?.industry_type)?.join() ?? '')
  const jobs = useRecord(
    async () => (industryId.value ? getJobs({ industryId: industryId.value }) : { code: 0, data: [] }),
    { filter: () => industryId.value, refused: '' },
  )
  watch([archive, industryId], ([now], [before]) => {
    // another archive brings its own
    if (now && now === before) now.position = ''
  })
  return { industryId, jobs, positions: computed(() => optionsOf(jobs.stale.value ? [] : jobs.record.value)) }
}
