import { getGoodsFindPage, getProjectCardOperatorOrStore, getServiceGoods } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { ListReply } from '@/components/lists/rowsOf'

/** What a clue's text can name. */
export interface Linked {
  id: Id
  name?: string
  picture?: string
  type?: string
}

export type LinkKind = 'service' | 'goods' | 'card'

const pageSize = 999

export const linkKinds: {
  code: LinkKind
  name: string
  search: string
  load: (word: string) => Promise<ListReply<Linked>>
}[] = [
  {
    code: 'service',
    name: '服务项目',
    search: '服务项目名称',
    async load(goodsName) {
      const { data, ...reply } = await getServiceGoods({ pageSize, goodsName })
      const rows = data?.records?.map(({ id, goodsName: name, mainUrl: picture, typeName: type }) => ({
        id,
        name,
        picture,
        type,
      }))
      return { ...reply, data: rows }
    },
  },
  {
    code: 'goods',
    name: '商品',
    search: '商品名称',
    async load(keywords) {
      const { data, ...reply } = await getGoodsFindPage({ isSale: 1, keywords, pageSize })
      const rows = data?.list?.map(({ id, name, imageUrl: picture, categoryName: type }) => ({
        id,
        name,
        picture,
        type,
      }))
      return { ...reply, data: rows }
    },
  },
  {
    code: 'card',
    name: '项目卡',
    search: '卡名称/卡类型',
    async load(keyword) {
      const { data, ...reply } = await getProjectCardOperatorOrStore({ pageSize, keyword })
      const rows = data?.records?.map(({ id, name, url: picture, cardType: type }) => ({ id, name, picture, type }))
      return { ...reply, data: rows }
    },
  },
]
