import { get, type Id, once, post, strict } from '../endpoint'
import type { Page } from '../records/common'
import type {
  CustomerService,
  ServiceLogCmd,
  ServiceLogRow,
  VerifyConsume,
  VerifyConsumeCmd,
  VerifyPageQuery,
} from '../records/verify'
import { port_9100 } from '../Service'

export const addServiceLogs = once(post<ServiceLogCmd>(port_9100, '/verifyConsume/addServiceLogs', strict))
export const findServiceLogsPageList = post<
  { current: number; size: number; memberId?: Id },
  Page<ServiceLogRow> | null
>(port_9100, '/verifyConsume/findServiceLogsPageList')
export const getCustomerCardList = get<{ storeId: Id; customerId: Id }, CustomerService[] | null>(
  port_9100,
  '/verifyConsume/cards',
)
export const getCustomerServiceList = get<{ storeId: Id; customerId: Id }, CustomerService[] | null>(
  port_9100,
  '/verifyConsume/services',
)
export const getVerifyDetail = get<{ verifyId: Id }, VerifyConsume | null>(port_9100, '/verifyConsume/detail', strict)
export const getVerifyPage = post<VerifyPageQuery, Page<VerifyConsume> | null>(port_9100, '/verifyConsume/list', strict)
export const verifyConsumeDelete = get<{ verifyId: Id }>(port_9100, '/verifyConsume/delete')
export const verifyConsumeNoOrderOperation = once(
  post<VerifyConsumeCmd>(port_9100, '/verifyConsume/noOrderOperation', strict),
)
export const verifyConsumeOperation = once(post<VerifyConsumeCmd>(port_9100, '/verifyConsume/operation', strict))
export const verifyConsumeRollback = get<[action: 'apply' | 'agree' | 'refuse', record: { verifyId: Id }]>(
  port_9100,
  '/verifyConsume/rollback/{action}',
)
export const verifyConsumeUpdate = post<VerifyConsumeCmd>(port_9100, '/verifyConsume/update', strict)
