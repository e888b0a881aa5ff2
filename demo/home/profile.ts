/*
 * Lets the signed-in user change the password, send feedback and read the own profile. The answers
 * work on the account from me(): a new password is written to it, and the profile joins its avatar
 * with the store found by its companyId. Feedback is accepted and not kept.
 */
import { changePassword, customerFeedbackSave, sysUserDetail } from '@/common/net/generalApi'
import type { Visits } from '../kit'
import { answer, refuse } from '../kit/server'
import { me, opens } from '../staff/people'
import { stores } from '../store/stores'

/** What users see and settle about themselves and their company. */

answer(changePassword, ({ oldPassword, newPassword }) => {
  // The assignment below relies on refuse() ending the handler; if it returned, a wrong old
  // password would still be replaced.
  if (!opens(me(), oldPassword)) refuse('原密码输入有误！')
  me().password = newPassword
})

answer(customerFeedbackSave, () => undefined)

answer(sysUserDetail, () => {
  const { avatar, companyId } = me()
  // An account whose companyId is no store's gets the company's name, and the parts of the address
  // stay undefined.
  const { name, province, city, district, address } = stores.find(companyId) ?? { name: '花间美肤' }
  const place = { provinceName: province, cityName: city, districtName: district, address }
  return { avatar, companyVo: { name: name ?? '', mobilePhone: '0571-88210034', ...place } }
})

export const visits: Visits = {
  'pages/singStore-mine/index': {},
  'pages/singStore-mine/set': {},
  'pages/singStore-mine/userDetails/userDetails': {},
  'pages/singStore-mine/changePasswor/changePasswor': {},
  'pages/singStore-mine/configurations/configurations': {},
  'pages/singStore-mine/feedback/feedback': {},
  'pages/beautician-workbench/index': { as: 'technician' },
  'pages/operator-workbench/index': {},
  'pages/beautician-mine/index': { as: 'technician' },
  'pages/operator-mine/index': {},
  'pages/beautician-mine/set/index': { as: 'technician' },
  'pages/beautician-mine/set/aboutUs/index': { as: 'technician' },
  'pages/beautician-mine/userDetails/userDetails': { as: 'technician' },
}
