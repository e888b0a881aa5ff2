import { get, type Id, once, post, strict } from './endpoint'
import type { DictItem } from './records/common'
import type { CustomerWallet } from './records/member'
import type { OfflineOrderCreateCmd, OrderEditView, PayMode, RechargeCommissionTier } from './records/order'
import { port_8100, port_9100, port_9400 } from './Service'

export const createOrder = once(
  post<OfflineOrderCreateCmd, { id: Id }>(port_9100, '/order/offline/order/create', strict),
)
export const editOrder = post<OfflineOrderCreateCmd>(port_9100, '/order/offline/order/edit', strict)
export const getMemberBalance = get<Id, CustomerWallet | null>(port_8100, '/customer/wallet/detailById/{id}')
export const getOrderEditParams = get<Id, OrderEditView>(port_9100, '/order/orderEditView/{orderId}', strict)
export const getOrderPayModeList = get<void, PayMode[] | null>(port_9100, '/order/findPayMode')
export const getOrderSourceList = get<void, DictItem[] | null>(port_9100, '/order/findOrderSource')
export const rechargeCommission = get<void, RechargeCommissionTier[] | null>(port_9400, '/rechargeCommission')
