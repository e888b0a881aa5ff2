import type { Money } from '../utils/money'
import { get, type Id, once, post, strict } from './endpoint'
import type { Page } from './records/common'
import type { GiveRecord, GiveRecordQuery } from './records/gift'
import type { TreatmentCardDetail, TreatmentCardUseRecord } from './records/item'
import type { CatalogueItem, MarketingRecord, MarketingRecordQuery } from './records/marketing'
import type {
  CustomerArchivalInformation,
  CustomerBody,
  CustomerScoreRecord,
  IndexGroup,
  Member,
  ProfileOption,
  ReturnVisit,
  UserResidueCard,
} from './records/member'
import type {
  ConsumeRecordQuery,
  ConsumeTotals,
  MemberHobby,
  MemberRecord,
  MemberServiceItem,
  MemberSettingCmd,
  TargetMessage,
  TargetMessageHandling,
} from './records/memberDetail'
import type { MemberConsumeRecord } from './records/order'
import type { MemberVerifyRecord } from './records/verify'
import { port_8100, port_9100, port_9200, port_9400 } from './Service'

export const customerScoreRecordPage = get<
  { current: number; customerId: Id; date: string; incomeType: Id },
  Page<CustomerScoreRecord> | null
>(port_9100, '/customerScoreRecord/page', strict)
export const customerScoreRecordSave = once(
  post<{ incomeType: 5 | 6; score: string; remark: string; customerId: Id }>(
    port_9100,
    '/customerScoreRecord/save',
    strict,
  ),
)
export const geReviewRecord = get<{ memberId: Id; storeId?: Id; current: number; size: number }, Page<ReturnVisit>>(
  port_9100,
  '/memberDetail/reviewRecord',
)
export const geSmartRecommendRecord = get<
  { companyId: Id; customerId: Id; current: number; size: number; status: 0 | 1 },
  Page<TargetMessage> | null
>(port_9200, '/targetmessage/list')
export const getAllCoupon = get<void, CatalogueItem[] | null>(port_9400, '/promoCoupon')
export const getAllGoods = get<void, CatalogueItem[] | null>(port_9100, '/goods/queryAll')
export const getAllService = get<void, (CatalogueItem & { goodsName?: string })[] | null>(port_9100, '/serviceGoods')
export const getAllTechnicianList = get<void>(port_9100, '/technicianInfo/allTechnician')
export const getAllTreatmentCard = get<void, CatalogueItem[] | null>(port_9400, '/treatmentCard')
export const getConsumeMarketingRecord = get<MarketingRecordQuery, Page<MarketingRecord> | null>(
  port_9100,
  '/marketingRecord/queryMarketingRecord',
)
export const getConsumeMarketingRecordDetail = get<{ id: Id }, MarketingRecord | null>(
  port_9100,
  '/marketingRecord/queryDetail',
)
export const getConsumeRecord = post<
  { pageNum: number; pageSize: number; memberId: Id } & Partial<ConsumeRecordQuery>,
  Page<MemberConsumeRecord> | null
>(port_9100, '/memberDetail/consumeRecord')
export const getConsumeStatisticalData = post<ConsumeRecordQuery, ConsumeTotals | null>(
  port_9100,
  '/memberDetail/consumePriceStatistics',
)
export const getCustomerHobbiesList = get<void, Page<MemberHobby & { id: Id }> | null>(port_9100, '/hobbies/page')
export const getCustomerIndustryList = get<void, ProfileOption[] | null>(
  port_9100,
  '/member/archivalInformation/getCustomerIndustryList',
)
export const getCustomerJobList = get<{ industryId: Id }, ProfileOption[] | null>(
  port_9100,
  '/member/archivalInformation/getCustomerJobList',
)
export const getGiveRecord = post<GiveRecordQuery & { pageNum: number; pageSize: number }, Page<GiveRecord> | null>(
  port_9100,
  '/memberDetail/giveRecord',
)
export const getGiveStatisticalData = post<GiveRecordQuery, { totalGivePrice?: Money } | null>(
  port_9100,
  '/memberDetail/givePriceStatistics',
)
export const getIndexGroupPageList = get<{ customerId?: Id; current: number; size: number }, Page<IndexGroup> | null>(
  port_9100,
  '/indexGroup/pageList',
  strict,
)
export const getMemberBaseInfo = get<Id, MemberRecord | null>(port_9100, '/member/detail/{id}')
export const getMemberBodyInfoChoiceList = post<{ typeCode: string }[], ProfileOption[] | null>(
  port_8100,
  '/system/dict/admin/findDictByTypeCodeList',
)
export const getMemberBoydInfo = post<Id, CustomerBody | null>(port_9100, '/customerBody/queryBodyId/{id}')
export const getMemberCard = get<{ memberId: Id; status: string; keyword: string }, TreatmentCardDetail[] | null>(
  port_9100,
  '/treatmentCardDetail/member/list',
  strict,
)
export const getMemberFileInfo = get<{ userId: Id }, CustomerArchivalInformation | null>(
  port_9100,
  '/member/archivalInformation/getCustomerArchivalInformation',
)
export const getMemberFileInfoChoiceList = get<void, Record<string, ProfileOption[] | null> | null>(
  port_9100,
  '/member/archivalInformation/getCustomerArchivalInformationCondition',
)
export const getNotUseProjectList = get<{ userId: Id; storeId: Id }, UserResidueCard[] | null>(
  port_9100,
  '/member/userResidueCardPage',
)
export const getTreatmentCardUseRecord = get<{ cardNo: string }, TreatmentCardUseRecord[] | null>(
  port_9100,
  '/treatmentCardDetail/treatmentCardUseRecord',
  strict,
)
export const getUserServicePage = get<{ userId: Id; current: number }, Page<MemberServiceItem> | null>(
  port_9100,
  '/member/userServicePage',
)
export const getVerifyRecord = post<{ current: number; size: number; memberId: Id }, Page<MemberVerifyRecord> | null>(
  port_9100,
  '/memberDetail/verifyRecord',
  strict,
)
export const memberLocking = post<{ id: Id; status: 0 | 1 }>(port_8100, '/customer/lockOrEnable')
export const queryIndexGroupDetail = get<
  { id?: Id; current: number; size: number; keyWord: string; getCustomerTag: true },
  { customerIPage?: Page<Member> } | null
>(port_9100, '/indexGroup/queryIndexGroupDetail', strict)
export const setMemberBaseInfo = post<MemberSettingCmd>(port_9100, '/member/setting')
export const setMemberBodyInfo = post<CustomerBody & { id: Id }>(port_9100, '/customerBody/update')
export const setMemberFileInfo = post<CustomerArchivalInformation & { userId: Id }>(
  port_9100,
  '/member/archivalInformation/setting',
)
export const updateSmartRecommendRecord = post<TargetMessageHandling>(port_9100, '/targetmessagehandlerecord')
