import type { Cosmetics } from '@/common/net/records/cosmetics'
import { same } from '@/common/utils/same'
import { toast } from '@/shell'

export const reviews: Record<string, string> = { 1: '待审核', 2: '审核通过', 3: '审核拒绝' }

export const isUnderReview = ({ examineStatus }: Pick<Cosmetics, 'examineStatus'>) => same(examineStatus, 1)

/** Until it has been reviewed it stays as it is: whoever wants to change it is told so. */
export function staysAsItIs(item: Pick<Cosmetics, 'examineStatus'>) {
  if (isUnderReview(item)) toast('审核中', 2000)
  return isUnderReview(item)
}
