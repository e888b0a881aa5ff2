import type { RequestKind } from '@/common/net/records/stock'

/** Two kinds of requests, and what their screens call things. */
export const requests: Record<
  RequestKind,
  Record<'list' | 'add' | 'counted' | 'by' | 'at' | 'form' | 'reason' | 'detail' | 'moved' | 'movedAt', string>
> = {
  0: {
    list: '耗材申请记录',
    add: '耗材申请',
    counted: '申请数量：',
    by: '申请人：',
    at: '申请时间：',
    form: '选择耗材',
    reason: '出库原因',
    detail: '出库详情',
    moved: '出库',
    movedAt: '出库时间：',
  },
  1: {
    list: '入库记录',
    add: '新增入库',
    counted: '入库数量：',
    by: '入库人：',
    at: '入库时间：',
    form: '耗材入库',
    reason: '入库原因',
    detail: '入库详情',
    moved: '入库',
    movedAt: '人库时间：',
  },
}

export const kindOf = (recordType: string | undefined): RequestKind => (recordType === '0' ? '0' : '1')

/** By `status`: the tabs, and what the cards say. */
export const requestStates = [
  { code: '', name: '全部', text: '', tone: '' },
  { code: '0', name: '待审核', text: '待审核', tone: 'wait' },
  { code: '1', name: '通过', text: '审核通过', tone: '' },
  { code: '2', name: '不通过', text: '审核不通过', tone: 'bad' },
]
