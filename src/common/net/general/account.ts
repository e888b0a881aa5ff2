import { read } from '@/shell'
import type { CompanyUserLoginVo } from '../../handler/userDataHandler'
import { endpoint, get, once, post, put, strict } from '../endpoint'
import type { AppVersion } from '../records/appVersion'
import type {
  AccountSwitch,
  PasswordChange,
  PasswordReset,
  Registration,
  SameUser,
  SignIn,
  SignInReply,
  VerifyCodeReply,
  VerifyCodeUse,
} from '../records/signIn'
import { port_8100, port_9100 } from '../Service'

const pushClientId = () => read<string>('unipush-cid')

export const appLogout = get(port_8100, '/company/user/app/logout')
export const changePassword = post<PasswordChange>(port_8100, '/company/user/companyChangePassword')
export const changeUserAvatar = put<{ avatar: string }>(port_8100, '/company/user/updateAvatar')
export const changeUserLogin = get<AccountSwitch, CompanyUserLoginVo>(port_8100, '/company/user/changeUserLogin')
export const companyUserLogin = endpoint<SignIn, SignInReply>(
  { method: 'POST', service: port_9100, path: '/CompanyUser/companyUserLogin', strict },
  account => ({ data: { ...account, cid: pushClientId() } }),
)
export const companyUserRegister = once(
  post<Registration, { companyUserLoginVo: CompanyUserLoginVo }>(port_9100, '/CompanyUser/companyUserRegister', strict),
)
export const findSameMobilePhoneUser = get<{ mobilePhone: string }, SameUser[] | null>(
  port_8100,
  '/company/user/findSameMobilePhoneUser',
)
export const findSameMobilePhoneUserNoToken = get<{ mobilePhone: string }, SameUser[] | null>(
  port_8100,
  '/company/user/getCompanyListByPhone/noToken',
)
export const getCompanyListByPhone = get<{ phone: string }, unknown[] | null>(
  port_8100,
  '/company/getCompanyListByPhone',
  strict,
)
export const getCurrentVersion = endpoint<void, AppVersion | null>(
  { method: 'POST', service: port_8100, path: '/sysAppInfo/getCurrentVersion' },
  () => ({ data: { node: 'app', platform: 'kzrw' } }),
)
export const getSysAppVersion = post(port_8100, '/sysAppVersion/mobile/findOne')
export const login = endpoint<[userName: string, password: string], CompanyUserLoginVo>(
  { method: 'POST', service: port_8100, path: '/company/user/login' },
  (userName, password) => ({ data: { userName, password, cid: pushClientId() } }),
)
export const sendVerifyCode = get<VerifyCodeUse, VerifyCodeReply>(port_9100, '/CompanyUser/sendVerifyCode', strict)
export const setPwd = post<PasswordReset, Pick<SignInReply, 'satisfyUserList'> | null>(
  port_9100,
  '/CompanyUser/forgetPassword',
)
