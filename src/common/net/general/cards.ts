import { del, get, type Id, once, post, put, strict } from '../endpoint'
import type { CardCounts, CardListQuery, TreatmentCardBody } from '../records/catalogue'
import type { Page } from '../records/common'
import type { CatalogueChoice } from '../records/customer'
import type { GiftItem, GiftQuery } from '../records/gift'
import type { CardHolder, CardHolderQuery, CardServiceCount, HeldCard } from '../records/heldCard'
import type { CompanyCard, CompanyCardQuery, CountedCard, CountedCardsQuery, TreatmentCard } from '../records/item'
import type { CardUseRecord, MemberCardDetail, MemberCardQuery } from '../records/memberDetail'
import { port_9100, port_9400 } from '../Service'

export const addCard = once(post<TreatmentCardBody>(port_9400, '/treatmentCard', strict))
export const changCardMiniAppShow = get<[cardId: Id, flag: Id]>(
  port_9400,
  '/treatmentCard/enable/{cardId}/{flag}',
  strict,
)
export const delCard = del<Id>(port_9400, '/treatmentCard/delete/{id}', strict)
export const editCard = put<TreatmentCardBody>(port_9400, '/treatmentCard', strict)
export const getCardDetail = get<Id>(port_9400, '/rest/treatmentCard/findTreatmentCardById/{id}', strict)
export const getCardPage = get<CardListQuery | CatalogueChoice, Page<TreatmentCard>>(
  port_9400,
  '/treatmentCard/operatorOrStore/list',
  strict,
)
export const getCardStatistics = get<CardListQuery, CardCounts | null>(
  port_9400,
  '/treatmentCard/operatorOrStore/treatmentCardStatistics',
  strict,
)
export const getCardUseRecord = get<{ cardNo: string }, CardUseRecord[] | null>(
  port_9100,
  '/treatmentCardDetail/treatmentCardUseRecord',
)
export const getMemberAllTreatmentCard = get<void, TreatmentCard[] | null>(port_9400, '/treatmentCard')
export const getMemberProjectCardDetail = get<Id, MemberCardDetail | null>(port_9400, '/treatmentCardDetail/info/{id}')
export const getMemberProjectCardList = get<MemberCardQuery, Page<MemberCardDetail> | null>(
  port_9400,
  '/treatmentCardDetail/member/page',
)
export const getMemberTreatmentCard = get<MemberCardQuery, Page<MemberCardDetail> | null>(
  port_9400,
  '/treatmentCardDetail/member/page',
)
export const getMemberTreatmentCardService = get<Id>(
  port_9400,
  '/treatmentCarMemberGoodsService/findMemberGoodsService/{id}',
)
export const getProjectCard = get(port_9400, '/treatmentCard/list')
export const getProjectCardDetail = get<Id, CompanyCard | null>(port_9400, '/treatmentCard/detail/{id}')
export const getProjectCardDetailYm = get<Id, TreatmentCard>(port_9100, '/treatmentCard/detail/{cardId}')
export const getProjectCardOperatorOrStore = post<
  GiftQuery | CatalogueChoice | CompanyCardQuery,
  Page<GiftItem & CompanyCard>
>(port_9400, '/treatmentCard/page')
export const getTreatmentCardCategoryList = post(port_9100, '/treatmentCardCategory/findList')
export const getTreatmentCardDetail = get<Id>(port_9400, '/treatmentCardDetail/info/{id}')
export const getTreatmentCardDetailStatistics = get<CountedCardsQuery, Page<CountedCard> | null>(
  port_9400,
  '/treatmentCardDetail/statistics',
)
export const getTreatmentCardDetails = get<Id>(port_9400, '/treatmentCardDetail/info/{id}')
export const getTreatmentCardPageList = get<CardHolderQuery, Page<CardHolder> | null>(
  port_9100,
  '/treatmentCardDetail/activatePageList',
)
export const getTreatmentCardRecord = get(port_9400, '/treatmentCardDetail/activatePage')
export const getTreatmentCardRecord_ym = get(port_9100, '/treatmentCardDetail/activatePage')
export const getTreatmentCardSurplus = get<{ cardNo: string }, CardServiceCount[] | null>(
  port_9400,
  '/treatmentCarMemberGoodsService/memberCardRecord',
)
export const getTreatmentCardTotal = get<{ cardNo: string }, CardServiceCount[] | null>(
  port_9400,
  '/treatmentCardService/memberCardRecord',
)
export const getTreatmentCardUse = get<{ cardNo: string }, CardServiceCount[] | null>(
  port_9400,
  '/treatmentCardUseRecord/memberCardRecord',
)
export const getTreatmentCardUseRecord = get<{ cardNo: string }, CardUseRecord[] | null>(
  port_9100,
  '/treatmentCardDetail/treatmentCardUseRecord',
)
export const gettreatmentCardDetailInfo = get<Id, HeldCard | null>(port_9100, '/treatmentCardDetail/info/{id}')
export const gettreatmentCardUseRecord = get(port_9400, '/treatmentCardUseRecord/list')
export const memberTreatmentCardChangeCharging = once(get(port_9400, '/treatmentCardDetail/member/swivelClamp'))
export const memberTreatmentCardServiceConsume = once(
  put<{ cardNo: string; goodsId: Id }, string | null>(port_9400, '/treatmentCarMemberGoodsService/expenseCard'),
)
export const memberTreatmentCardconsume = once(put(port_9400, '/treatmentCarMemberGoodsService/expenseCard'))
export const swivelClamp = get<{ cardNo: string; cardId: Id }, number>(
  port_9400,
  '/treatmentCardDetail/member/swivelClamp',
)
export const treatmentCardServiceConsume = once(
  put(port_9400, '/treatmentCarMemberGoodsService/storeAdmin/expenseCard'),
)
export const updateTreatmentCard = put(port_9400, '/treatmentCard')
