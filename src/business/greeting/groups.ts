import { getGradeMember, getReviewMember } from '@/common/net/generalApi'
import type { GreetingGroup, GreetingRecipients, Recipient, RecipientGroup } from '@/common/net/records/greeting'
import { type ApiReply, succeeded } from '@/common/net/Service'
import { type ListReply, rowsOf } from '@/components/lists/rowsOf'
import { isGroup, loadRecipients, type RecipientKind } from './recipients'

/** Members chosen together, as a custom greeting keeps them. */

export type GroupList = Exclude<keyof GreetingRecipients, 'memberList'>

interface GroupKind {
  title: string
  /** Follows a group's name. */
  suffix: string
  /** How the list of them is asked for. */
  kind: RecipientKind
  keep: (group: RecipientGroup) => GreetingGroup
  /** 30 at a time. */
  members: (group: GreetingGroup, page: number, inGroup: typeof getGradeMember) => Promise<ListReply<Recipient>>
}

export const size = 30

export const groupKinds: Record<GroupList, GroupKind> = {
  dimensionList: {
    title: '维度会员',
    suffix: '组',
    kind: 1,
    keep: ({ id, dictCode, dictName, statisticsType }) => ({
      dimensionType: statisticsType,
      dimensionValue: dictCode,
      codeId: id,
      dimensionName: dictName,
    }),
    members: ({ dimensionValue, dimensionType }, pageNo) =>
      getReviewMember({ pageNo, pageSize: size, dateKey: dimensionValue, statisticsType: dimensionType }),
  },
  gradeList: {
    title: '会员等级',
    suffix: '等级组',
    kind: 2,
    keep: ({ id, name }) => ({ gradeName: name, memberGradeId: id }),
    members: ({ memberGradeId = '' }, current) => getGradeMember({ id: memberGradeId, current, size }),
  },
  groupList: {
    title: '会员组',
    suffix: '组',
    kind: 3,
    keep: ({ id, groupName }) => ({ groupName, memberGroupId: id }),
    members: ({ memberGroupId = '' }, current, inGroup) => inGroup({ id: memberGroupId, current, size }),
  },
}

export const idOf = ({ codeId, memberGradeId, memberGroupId }: GreetingGroup) =>
  codeId ?? memberGradeId ?? memberGroupId ?? ''

export const nameOf = ({ dimensionName, gradeName, groupName }: GreetingGroup) =>
  dimensionName ?? gradeName ?? groupName ?? ''

export async function loadGroups(list: GroupList): Promise<ApiReply<GreetingGroup[] | null>> {
  const { kind, keep } = groupKinds[list]
  const reply = await loadRecipients(kind, 1, '')
  return { ...reply, data: succeeded(reply) ? rowsOf(reply).filter(isGroup).map(keep) : null }
}
