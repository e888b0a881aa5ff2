import type { Id } from './common'
import type { Mention } from './member'

/** "0" released, "1" followed, "2" finished. */
export type ClueStatus = '0' | '1' | '2'

/** A sales lead: what a member may be won for, and who works on it. */
export interface Clue {
  id: Id
  title?: string
  /** HTML. Linked items stand in it as "@{kind=id}". */
  content?: string
  status?: ClueStatus
  follower?: Id | null
  followerName?: string | null
  followCount?: number
  creatorName?: string
  createTime?: string
}

export interface ClueDetail extends Clue {
  /** One for each link, of the kinds "service", "goods" and "card". */
  contentItemList?: Mention[] | null
  followList?: ClueFollow[] | null
}

export interface ClueFollow {
  createTime?: string
  followerName?: string
  followContent?: string
  followResList?: ClueResource[] | null
}

/** 1 is a picture. */
export interface ClueResource {
  type: 1
  url: string
}

/** Whose clues are asked for: empty ids leave it open. */
export interface ClueScope {
  userId: Id
  storeId: Id
  follower: Id
}

export interface ClueQuery extends ClueScope {
  current: number
  size: number
  /** Empty for all. */
  status: ClueStatus | ''
  keyWord: string
}

export interface ClueCounts {
  allClueNum?: number
  releaseNum?: number
  followNum?: number
  finishedNum?: number
}

export interface ClueFollowCmd {
  clueId: Id
  followContent: string
  /** 1 goes on, 2 finishes the clue. */
  followStatus: 1 | 2
  followResList: ClueResource[]
}

export interface ClueCmd {
  clueTitle: string
  clueContent: string
  follower: Id
  userId: Id
}
