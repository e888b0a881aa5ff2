/*
 * Gives fixed details of the company and keeps a new picture of the caller. The avatar is written
 * to the account that me() returns, which is also where the answer to sysUserDetail reads it, so a
 * change shows there too. The visits open their pages as a company administrator, but for one of a
 * technician.
 */
import { changeUserAvatar, getCompanyDetail } from '@/common/net/generalApi'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import salon from '../pictures/salon.svg?inline'
import { me } from '../staff/people'

/** What a company administrator finds about the company and what waits for her. */

answer(getCompanyDetail, () => ({
  logo: salon,
  name: '花间美肤连锁管理有限公司',
  mobilePhone: '0571-88210034',
  address: '浙江省杭州市西湖区文三路 259 号昌地火炬大厦 12 层',
}))

answer(changeUserAvatar, ({ avatar }) => {
  me().avatar = avatar
})

export const visits: Visits = {
  'pages/mine/mine': { as: 'companyAdmin' },
  'pages/mine/set': { as: 'companyAdmin' },
  'pages/mine/about': { as: 'companyAdmin' },
  'pages/mine/personalInformation/personalInformation': { as: 'companyAdmin' },
  'pages/mine/editUser/editUser': { as: 'companyAdmin', query: { nickName: 'gaoyuan' } },
  'pages/mine/techPersonalInfomation/techPersonalInfomation': { as: 'technician' },
  'pages/mine/functionManager/functionManager': { as: 'companyAdmin' },
  'pages/mine/summaryManager/summaryManager': { as: 'companyAdmin' },
  'pages/setting/setting': { as: 'companyAdmin' },
}
