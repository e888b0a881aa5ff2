import {
  companyUserRegister,
  getCompanyListByPhone,
  getCurrentVersion,
  sendVerifyCode,
  setPwd,
} from '@/common/net/generalApi'
import { defaultPassword } from '@/common/net/settings'
import type { Visits } from '../kit'
import { answer, refuse } from '../kit/server'
import { accounts, CODE, signedIn } from '../staff/people'
import { ADMINISTRATOR } from '../staff/roles'
import { staff } from '../staff/staff'
import { stores } from './stores'

/** New stores, forgotten passwords and the app's own versions. */

/** To this phone no text message gets through. */
const UNREACHABLE = '13700137000'

const holding = (mobilePhone?: string) => accounts.rows.filter(account => account.mobilePhone === mobilePhone)

answer(getCompanyListByPhone, ({ phone }) => holding(phone))

answer(sendVerifyCode, ({ mobilePhone }) =>
  mobilePhone === UNREACHABLE ? { flag: false, msg: '短信发送过于频繁，请稍后再试' } : { flag: true },
)

answer(companyUserRegister, ({ account: name, mobilePhone, verifyCode }) => {
  if (verifyCode !== CODE) refuse('验证码错误')
  if (accounts.rows.some(account => account.name === name)) refuse('该账号已存在')
  const { id: companyId } = stores.add({ name, address: '', businessLicense: '' })
  // somebody has to serve the first customer
  staff.add({ name: '许悠', type: 'technician', companyId })
  const account = accounts.add({
    name,
    realName: name,
    mobilePhone,
    type: 'storeAdmin',
    companyId,
    companyCode: `0,${companyId}`,
    roleIds: `${ADMINISTRATOR}`,
    password: defaultPassword,
  })
  return { companyUserLoginVo: signedIn(account) }
})

answer(setPwd, ({ mobilePhone, verifyCode, forgetUserId, password }) => {
  if (verifyCode !== CODE) refuse('验证码错误或已过期')
  if (!password) return { satisfyUserList: holding(mobilePhone) }
  const account = accounts.find(forgetUserId) ?? refuse('请选择要重置密码的账号')
  account.password = password
  return null
})

answer(getCurrentVersion, () => ({ versionCode: 100, isForce: 0, url: 'https://files.example/app.apk' }))

const newStore = { id: 3901, name: '花间美肤', companyId: 61 }

export const visits: Visits = {
  'pages/singStore-login/register': { as: 'nobody' },
  'pages/singStore-login/improve-information': { as: 'nobody', query: { userInfo: newStore, source: 'register' } },
  'pages/singStore-login/forget-pwd': { as: 'nobody' },
  'pages/singStore-login/set-pwd': { as: 'nobody', query: { mobilePhone: '13800138000', verifyCode: CODE } },
  'pages/privacyPolicy/privacyPolicy': { query: { isPrivacy: 1 } },
  'pages/videoPage/videoPage': { query: { url: '/static-html/film.mp4' } },
}
