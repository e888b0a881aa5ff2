import { del, get, type Id, once, post } from './endpoint'
import type { Page } from './records/common'
import type { FanTag, MassMessage, MassMessageBody, OfficialDraft } from './records/officialAccount'
import { port_wx } from './Service'

interface Paging {
  current: number
  size: number
}
/** Drafts and published items. */
interface Items {
  items: OfficialDraft[] | null
}
interface Media {
  appId: string
  mediaId?: string | null
}
/** Where a voice or film can be heard or seen. */
type Found = { downUrl?: string | null } | null

export const addMassMessage = once(post<MassMessageBody>(port_wx, '/wxmassmsg'))
export const deleteDrafts = del<Id>(port_wx, '/wxdraft?id={id}')
export const deleteMassMessage = del<Id>(port_wx, '/wxmassmsg/{id}')
export const deletePublished = del<Id>(port_wx, '/freepublish?id={id}')
export const getNewVideoUrl = get<Media, Found>(port_wx, '/wxmaterial/materialVideo')
export const getOfficialDraftsList = get<Paging & { queryDelFlag?: 1 }, Items | null>(port_wx, '/wxdraft/page')
export const getOfficialMassMessageList = get<Paging, Page<MassMessage> | null>(port_wx, '/wxmassmsg/page')
export const getOfficialMassMessagePicList = get(port_wx, '/wxmaterial/page')
export const getOfficialPublishedList = get<Paging, Items | null>(port_wx, '/freepublish/page')
export const getTagsFansList = get<void, FanTag[] | null>(port_wx, '/wxusertags/list')
export const getVoiceInfo = get<Media & { fileName?: string | null }, Found>(port_wx, '/wxmaterial/materialOther')
export const publishDrafts = once(post<Id>(port_wx, '/wxdraft/publish/{id}'))
