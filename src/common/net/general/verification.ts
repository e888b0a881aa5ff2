import { get, type Id, post, strict } from '../endpoint'
import { port_9100 } from '../Service'

export const addServiceLogs = post(port_9100, '/verifyConsume/addServiceLogs', strict)
export const findServiceLogsPageList = post(port_9100, '/verifyConsume/findServiceLogsPageList')
export const getCustomerCardList = get(port_9100, '/verifyConsume/cards')
export const getCustomerServiceList = get(port_9100, '/verifyConsume/services')
export const getVerifyDetail = get(port_9100, '/verifyConsume/detail', strict)
export const getVerifyPage = post(port_9100, '/verifyConsume/list', strict)
export const verifyConsumeDelete = get(port_9100, '/verifyConsume/delete')
export const verifyConsumeNoOrderOperation = post(port_9100, '/verifyConsume/noOrderOperation', strict)
export const verifyConsumeOperation = post(port_9100, '/verifyConsume/operation', strict)
export const verifyConsumeRollback = get<[action: 'apply' | 'agree' | 'refuse', record: { verifyId: Id }]>(
  port_9100,
  '/verifyConsume/rollback/{action}',
)
export const verifyConsumeUpdate = post(port_9100, '/verifyConsume/update', strict)
