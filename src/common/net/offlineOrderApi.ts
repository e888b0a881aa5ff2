import { get, type Id, post, strict } from './endpoint'
import { port_8100, port_9100, port_9400 } from './Service'

export const createOrder = post(port_9100, '/order/offline/order/create', strict)
export const editOrder = post(port_9100, '/order/offline/order/edit', strict)
export const getMemberBalance = get<Id>(port_8100, '/customer/wallet/detailById/{id}')
export const getOrderEditParams = get<Id>(port_9100, '/order/orderEditView/{orderId}', strict)
export const getOrderPayModeList = get(port_9100, '/order/findPayMode')
export const getOrderSourceList = get(port_9100, '/order/findOrderSource')
export const rechargeCommission = get(port_9400, '/rechargeCommission')
