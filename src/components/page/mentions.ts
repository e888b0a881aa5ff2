import type { Mention } from '@/common/net/records/member'

/** A text, cut where it names items. Each entry stands for the first place that is left to it; others stay raw. */
export function cutAtMentions(text: string, mentions: Mention[]) {
  const parts: { text: string; isMention?: true }[] = [{ text }]
  for (const { itemType, itemId, itemName } of mentions) {
    const token = `@{${itemType}=${itemId}}`
    const at = parts.findIndex(part => !part.isMention && part.text.includes(token))
    if (at < 0) continue
    const [before = '', ...after] = parts[at]!.text.split(token)
    parts.splice(at, 1, { text: before }, { text: `@${itemName ?? ''}`, isMention: true }, { text: after.join(token) })
  }
  return parts
}
