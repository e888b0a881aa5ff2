import { get, type Id, once, post, put, strict } from '../endpoint'
import type { AdMobileConfig, AdvertArea } from '../records/advert'
import type { Feedback, Page } from '../records/common'
import type { MessageMaster, MessageQuery, MessageRecipient, OlderMessage, OlderMessageType } from '../records/notice'
import type { HandleMessage } from '../records/verify'
import { port_8100, port_9100, port_9200, port_9400 } from '../Service'

export const adclickRecord = get<Id>(port_9400, '/adMobileConfig/clickRecord_B/{id}', strict)
export const customerFeedbackSave = once(post<Feedback>(port_8100, '/customerFeedback/save', strict))
export const getAdMobileConfig = post<{ status: 1; area: AdvertArea }, Page<AdMobileConfig> | null>(
  port_9400,
  '/adMobileConfig/findPageList',
  strict,
)
export const getBMessageType = get<Id, MessageMaster[] | null>(port_9200, '/mobile/messageMaster/list/B/{userId}')
export const getHandleMessagePageList = post<
  { current: number; size: number; recipientId: Id },
  Page<HandleMessage> | null
>(port_9100, '/handleMessage/getHandleMessagePageList')
export const getMessageDetailList = get<MessageQuery, Page<MessageRecipient>>(
  port_9200,
  '/mobile/messageRecipient/lists/B/v1.0.2',
)
export const getMessageList = get<{ keyword: string; pageNum: number; codeName: string }, Page<OlderMessage> | null>(
  port_9200,
  '/message/list',
)
export const getMessageType = get<void, OlderMessageType[] | null>(port_9200, '/messageMaster/findMessageMaterName')
export const getUnreadNotice = get<void, { messagesList?: MessageRecipient[] | null } | null>(
  port_9200,
  '/mobile/messageRecipient/unReadLists/B',
)
export const getUnreadNoticeDetail = get<Id, Pick<OlderMessage, 'title' | 'content'> | null>(
  port_9200,
  '/message/details/{id}',
)
export const messageRecipientModifyRead = put<[msgId: Id, code: Id]>(
  port_9200,
  '/mobile/messageRecipient/modifyRead/B?msgId={msgId}&code={code}',
)
export const mobileMessageGetCount = post<Record<string, never>, number | null>(port_9200, '/mobile/message/getCount')
