import { get, once, post } from './endpoint'
import { port_9100 } from './Service'

export const addBatch = once(post(port_9100, '/batch/generate'))
export const getBatchList = get(port_9100, '/batch/list')
export const getFactoryList = get<void>(port_9100, '/factory')
