import { delServiceGoods, getServiceGoodsDetail, updateServiceGoodsSale } from '@/common/net/generalApi'
import type { ServiceGoods } from '@/common/net/records/catalogue'
import type { Id } from '@/common/net/records/common'
import { succeeded } from '@/common/net/Service'
import { isOn } from '@/common/utils/same'
import { leave, send } from '@/components/forms/useSubmit'
import { type Kind, sale } from './kinds'

export const services: Kind<ServiceGoods> = {
  name: '服务项目',
  list: 'pages/singStore-staging/serviceProjectManage/serviceProjectManage',
  detail: 'pages/singStore-staging/serviceProjectManage/serviceProjectDetails/serviceProjectDetails',
  editor: 'pages/singStore-staging/serviceProjectManage/serviceProjectCreate/serviceProjectCreate',
  key: 'serviceId',
  words: sale,
  hint: 'serviceFirst',
  codes: {
    edit: 'singStoreServicerEdit',
    delete: 'singStoreServicerDelete',
    putOn: 'singStoreServicerAcking',
    takeOff: 'singStoreServicerAcking',
    share: 'singStoreServicerShare',
  },
  closedToTechnicians: ['list'],
  stateOf: ({ isSale }) => (isOn(isSale) ? 'on' : 'off'),
  stateText: ({ isSale }) => (isOn(isSale) ? '售卖中' : '未售卖'),
  sell: ({ id }, on) => send(updateServiceGoodsSale, { id, isSale: on ? '1' : '0' }),
  remove: ({ id }) => send(delServiceGoods, id),
  gone: () => leave('删除成功！'),
  whether: [],
  done: () => '操作成功！',
  shareType: 0,
  card: ({ mainUrl, goodsName, price }) => ({ mainUrl, goodsName, price }),
}

/** For its page and its form. An answer without the item is none: nothing of it could be shown, or saved again. */
export async function openService(id: Id) {
  const reply = await getServiceGoodsDetail(id)
  return succeeded(reply) && !reply.data?.goods ? undefined : reply
}
