import { same } from '../../utils/same'
import { confirmedBy, get, type Id, once, onceNew, post, put, strict } from '../endpoint'
import type { AssessRecord } from '../records/assessment'
import type { ListPage, Page } from '../records/common'
import type {
  DailyFigures,
  DailyReport,
  DailyReportCmd,
  DailyWriteCounts,
  StoreDailyQuery,
} from '../records/dailyReport'
import type { DutyStatus, TechnicianOnDuty } from '../records/onDuty'
import type { Role, RoleCmd, RoleQuery, RoleResource } from '../records/role'
import type { SharersQuery, TechShareLog } from '../records/share'
import type { ScheduledTechnician, WeekQuery } from '../records/shift'
import type {
  AccountWithCompany,
  CompanyUser,
  StaffCounts,
  StaffDetail,
  StaffFigures,
  StaffProfile,
  StaffQuery,
  StaffRowQuery,
  TechGrade,
  Technician,
  TechnicianQuery,
  UserTypeOption,
} from '../records/staff'
import type {
  SharedItem,
  SharedItemOrder,
  SharedItemQuery,
  SharedItemStatistics,
  SharerQuery,
  ShareStatistics,
} from '../records/technicianFigures'
import type { SpeechArt } from '../records/visitTask'
import { port_8100, port_9100 } from '../Service'

export const addAssessRecord = once(
  confirmedBy(post<AssessRecord>(port_9100, '/assessRecord'), ({ statusCode }) => same(statusCode, 200)),
)
export const addReport = once(post<DailyReportCmd>(port_9100, '/app/daily/save'))
export const addRole = onceNew(post<RoleCmd>(port_8100, '/company/role/save', strict))
export const addTechnicianInfo = onceNew(post<StaffProfile>(port_9100, '/technicianInfo', strict))
export const addUser = onceNew(post<StaffProfile>(port_8100, '/company/user/save', strict))
export const delRole = post<Id>(port_8100, '/company/role/delete/{id}', strict)
export const delUser = post<Id>(port_8100, '/company/user/delete/{id}', strict)
export const getAllCompanyRole = get(port_8100, '/company/role/list', strict)
export const getAllCompanyRoleOperator = get<{ companyId: Id }, Role[] | null>(
  port_8100,
  '/company/role/list/operator',
  strict,
)
export const getAllTechGrade = get<void, TechGrade[] | null>(port_9100, '/technicianGrade')
export const getAllTechnician = get<{ companyId: Id }, CompanyUser[] | null>(
  port_9100,
  '/technicianInfo/allTechnician',
  strict,
)
export const getAllTechnicianList = get<
  WeekQuery & { companyCode: string; accountStatus: 'valid' },
  ScheduledTechnician[] | null
>(port_9100, '/technicianInfo/list')
export const getAssessRecord = get<{ pageNum: number; keyword: string; result: string }, Page<AssessRecord> | null>(
  port_9100,
  '/assessRecord/page',
)
export const getAssessRecordList = get<{ techId: Id; current: number; size?: number }, Page<AssessRecord> | null>(
  port_9100,
  '/assessRecord/page',
)
export const getBelonger = post<{ type?: 'technician'; companyId?: Id }, CompanyUser[] | null>(
  port_8100,
  '/company/user/findList',
)
export const getCompanyRoleList = post<{ companyId: Id }, Role[] | null>(port_8100, '/company/role/findList', strict)
export const getCompanyUserByDepartment = post<
  { keyword: string; pageNum: number; pageSize: number },
  Page<CompanyUser> | null
>(port_8100, '/company/user/pageByDepartment', strict)
export const getCompanyUserTypeList = post<{ notBeTypeList?: string[] }, UserTypeOption[] | null>(
  port_8100,
  '/company/user/companyUserTypeList',
)
export const getDailyPage = get<{ pageNum: number; pageSize: number; techId: Id }, Page<DailyReport> | null>(
  port_9100,
  '/app/daily/page',
  strict,
)
export const getOperatorList = post<StaffQuery, ListPage<CompanyUser>>(port_8100, '/company/user/operatorList')
export const getReportList = get<{ pageNum: number; pageSize?: number; techId?: Id }, Page<DailyReport> | null>(
  port_9100,
  '/app/daily/page',
)
export const getRoleDetail = post<Id, Role | null>(port_8100, '/company/role/detail/{id}', strict)
export const getRoleFindPage = post<RoleQuery, Page<Role> | null>(port_8100, '/company/role/findPage', strict)
export const getRolePage = post(port_8100, '/company/role/findPageBean', strict)
export const getRroleResource = post<{ roleId: Id }, RoleResource[] | null>(
  port_8100,
  '/company/roleResource/findList',
  strict,
)
export const getStaffDetail = get<Id, StaffDetail>(port_9100, '/technicianInfo/details/{id}', strict)
export const getStaffDetailStatistics = get<{ techId: Id }, StaffFigures | null>(
  port_9100,
  '/technicianInfo/count',
  strict,
)
export const getStaffPage = post<StaffRowQuery, ListPage<CompanyUser> | null>(
  port_8100,
  '/company/user/listByEntity',
  strict,
)
export const getStaffStatistics = post<{ keyword?: string }, StaffCounts | null>(
  port_8100,
  '/company/user/listByEntityCount',
  strict,
)
/** Without a type they are those of managers. */
export const getStoreDailyList = get<StoreDailyQuery, Page<DailyReport> | null>(port_9100, '/daily/list')
export const getStoreDailyWriteNum = get<void, DailyWriteCounts | null>(port_9100, '/daily/writeNum')
export const getTechnicianDetail = get<Id, StaffDetail | null>(port_9100, '/technicianInfo/details/{id}')
export const getTechnicianList = get<TechnicianQuery, ListPage<Technician> | null>(port_9100, '/technicianInfo')
export const getTechnicianPage = post<
  { pageNum: number; pageSize: number; type: 'technician' },
  ListPage<Pick<CompanyUser, 'id' | 'name'>> | null
>(port_9100, '/CompanyUser/list', strict)
export const getTechnicianRatio = get(port_9100, '/technicianInfo/technicianRatio')
export const getTechnicianRecord = get(port_9100, '/assessRecord')
export const getTechnicianSchedule = post<
  { pageNum: number; pageSize: number; status: DutyStatus },
  Page<TechnicianOnDuty> | null
>(port_9100, '/technicianInfo/technicianSchedule')
export const getTechnicianStatistics = get<{ techId: Id; date: 0 | 1 | 2 | 3 }, StaffFigures | null>(
  port_9100,
  '/technicianInfo/count',
)
export const getTechsharelog = get<SharersQuery & { techName: string }, Page<TechShareLog> | null>(
  port_9100,
  '/techsharelog/page/tech',
)
export const getTechsharelogItem = get<SharedItemQuery, Page<SharedItem> | null>(
  port_9100,
  '/techsharelog/page/tech/item',
)
export const getTechsharelogItemRecord = get<
  SharerQuery & { itemId: Id; current: number; size: number },
  Page<SharedItemOrder> | null
>(port_9100, '/techsharelog/page/tech/item/customer')
export const getTechsharelogItemRecordStatistic = get<SharerQuery & { itemId: Id }, SharedItemStatistics | null>(
  port_9100,
  '/techsharelog/page/tech/item/customer/statistic',
)
/** Without a technician it is about all of the store's. */
export const getTechsharelogStatistic = get<Partial<SharerQuery> & { companyId: Id }, ShareStatistics | null>(
  port_9100,
  '/techsharelog/tech/statistic',
)
export const getTodayData = get<void, DailyFigures | null>(port_9100, '/app/daily/getTodayData')
export const getUserOperatorList = post<Partial<StaffQuery>, CompanyUser[] | null>(
  port_8100,
  '/company/user/operator/list',
)
export const listByEntity = post<StaffQuery, ListPage<CompanyUser>>(port_8100, '/company/user/listByEntity')
export const lockedSysUser = post<Id>(port_8100, '/company/user/lock/{id}', strict)
export const resetPassword = post<{ id: Id; password: string }>(port_8100, '/company/user/resetPassword', strict)
export const saveUserList = post<{ id: Id; nickname: string }>(port_8100, '/company/user/save')
export const speechArtFindSpeech = get<object, SpeechArt[] | null>(port_9100, '/speechArt/findSpeech', strict)
export const sysUserDetail = post<void, AccountWithCompany | null>(port_8100, '/company/user/detail', strict)
export const updateJobStatus = post<{ id: Id; jobStatus: 0 | 1 }>(port_8100, '/company/user/updateJobStatus', strict)
export const updateTechnicianInfo = put<StaffProfile>(port_9100, '/technicianInfo', strict)
export const validSysUser = post<Id>(port_8100, '/company/user/launch/{id}', strict)
