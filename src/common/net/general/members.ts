import { getUserCompanyCode } from '../../handler/userDataHandler'
import { del, endpoint, get, type Id, once, onceNew, post, put, strict } from '../endpoint'
import type { BookingDay, BookingTimeSlot } from '../records/booking'
import type { ClueFollowCmd } from '../records/clue'
import type { Page } from '../records/common'
import type { RepurchasePeriod, UserRuleMatching, UserStatistics } from '../records/consumption'
import type {
  CustomerProfile,
  CustomerProfileCmd,
  LabelsOfMany,
  MemberAnalysis,
  MemberAnalysisQuery,
  MemberType,
  NewCustomerGroup,
  TechnicianOfMany,
  TypedMember,
} from '../records/customer'
import type { BirthdaysCmd } from '../records/customerAnalysis'
import type { CouponsToSend } from '../records/gift'
import type { GroupMembersQuery, MemberGroup, ReviewMemberQuery } from '../records/greeting'
import type {
  AppriseRecord,
  ArchivalRelation,
  CommunicateRecord,
  CountedMembersQuery,
  CustomerArchivalInformation,
  CustomerAsset,
  CustomerBody,
  CustomerGrade,
  Member,
  MemberActionWeight,
  MemberCmd,
  MemberLabel,
  MemberListQuery,
  MemberSaveCmd,
  MemberTag,
  MemberTags,
  ProfileOption,
  RelationCandidate,
  RelationKind,
  UserBehaviorItem,
  UserProperty,
} from '../records/member'
import type { MemberCardDetail, MemberFile, MemberFileCmd, MemberTagCount } from '../records/memberDetail'
import type {
  CustomerShareInvitee,
  CustomerShareLog,
  CustomerShareQuery,
  CustomerShareStatistic,
  SharedCoupon,
  ShareGains,
  SharersQuery,
} from '../records/share'
import type { NearlyStoreQuery, NearlyStores } from '../records/store'
import type { ProjectGroupBody } from '../records/strategy'
import { port_8100, port_9100, port_engine } from '../Service'

export const addEvaluateTag = once(post<{ tagName: string; appriseCode: string }>(port_9100, '/appriseTag'))
export const addFollow = once(post<ClueFollowCmd>(port_9100, '/follow/addFollow'))
export const addMember = onceNew(post<MemberCmd, Member | null>(port_9100, '/member/save'))
export const addMemberLog = once(
  post<{ customerId: Id; content: string }>(port_9100, '/app/member/communicateRecord/add'),
)
export const archivalRelationAllCustomer = get<
  { current: number; size: number; userId: Id; keyWord: string },
  Page<RelationCandidate>
>(port_9100, '/member/archivalRelation/allCustomer', strict)
export const archivalRelationDelete = get<Id>(port_9100, '/member/archivalRelation/delete/{id}', strict)
export const archivalRelationSave = once(
  post<{ userId: Id; relationDictId: Id; targetUserIdList: Id[] }>(port_9100, '/member/archivalRelation/save', strict),
)
export const batchBundledTechnicianId = put<TechnicianOfMany>(port_8100, '/customer/batchBundledTechnicianId', strict)
export const changeConvertorFlag = get<{ customerId: Id; convertorFlag: '0' | '1' }>(
  port_9100,
  '/member/update/convertorFlag',
)
export const delMember = get<Id>(port_9100, '/member/delete/{id}', strict)
export const delMemberTagList = del<Id[]>(port_9100, '/memberTag', strict)
export const deleteMemberDetailFile = get<Id>(port_9100, '/member/archivalResource/delete/{id}')
export const deleteValuateTag = del<Id>(port_9100, '/appriseTagLink/{id}')
export const editMemberTagList = post<{ memberId: Id; memberTagList: MemberTag[] }>(port_9100, '/memberTag', strict)
export const getAppointmentDay = get<void, BookingDay[] | null>(port_9100, '/app/member/bookingDashboard/weeks')
export const getAppointmentTime = get<{ bookDate: string; storeId: Id; techId?: Id }, BookingTimeSlot[] | null>(
  port_9100,
  '/app/member/bookingDashboard/times',
)
export const getCommentDetail = get<Id, AppriseRecord | null>(port_9100, '/objServiceevaluationManagement/detail/{id}')
export const getCommentList = get<
  { appriseItemCode: string; appriseId?: Id; keyWord?: string; pageNum: number; pageSize: number },
  Page<AppriseRecord>
>(port_9100, '/objServiceevaluationManagement/list')
export const getCountAllCustomer = endpoint<void>(
  { method: 'GET', service: port_8100, path: '/customer/countAllCustomer/{companyCode}' },
  () => ({ values: [getUserCompanyCode()] }),
)
export const getCustomerArchivalInformationCondition = get<void, Record<string, ProfileOption[] | null> | null>(
  port_9100,
  '/member/archivalInformation/getCustomerArchivalInformationCondition',
  strict,
)
export const getCustomerAsset = get<{ customerId: Id; storeId: Id }, CustomerAsset | null>(
  port_9100,
  '/member/getCustomerAsset',
  strict,
)
export const getCustomerBody = post<Id, CustomerBody | null>(port_9100, '/customerBody/queryBodyId/{id}', strict)
export const getCustomerBodyDetail = post<Id, CustomerBody | null>(
  port_9100,
  '/customerBody/queryBodyDetail/{memberId}',
  strict,
)
export const getCustomerGrade = get<void, CustomerGrade[] | null>(port_9100, '/customerGrade/queryAllCustomerGrade')
export const getCustomerGradeList = get<void, CustomerGrade[] | null>(port_9100, '/customerGrade/gradeList', strict)
export const getCustomerIndustryList = get<void, ProfileOption[] | null>(
  port_9100,
  '/member/archivalInformation/getCustomerIndustryList',
  strict,
)
export const getCustomerLimit = get(port_9100, '/customerLimit/customerMarsterlist')
export const getCustomersharegetlogStatistic = get<{ companyId: Id }, ShareGains | null>(
  port_9100,
  '/customersharegetlog/store/statistic',
)
export const getCustomersharegetlogStatistics = get<CustomerShareQuery, CustomerShareStatistic | null>(
  port_9100,
  '/customersharegetlog/customer',
)
export const getCustomersharelog = get<SharersQuery & { customerName: string }, Page<CustomerShareLog> | null>(
  port_9100,
  '/customersharelog/customer/page',
)
export const getCustomersharelogCard = get<{ customerId: Id }, MemberCardDetail[] | null>(
  port_9100,
  '/customersharelog/customer/card',
)
export const getCustomersharelogCoupon = get<{ customerId: Id }, SharedCoupon[] | null>(
  port_9100,
  '/customersharelog/customer/coupon',
)
export const getCustomersharelogPage = get<
  CustomerShareQuery & { current: number; size: number },
  Page<CustomerShareInvitee> | null
>(port_9100, '/customersharelog/customer')
export const getGradeMember = get<GroupMembersQuery, Page<Member> | null>(
  port_9100,
  '/customerGrade/queryCustomerGradeById',
)
export const getGroupCount = get(port_9100, '/indexGroup/count')
export const getGroupMember = get<GroupMembersQuery, Page<Member> | null>(
  port_9100,
  '/memberGroup/queryCustomerByGroupId',
)
export const getGroupMemberById = get<GroupMembersQuery, Page<Member> | null>(
  port_9100,
  '/memberGroup/queryCustomerById',
)
export const getJobList = get<{ industryId: Id }, ProfileOption[] | null>(
  port_9100,
  '/member/archivalInformation/getCustomerJobList',
  strict,
)
export const getMemberArchivalInformation = get<{ userId: Id }, CustomerArchivalInformation | null>(
  port_9100,
  '/member/archivalInformation/getCustomerArchivalInformation',
  strict,
)
export const getMemberBalance = get<Id>(port_8100, '/customer/wallet/detailById/{id}')
export const getMemberBenefits = post<Id>(port_8100, '/customerBenefits/detail/{id}')
export const getMemberData = get<MemberAnalysisQuery, Page<MemberAnalysis> | null>(port_9100, '/memberAnalysis/page')
export const getMemberDetail = post<Id>(port_8100, '/customer/detail/{id}')
export const getMemberDetailCardStatData = get<{ userId: Id; storeId: Id }, UserProperty | null>(
  port_9100,
  '/member/getUserProperty',
)
export const getMemberDetailFileList = get<{ userId: Id }, MemberFile[] | null>(
  port_9100,
  '/member/archivalResource/list',
)
export const getMemberDetailFriendDictList = get<void, RelationKind[] | null>(
  port_9100,
  '/member/archivalRelation/dict/list',
  strict,
)
export const getMemberDetailFriendList = get<{ userId: Id; storeId?: Id }, ArchivalRelation[] | null>(
  port_9100,
  '/member/archivalRelation/list',
  strict,
)
export const getMemberDetailStatisticsData = get<{ userId: Id; storeId: Id }, UserStatistics | null>(
  port_9100,
  '/member/getUserStatistics',
)
export const getMemberDetails = get<Id, Member | null>(port_9100, '/member/detail/{id}')
export const getMemberGrade = get<void, CustomerGrade[] | null>(port_9100, '/customerGrade/queryAllCustomerGrade')
export const getMemberGrade_old = post(port_8100, '/customerGrade/findList')
export const getMemberGroup = get<void, MemberGroup[] | null>(port_9100, '/memberGroup')
export const getMemberLabelList = get<void, MemberLabel[] | null>(port_9100, '/memberLabel/list')
export const getMemberOperatorlist = get<MemberListQuery | CountedMembersQuery, Page<Member> | null>(
  port_9100,
  '/member/statisticsList',
  strict,
)
export const getMemberRecord = get(port_9100, '/memberRecord')
export const getMemberServiceOrder = get<{ pageNum: number; keyword: string }, Page<Member> | null>(
  port_9100,
  '/member/serviceOrder',
)
export const getMemberTag = get<{ memberId: Id }, MemberTagCount[] | null>(port_9100, '/memberTagStatics')
export const getMemberTagList = get<{ memberId: Id }, MemberTags | null>(port_9100, '/memberTag', strict)
export const getMemberType = get<void, MemberType[] | null>(port_9100, '/memberType')
export const getMemberTypeList = get<void>(port_9100, '/memberType')
export const getMemberactionweight = get<void, MemberActionWeight[] | null>(port_engine, '/memberactionweight/getList')
export const getMemberlist = post<{ pageNo: number; keyword: string }, TypedMember[] | Page<TypedMember> | null>(
  port_9100,
  '/memberTag/page',
)
export const getNearlyStoreList = get<NearlyStoreQuery, NearlyStores | null>(port_9100, '/app/member/getMemberStore')
export const getReviewMember = get<ReviewMemberQuery, Page<Member> | null>(port_9100, '/member/list')
export const getUserBehavior = post<
  { action: string; memberId: Id; pageNum: number; pageSize: number; typeList: string[] },
  Page<UserBehaviorItem>
>(port_9100, '/memberDetail/userBehavior')
export const getUserInfo = post<Id, CustomerProfile | null>(port_8100, '/customer/detail/{memberId}')
export const getUserRepurchaseCycle = get<
  { userId: Id; dateType: 'month' | 'quarter' },
  { valueList?: RepurchasePeriod[] | null } | null
>(port_9100, '/member/getUserRepurchaseCycle')
export const getUserRuleMatching = get<{ userId: Id }, UserRuleMatching | null>(
  port_9100,
  '/member/getUserRuleMatching',
)
export const getUserStatistics = get<{ userId: Id }, UserStatistics | null>(port_9100, '/member/getUserStatistics')
export const getmemberLogList = get<{ customerId: Id; current: number; size: number }, Page<CommunicateRecord>>(
  port_9100,
  '/communicate/getCommunicateRecord',
)
export const indexGroupInsertOrUpdate = onceNew(post<NewCustomerGroup>(port_9100, '/indexGroup/insertOrUpdate', strict))
export const memberDetailUploadFile = once(post<MemberFileCmd>(port_9100, '/member/archivalResource/save'))
export const memberSave = onceNew(post<MemberSaveCmd>(port_9100, '/member/unifySave', strict), cmd => cmd.detailDto.id)
export const memberTagBatchAppend = put<LabelsOfMany>(port_9100, '/memberTag/batchAppend', strict)
export const putUserInfo = put<CustomerProfileCmd>(port_8100, '/customer/updateInfo')
export const saveCustomerGroup = once(post<ProjectGroupBody>(port_9100, '/indexGroup/businessProjectSaveToGroup'))
export const sendCoupon = once(post<CouponsToSend>(port_9100, '/memberDetail/send'))
export const sendCouponToMember = once(
  post<Pick<CouponsToSend, 'couponIds' | 'memberIds'>>(port_9100, '/memberDetail/send', strict),
)
export const unifySaveBatch = post<BirthdaysCmd>(port_9100, '/member/unifySaveBatch')
