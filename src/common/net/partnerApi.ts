import { same } from '../utils/same'
import { confirmedBy, del, get, type Id, once, post, put } from './endpoint'
import type {
  OfPartner,
  PartnerConfig,
  PartnerDuty,
  PartnerPage,
  PartnerProduct,
  PartnerProductQuery,
  PartnerRights,
  ProductsOfPartner,
  RightsChange,
  StoredPartner,
} from './records/partner'
import { type ApiReply, port_9100, port_9400, succeeded } from './Service'

const saysSuccess = (reply: ApiReply) => succeeded(reply) && reply.data === 'success'

export const deleteById = confirmedBy(
  del<Id>(port_9400, '/partnerConfig/deleteById/{id}'),
  reply => succeeded(reply) && same(reply.data, 1),
)
export const findDetail = get<Id, StoredPartner | null>(port_9400, '/partnerConfig/findDetail/{id}')
export const findExistingProducts = post<ProductsOfPartner, PartnerPage<PartnerProduct>>(
  port_9100,
  '/app/partnerProduct/findExistingProducts',
)
export const findProductList = get<{ configId: Id; type: string }, PartnerProduct[] | null>(
  port_9100,
  '/app/partnerProduct/findRightsProductList',
)
/** Also an edited one may bring new bands and products, which would be there twice. */
export const insertOrUpdate = once(
  confirmedBy(post<PartnerConfig, string>(port_9400, '/partnerConfig/insertOrUpdate'), saysSuccess),
)
export const partnerConfig = get<Omit<OfPartner, 'id'>, PartnerPage<StoredPartner>>(
  port_9400,
  '/partnerConfig/findPageList',
)
export const partnerDuty = get<OfPartner, PartnerPage<PartnerDuty>>(port_9400, '/partnerDuty/findPageList')
export const partnerFindPageListByType = post<PartnerProductQuery, PartnerPage<PartnerProduct>>(
  port_9100,
  '/app/partnerProduct/partnerFindPageListByType',
)
export const partnerRights = get<OfPartner, PartnerPage<PartnerRights>>(port_9400, '/partnerRights/findPageList')
export const partnerUpdate = once(confirmedBy(put<RightsChange>(port_9400, '/partnerRights/update'), saysSuccess))
export const update = confirmedBy(put<PartnerDuty[]>(port_9400, '/partnerDuty/update'), saysSuccess)
export const updateStatus = put(port_9400, '/partnerConfig/updateStatus')
