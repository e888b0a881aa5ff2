import { del, get, type Id, once, post } from './endpoint'
import { port_wx } from './Service'

export const addMassMessage = once(post(port_wx, '/wxmassmsg'))
export const deleteDrafts = del<Id>(port_wx, '/wxdraft?id={id}')
export const deleteMassMessage = del<Id>(port_wx, '/wxmassmsg/{id}')
export const deletePublished = del<Id>(port_wx, '/freepublish?id={id}')
export const getNewVideoUrl = get(port_wx, '/wxmaterial/materialVideo')
export const getOfficialDraftsList = get(port_wx, '/wxdraft/page')
export const getOfficialMassMessageList = get(port_wx, '/wxmassmsg/page')
export const getOfficialMassMessagePicList = get(port_wx, '/wxmaterial/page')
export const getOfficialPublishedList = get(port_wx, '/freepublish/page')
export const getTagsFansList = get<void>(port_wx, '/wxusertags/list')
export const getVoiceInfo = get(port_wx, '/wxmaterial/materialOther')
export const publishDrafts = once(post<Id>(port_wx, '/wxdraft/publish/{id}'))
