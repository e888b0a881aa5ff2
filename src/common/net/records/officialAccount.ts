import type { Flag } from './common'

/** The company's official account: its articles, and what goes out to its fans. */

export interface NewsItem {
  title?: string | null
  /** Cover picture. */
  thumbUrl?: string | null
  /** Where the article stands on the web. */
  url?: string | null
  /** HTML */
  content?: string | null
  /** Summary. */
  digest?: string | null
  author?: string | null
}

/** Several articles that go out as one, the first as the lead. */
export interface OfficialContent {
  newsItem?: NewsItem[] | null
}

/** A draft, or what became of it once it was published. */
export interface OfficialDraft {
  /** Of a draft. */
  mediaId: string
  /** Of a published item. */
  articleId?: string
  /** When it was published, in seconds. */
  updateTime?: number | string | null
  content?: OfficialContent | null
}

export interface FanTag {
  id: number
  name: string
  /** So many fans carry it. */
  count?: number | null
}

export interface MassMessage {
  id: number
  createTime?: string | null
  /** `messageStates` has them. */
  msgStatus?: string | null
  /** "1": to all fans. */
  isToAll?: Flag | null
  tagName?: string | null
  repType?: 'news' | 'image' | 'text' | 'voice' | 'video' | null
  /** Of "news". */
  content?: OfficialContent | null
  /** Of a picture or film. */
  repUrl?: string | null
  repContent?: string | null
  /** Of a voice or film. */
  repMediaId?: string | null
  repName?: string | null
  remark?: string | null
}

/** To all fans, or with `sendType` to those of a tag: a draft's articles or a text. */
export interface MassMessageBody {
  appId: null
  openIds: string[]
  isToAll: '0' | '1'
  sendType?: '1'
  tagId?: FanTag['id']
  repType: 'news' | 'text'
  content?: OfficialContent | null
  media_id?: string
  repMediaId?: string
  repContent?: string
}
