import { get, type Id, post, strict } from '../endpoint'
import type { CompanySetting, DictItem, ListPage, SettingChange, SettingKey, SysSetting } from '../records/common'
import type { ProfileOption } from '../records/member'
import type { PayMode } from '../records/order'
import type { MenuQuery, SysResource } from '../records/role'
import type { Company } from '../records/staff'
import type { CompanyProfile } from '../records/store'
import { port_8100 } from '../Service'

export const findDictMemberOrigin = get<void, DictItem[] | null>(port_8100, '/system/dict/findDict/member_origin')
export const getAllCompany = get<{ keywords: string }, Company[] | null>(port_8100, '/company/all', strict)
export const getAllFinanceCategory = get<string, DictItem[] | null>(port_8100, '/system/dict/findDict/{typeCode}')
export const getBodyStatusDicList = post<{ typeCode: string }[], ProfileOption[] | null>(
  port_8100,
  '/system/dict/admin/findDictByTypeCodeList',
  strict,
)
export const getBookingTimeIntervalConf = post(port_8100, '/company/setting/config', strict)
export const getCompanyConfig = post(port_8100, '/company/setting/operator/config', strict)
export const getCompanyDetail = post<Id, CompanyProfile | null>(port_8100, '/company/detail/{companyId}')
export const getCompanySettingConfig = post<SettingKey, CompanySetting | null>(
  port_8100,
  '/company/setting/operator/config',
  strict,
)
export const getDataDictionary = get<string, DictItem[] | null>(port_8100, '/system/dict/findDict/{typeCode}')
export const getFindMenuTree = post<MenuQuery, SysResource[] | null>(port_8100, '/sysResource/findMenuTree', strict)
export const getMemberOrigin = get<void, DictItem[] | null>(port_8100, '/system/dict/findDict/member_origin')
export const getOneByCode = get<{ code: string }, CompanySetting | null>(
  port_8100,
  '/operatorCompanySettingValue/getOneByCode',
  strict,
)
export const getPayModeList = get<void, PayMode[] | null>(port_8100, '/system/dict/findDictByCompany/pay_mode')
export const settingConfig = post<SettingKey, CompanySetting | null>(port_8100, '/company/setting/config', strict)
export const settingSave = post<SettingChange>(port_8100, '/company/setting/save', strict)
export const sysSettingFindOneByName = get(port_8100, '/system/sysSetting/findOneByName', strict)
export const sysSettingFindPageBean = post<{ name: string }, ListPage<SysSetting> | null>(
  port_8100,
  '/system/sysSetting/findPageBean',
  strict,
)
