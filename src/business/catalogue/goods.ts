import { cosmeticsUpDown, goodsDelete } from '@/common/net/generalApi'
import type { Goods, GoodsSpecPrice } from '@/common/net/records/item'
import { isOn } from '@/common/utils/same'
import { leave, send } from '@/components/forms/useSubmit'
import { type Kind, shelf } from './kinds'

/** Each price that one of the specs has, once. */
export const priceText = (prices: Pick<GoodsSpecPrice, 'goodsPrice'>[] | null | undefined) =>
  prices ? [...new Set(prices.map(({ goodsPrice }) => `¥${goodsPrice ?? 0}`))].join(' , ') : '¥0'

export const goods: Kind<Goods> = {
  name: '商品',
  list: 'pages/singStore-staging/projectGoodsManage/projectGoodsManage',
  detail: 'pages/singStore-staging/projectGoodsManage/projectGoodsDetails/projectGoodsDetails',
  editor: 'pages/singStore-staging/projectGoodsManage/projectGoodsCreate/projectGoodsCreate',
  key: 'id',
  words: shelf,
  hint: 'goodsFirst',
  codes: {
    edit: 'singStoreGoodsEdit',
    delete: 'singStoreGoodsDelete',
    putOn: 'singStoreGoodsRacking',
    takeOff: 'singStoreGoodsUndercarriage',
    share: 'singStoreGoodsShare',
  },
  closedToTechnicians: [],
  stateOf: ({ isSale }) => (isOn(isSale) ? 'on' : 'off'),
  stateText: ({ isSale }) => (isOn(isSale) ? '上架' : '未上架'),
  sell: ({ id }, on) => send(cosmeticsUpDown, { ids: [id], isSale: on ? '1' : '0' }),
  remove: ({ id }) => send(goodsDelete, id),
  gone: () => leave('删除成功！', { pause: 0 }),
  whether: ['detail'],
  done: on => (on ? '上架成功！' : '下架成功！'),
  shareType: 0,
  // the poster has a ¥ of its own
  card: ({ imageUrl, name, goodsSpecPrices }) => ({
    mainUrl: imageUrl,
    goodsName: name,
    price: priceText(goodsSpecPrices).slice(1),
  }),
}
