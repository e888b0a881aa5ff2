import { get, post } from './endpoint'
import { port_9100 } from './Service'

export const addBatch = post(port_9100, '/batch/generate')
export const getBatchList = get(port_9100, '/batch/list')
export const getFactoryList = get<void>(port_9100, '/factory')
