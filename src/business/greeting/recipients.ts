import {
  getCustomerGrade,
  getDataDictionary,
  getGradeMember,
  getGroupMemberById,
  getMemberGroup,
  getReviewMember,
} from '@/common/net/generalApi'
import type { Recipient, RecipientGroup } from '@/common/net/records/greeting'
import { type ApiReply, NO_NETWORK, reasonOf, succeeded } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import { type ListReply, rowsOf } from '@/components/lists/rowsOf'
import { toast } from '@/shell'

/** Whom a greeting can go to: members one by one, or all of a dimension, a grade or a group. */

export type RecipientKind = '' | 1 | 2 | 3

export const recipientKinds: { code: RecipientKind; name: string }[] = [
  { code: '', name: '所有会员' },
  { code: 1, name: '维度会员' },
  { code: 2, name: '会员等级' },
  { code: 3, name: '会员组' },
]

export const isGroup = (one: Recipient | RecipientGroup): one is RecipientGroup => 'statisticsType' in one

export const groupName = ({ dictName, name, groupName }: RecipientGroup) => dictName || name || groupName || ''

const dimensions = [
  ['member_birthday', 'birthday'],
  ['member_activity', 'active'],
  ['member_sleep', 'sleep'],
] as const

/** One dictionary after the other; what one of them refuses takes nothing from the others. */
async function loadDimensions(): Promise<ApiReply<RecipientGroup[]>> {
  const data: RecipientGroup[] = []
  for (const [typeCode, statisticsType] of dimensions) {
    const reply = await getDataDictionary(typeCode)
    if (!succeeded(reply)) toast(reasonOf(reply) || NO_NETWORK, 1000)
    for (const { id, dictCode, dictName } of listOf(reply.data))
      data.push({ id: id ?? dictCode, dictCode, dictName: dictName ?? '', statisticsType })
  }
  return { code: 0, data }
}

// the server tells these from members by the same key
const asGroups = (list: Omit<RecipientGroup, 'statisticsType'>[] | null | undefined): RecipientGroup[] =>
  listOf(list).map(one => ({ ...one, statisticsType: 'sleep' }))

/** The rows of a tab. Only members come by pages, and only they are searched. */
export async function loadRecipients(
  kind: RecipientKind,
  page: number,
  keyword: string,
): Promise<ListReply<Recipient | RecipientGroup>> {
  if (kind === '') return getReviewMember({ pageNo: page, pageSize: 10, keyword })
  if (kind === 1) return loadDimensions()
  const reply = await (kind === 2 ? getCustomerGrade() : getMemberGroup())
  return { ...reply, data: succeeded(reply) ? asGroups(reply.data) : null }
}

const ALL = 999999999

/** Everybody in it whom the keyword fits; undefined where the server doesn't say. */
export async function membersOf(kind: RecipientKind, group: RecipientGroup, keyword: string) {
  const { id, dictCode, statisticsType } = group
  const reply = await (kind === 1
    ? getReviewMember({ pageNo: 1, pageSize: ALL, keyword, dateKey: dictCode, statisticsType })
    : (kind === 2 ? getGradeMember : getGroupMemberById)({ id, current: 1, keyword, size: ALL }))
  return succeeded(reply) ? rowsOf<Recipient>(reply) : undefined
}

/** With the phone number, where there is one. */
export const recipientName = ({ nickname, mobilePhone }: { nickname?: string; mobilePhone?: string }) =>
  (nickname ?? '') + (mobilePhone ? `（${mobilePhone}）` : '')

/** Who gets it, one by one. A group whose members nobody has asked for stands for them. */
export const everyoneOf = (chosen: Recipient | RecipientGroup): Recipient[] => {
  if (!isGroup(chosen)) return [chosen]
  return chosen.childrenList?.length ? chosen.childrenList : [{ id: chosen.id, nickname: groupName(chosen) }]
}
