/*
 * Writes the company editor's changes into the shared demo members and their profiles. Basic data
 * and the lock status are set directly on the member's row, while the file and body tabs go
 * through `keepProfile`, which merges them into a separate store. Each save first looks the member
 * up with `memberOf`, so an unknown id is refused before anything is changed.
 */
import {
  getCustomerHobbiesList,
  memberLocking,
  setMemberBaseInfo,
  setMemberBodyInfo,
  setMemberFileInfo,
} from '@/common/net/memberRecordApi'
import { now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, refuse } from '../kit/server'
import { me } from '../staff/people'
import { staff } from '../staff/staff'
import { entriesOf } from '../store/dictionaries'
import { keepProfile } from './memberForm'
import { grades, members } from './members'

/** What the company's editor saves of a member, tab by tab. The stores' forms and details show the same. */

const hobbies = ['旅行', '瑜伽', '阅读', '摄影', '烹饪', '健身'].map((hobbiesName, at) => ({
  id: 7501 + at,
  hobbiesName,
}))
answer(getCustomerHobbiesList, () => paged(hobbies, {}))

/**
 * Callers use the result without a check, so `refuse` must not return.
 */
const memberOf = (id: unknown) => members.find(id) ?? refuse('会员不存在')

answer(memberLocking, ({ id, status }) => {
  memberOf(id).status = status
})
answer(setMemberBaseInfo, ({ id, memberGradeId, belongingTechnician, hobbiesList, gender, origin, ...given }) => {
  // Province and city are taken out here so that `rest` doesn't carry them onto the member.
  const { province, city, ...rest } = given
  const member = memberOf(id)
  const technician = staff.find(belongingTechnician)
  const grade = grades.find(grade => same(grade.id, memberGradeId))
  // what is left out stays
  if (memberGradeId !== undefined) Object.assign(member, { gradeId: memberGradeId, gradeName: grade?.name })
  // The row is changed in place, so other answers see it at once. A technician id that matches
  // nobody clears the id, name and avatar together. Gender 1 is stored as '1' and null as
  // undefined, and a hobby's `hobbiesId` becomes its `id`.
  Object.assign(member, rest, {
    gender: gender === null ? undefined : `${gender}`,
    origin,
    originName: entriesOf('orderSource').find(({ dictCode }) => dictCode === origin)?.dictName,
    belongingTechnician: technician?.id,
    technicianName: technician?.name,
    technicianAvatar: technician?.avatar,
    hobbiesList: hobbiesList.map(({ hobbiesId, hobbiesName }) => ({ id: hobbiesId, hobbiesName })),
    modifierName: me().realName,
    modifyTime: now(),
  })
})
answer(setMemberFileInfo, ({ userId, ...archive }) => keepProfile(memberOf(userId).id, { archive }))
answer(setMemberBodyInfo, ({ id, ...body }) => keepProfile(memberOf(id).id, { body }))

export const visits: Visits = {
  'pages/member/editInfo/editInfo': { as: 'companyAdmin', query: { memberId: 501 } },
}
