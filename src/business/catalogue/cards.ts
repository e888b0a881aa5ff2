import { delCard, editCard, getProjectCardDetailYm } from '@/common/net/generalApi'
import type { TreatmentCard } from '@/common/net/records/item'
import { succeeded } from '@/common/net/Service'
import { isOn, same } from '@/common/utils/same'
import { leave, send } from '@/components/forms/useSubmit'
import { type Kind, sale } from './kinds'

/** Cards that a store makes itself. */
export const cardTypes = [
  { code: 'common', name: '套卡' },
  { code: 'time', name: '时卡' },
  { code: 'degree', name: '次卡' },
]

export const cards: Kind<TreatmentCard> = {
  name: '项目卡',
  list: 'pages/singStore-staging/projectCardManage/projectCardManage',
  detail: 'pages/singStore-staging/projectCardManage/projectCardDetails/projectCardDetails',
  editor: 'pages/singStore-staging/projectCardManage/projectCardCreate/projectCardCreate',
  key: 'cardId',
  words: sale,
  hint: 'cardFirst',
  codes: {
    edit: 'singStoreCardEdit',
    delete: 'singStoreCardDelete',
    putOn: 'singStoreCardShelf',
    takeOff: 'singStoreCardShelf',
    share: 'singStoreCardShare',
  },
  closedToTechnicians: ['list', 'detail'],
  stateOf: ({ isSale }) => (isOn(isSale) ? 'on' : same(isSale, 0) ? 'off' : 'other'),
  stateText: ({ isSale }) => (isOn(isSale) ? '售卖中' : '未售卖'),
  // the server takes no part of a card alone, and somebody may have changed the others since
  async sell({ id }, on) {
    const reply = await getProjectCardDetailYm(id)
    // half a record would be saved as one
    if (!succeeded(reply) || !reply.data?.name) throw reply
    await send(editCard, { ...reply.data, isSale: on ? '1' : '0' })
  },
  remove: ({ id }) => send(delCard, id),
  gone: () => leave('删除成功！'),
  whether: [],
  done: () => '操作成功！',
  shareType: 1,
  card: ({ url, name, salePrice }) => ({ mainUrl: url, goodsName: name, price: salePrice }),
}
