import type { Id } from './common'

/** A kind of message, with its latest one. */
export interface MessageMaster {
  code: string
  title: string
  /** Its picture. */
  url?: string | null
  content?: string | null
  createTime?: string | null
  /** How many are unread. */
  messageCount?: number
}

export interface MessageQuery {
  /** The kind. */
  code: Id
  pageNum: number
  order: 'desc'
  field: 'create_time'
}

export interface MessageRecipient {
  msgId: Id
  title: string
  content: string
  createTime: string
  /** "1": read. */
  readStatus?: string
  /** What it is about, and which of those. */
  itemType?: string
  itemId?: Id
  /** The page to open where it is about something else. */
  redirectUrl?: string | null
}

/** A message as the older message pages tell it, and its kind. */
export interface OlderMessage {
  id?: Id
  title?: string
  createTime?: string
  content?: string
}

export interface OlderMessageType {
  id?: Id
  name: string
  url?: string
  updateTime?: string
  content?: string
}
