import { del, get, type Id, once, post, put } from './endpoint'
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
import { port_9100, port_9400 } from './Service'

export const deleteById = del<Id>(port_9400, '/partnerConfig/deleteById/{id}')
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
export const insertOrUpdate = once(post<PartnerConfig, string>(port_9400, '/partnerConfig/insertOrUpdate'))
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
export const partnerUpdate = once(put<RightsChange>(port_9400, '/partnerRights/update'))
export const update = put<PartnerDuty[]>(port_9400, '/partnerDuty/update')
export const updateStatus = put(port_9400, '/partnerConfig/updateStatus')
