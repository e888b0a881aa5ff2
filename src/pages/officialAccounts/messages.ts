import type { FanTag, MassMessage, MassMessageBody, OfficialDraft } from '@/common/net/records/officialAccount'
import { isOn } from '@/common/utils/same'
import { ask, pause, toast, uncovered } from '@/shell'

/** Mass messages, and what is asked and said before and after something goes to the official account. */

const messageStates: Record<string, { name: string; look?: 'bad' | 'live' }> = {
  SUB_SUCCESS: { name: '提交成功' },
  SUB_FAIL: { name: '提交失败', look: 'bad' },
  SEND_SUCCESS: { name: '发送成功' },
  SENDING: { name: '发送中', look: 'live' },
  SEND_FAIL: { name: '发送失败', look: 'bad' },
  DELETE: { name: '已删除', look: 'bad' },
}
export const stateOf = ({ msgStatus }: Pick<MassMessage, 'msgStatus'>) => messageStates[msgStatus ?? ''] ?? { name: '' }

export const recipientsOf = ({ isToAll, tagName }: Pick<MassMessage, 'isToAll' | 'tagName'>) =>
  isOn(isToAll) ? '全部粉丝' : tagName || '-'

/** Only what has reached the fans, and stays with them as a page, can be taken back. */
export const canDelete = ({ msgStatus, repType }: Pick<MassMessage, 'msgStatus' | 'repType'>) =>
  msgStatus === 'SEND_SUCCESS' && (repType === 'news' || repType === 'video')

/** Whom a mass message goes to: all fans, or those of a tag. */
export interface Recipients {
  /** 0 all, 1 those of a tag. */
  massIndex: 0 | 1
  /** What was chosen, also while it goes to all. */
  tagList: FanTag[]
}

/** What is missing before it can go out. */
export const recipientsFault = ({ massIndex, tagList }: Recipients) =>
  massIndex && !tagList.length ? '请选择一个标签粉丝' : ''

export const massBody = ({ massIndex, tagList }: Recipients, said: OfficialDraft | string): MassMessageBody => ({
  appId: null,
  openIds: [],
  isToAll: massIndex ? '0' : '1',
  sendType: massIndex ? '1' : undefined,
  tagId: tagList[0]?.id,
  ...(typeof said === 'string'
    ? ({ repType: 'text', repContent: said } as const)
    : ({ repType: 'news', content: said.content, media_id: said.mediaId, repMediaId: said.mediaId } as const)),
})

const title = '温馨提示'
export const sureToDelete = (content = '此操作将永久删除该数据, 是否继续?') =>
  ask({ title, content, confirmColor: 'var(--danger-ink)' })
export const sureToPublish = () =>
  ask({
    title,
    content:
      '你正在通过发布的方式发表内容。 发布不占用群发次数，一天可多次发布。已发布内容不会推送给用户，也不会展示在公众号主页中。 发布后，你可以前往发表记录获取链接，也可以将发布内容添加到自定义菜单、自动回复、话题和页面模板中。',
  })

/** Says that it is done. The official account takes a moment until its lists know; then another row may lie there. */
export async function tellDone(text: string, reload?: () => unknown) {
  toast({ text, duration: 2000 })
  await pause(2000)
  await reload?.()
  uncovered()
}
