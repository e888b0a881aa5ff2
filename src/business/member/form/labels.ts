import type { MemberLabel, MemberTag, MemberTags } from '@/common/net/records/member'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'

/** A member's labels while they are edited: one that was typed has no id, and is told by its name. */

const isOf = ({ tagId, tagName }: MemberTag, { id, name }: MemberLabel) =>
  tagId || id ? same(tagId, id) : tagName === name

/** What the member doesn't carry yet, each once. */
export const labelsLeft = ({ memberTagList, memberLabelList }: MemberTags) =>
  listOf(memberLabelList).filter(label => !listOf(memberTagList).some(tag => isOf(tag, label)))

/** A part of a label's name counts as that label. */
export const isKnown = (text: string, { memberTagList, memberLabelList }: MemberTags) =>
  [...listOf(memberTagList).map(tag => tag.tagName), ...listOf(memberLabelList).map(label => label.name)].some(name =>
    name?.includes(text),
  )

/** The member loses a label; it is on offer again. */
export function withoutTag(tag: MemberTag, { memberTagList, memberLabelList }: MemberTags): MemberTags {
  const library = listOf(memberLabelList)
  const label = { id: tag.tagId ?? null, name: tag.tagName }
  return {
    memberTagList: listOf(memberTagList).filter(one => one !== tag),
    memberLabelList: library.some(one => isOf(tag, one)) ? library : [...library, label],
  }
}
