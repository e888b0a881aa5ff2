import { get, once, post } from './endpoint'
import type { Page } from './records/common'
import type { Batch, BatchBody, Factory } from './records/stock'
import { port_9100 } from './Service'

export const addBatch = once(post<BatchBody>(port_9100, '/batch/generate'))
export const getBatchList = get<{ pageNum: number; keywords: string }, Page<Batch> | null>(port_9100, '/batch/list')
export const getFactoryList = get<void, Factory[] | null>(port_9100, '/factory')
