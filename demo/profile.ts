/*
 * Answers requests to read and change a person's profile and password. The data lies in two
 * places: names, phone and picture in the shared accounts table, sex and skills in details.
 * Reading merges the two and saving writes both.
 */
import {
  addTechnicianInfo,
  addUser,
  changePassword,
  customerFeedbackSave,
  getStaffDetail,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { StaffDetail, StaffProfile } from '@/common/net/records/staff'
import { services } from './items'
import type { Visits } from './kit'
import { answer, refuse, sample } from './kit/server'
import { accounts, me, opens } from './people'

/** What users see and settle about themselves and their company. */

const skillsOf = (ids: string) =>
  services.rows
    .filter(({ goodsId }) => ids.split(',').includes(`${goodsId}`))
    .map(({ goodsId: id, goodsName, typeName }) => ({ id, goodsName, typeName }))

/** What isn't told with the sign-in, by account. */
export const details = sample<Record<Id, StaffDetail>>(() => ({
  3002: { sex: '0', skill: skillsOf('7001,7003,7012') },
  3003: { sex: '1' },
}))

// An account without an entry in details still gets its three basic fields, since spreading
// undefined adds nothing.
answer(getStaffDetail, id => {
  const { name, avatar, mobilePhone: phone } = accounts.find(id) ?? refuse('账号不存在')
  return { name, avatar, phone, ...details.value[id] }
})

/**
 * Serves both requests, and needs an existing id in either case. The account is looked up first,
 * so an unknown id leaves details untouched. Skills come out in the order of services, not of
 * skillIds.
 */
function save({ id, name, realName, mobilePhone, sex, avatar, skillIds }: StaffProfile) {
  Object.assign(accounts.find(id) ?? refuse('账号不存在'), { name, realName, mobilePhone, avatar })
  details.value[id] = { sex, skill: skillsOf(skillIds) }
}
answer(addUser, save)
answer(addTechnicianInfo, save)

answer(changePassword, ({ oldPassword, newPassword }) => {
  if (!opens(me(), oldPassword)) refuse('原密码输入有误！')
  // From now on opens compares with this one and no longer with the common password.
  me().password = newPassword
})

answer(customerFeedbackSave, () => undefined)

export const visits: Visits = {
  'pages/singStore-mine/index': {},
  'pages/singStore-mine/set': {},
  'pages/singStore-mine/userDetails/userDetails': {},
  'pages/singStore-mine/changePasswor/changePasswor': {},
  'pages/singStore-mine/configurations/configurations': {},
  'pages/singStore-mine/feedback/feedback': {},
}
