import { getUserCompanyId, isStoreAdmin, isTechnician } from '@/common/handler/userDataHandler'
import type { Clue, ClueCounts, ClueFollowCmd, ClueScope, ClueStatus } from '@/common/net/records/clue'
import type { Id } from '@/common/net/records/common'
import { read } from '@/shell'

export type ClueAction = '释放' | '跟进' | '编辑' | '选择跟进人'

const clueStates: Record<ClueStatus, { name: string; actions: ClueAction[] }> = {
  0: { name: '已释放', actions: ['编辑', '选择跟进人'] },
  1: { name: '跟进中', actions: ['释放', '跟进'] },
  2: { name: '已完成', actions: [] },
}

export const stateOf = ({ status }: Clue) => (clueStates as Partial<typeof clueStates>)[`${status}` as ClueStatus]

export const clueTabs: { code: ClueStatus | ''; name: string; count: keyof ClueCounts }[] = [
  { code: '', name: '总线索', count: 'allClueNum' },
  { code: '0', name: clueStates[0].name, count: 'releaseNum' },
  { code: '1', name: clueStates[1].name, count: 'followNum' },
  { code: '2', name: clueStates[2].name, count: 'finishedNum' },
]

export const followStates: { code: ClueFollowCmd['followStatus']; name: string }[] = [
  { code: 1, name: '继续跟进' },
  { code: 2, name: '已完成' },
]

/** A technician sees the clues that she follows, a store's staff those of the store. */
export const clueScope = (userId: Id): ClueScope => ({
  userId,
  storeId: isStoreAdmin() || isTechnician() ? getUserCompanyId() : '',
  follower: isTechnician() ? (read<Id>('userId') ?? '') : '',
})
