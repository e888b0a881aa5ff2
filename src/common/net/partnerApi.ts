import { del, get, type Id, onceNew, post, put } from './endpoint'
import { port_9100, port_9400 } from './Service'

export const deleteById = del<Id>(port_9400, '/partnerConfig/deleteById/{id}')
export const findDetail = get<Id>(port_9400, '/partnerConfig/findDetail/{id}')
export const findExistingProducts = post(port_9100, '/app/partnerProduct/findExistingProducts')
export const findProductList = get(port_9100, '/app/partnerProduct/findRightsProductList')
export const insertOrUpdate = onceNew(post(port_9400, '/partnerConfig/insertOrUpdate'))
export const partnerConfig = get(port_9400, '/partnerConfig/findPageList')
export const partnerDuty = get(port_9400, '/partnerDuty/findPageList')
export const partnerFindPageListByType = post(port_9100, '/app/partnerProduct/partnerFindPageListByType')
export const partnerRights = get(port_9400, '/partnerRights/findPageList')
export const partnerUpdate = put(port_9400, '/partnerRights/update')
export const update = put(port_9400, '/partnerDuty/update')
export const updateStatus = put(port_9400, '/partnerConfig/updateStatus')
